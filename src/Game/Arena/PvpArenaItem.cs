namespace Yunfan.Game;

public class PvpArenaItemView : UIViewBase
{
    public Image bg, slider;
    public HeadCtrlNew head;
    public Label name, power, layerNum, coinSpeed, timer, num;
    public Node OtherInfo, MyInfo;
    public ButtonScaler RobRoomBtn, sweepingRoomBtn, Btn;
}

/// <summary>A room in the arena's list. The player's own shows its coins growing.</summary>
public sealed class PvpArenaItem : PageWidget<PvpArenaItemView>
{
    /// <summary>The first rooms of the list have a colour each; the others share the last.</summary>
    const int Colours = 5;

    static PvpArenaConfig Arena => PvpArenaConfig.Instance;

    /// <param name="index">Its place in the list, from 1.</param>
    public void SetData(PvpRoomVo room, int index)
    {
        view.bg.Sprite = SpriteManager.GetPvpItemBg(Math.Max(1, Colours + 1 - index));
        view.head.SetData(0, room.fashionId);
        view.name.Text = $"【{room.name}】";
        view.power.Text = $"{room.fightPower}";
        view.layerNum.Text = $"第{room.fightPos + 1}名";
        view.coinSpeed.Text = $"{ArenaRules.CoinsAMinute(room.fightPos)}/分钟";
        (view.MyInfo.Active, view.OtherInfo.Active) = (room.IsOwn, !room.IsOwn);
        view.sweepingRoomBtn.Node.Active = Arena.isCanSweeping(room);
        view.RobRoomBtn.Node.Active = !Arena.isCanSweeping(room);
        view.Btn.onClick = Collect;
        OnFrame();
    }

    protected override void OnFrame()
    {
        view.sweepingRoomBtn.Available = Arena.curFightCount > 0;
        view.RobRoomBtn.Available = Arena.curFightCount > 0 || Arena.dayResidueCount > 0;
        if (!view.MyInfo.Active) return;
        long seconds = Arena.curRewardOvertime.Seconds;
        view.timer.Text = TextUtil.timerFormatEn(seconds);
        view.slider.FillAmount = 1 - seconds % 60 / 60f;
        view.num.Text = TextUtil.numberToString(Arena.curArenaReward, "f2");
        view.Btn.Available = Arena.curArenaReward > 0;
    }

    void Collect()
    {
        if (Arena.curArenaReward < 1) return;
        Arena._FlyAuctionCoinOriPos = view.Btn.Node.Middle;
        PvpArenaSystem.Instance.SendGetReward();
    }
}
