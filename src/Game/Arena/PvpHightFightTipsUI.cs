namespace Yunfan.Game;

public class PvpHightFightTipsUIView : UIViewBase
{
    public ButtonScaler BtnClose, bg_return, btnOk, btnCancel;
    public Label ownPower, rivalPower;
}

/// <summary>Warns of a stronger rival. Its answer holds for one fight, and for him alone: another may take his room meanwhile.</summary>
public class PvpHightFightTipsUI : UIPageRelateView<PvpHightFightTipsUIView>
{
    static PvpArenaConfig Arena => PvpArenaConfig.Instance;

    public override bool IsCanOpen(object[] args) => args is [PvpRoomVo, ..];

    public override void OnShow(object[] args)
    {
        var room = args.Arg<PvpRoomVo>(0);
        CloseBy(view.BtnClose, view.bg_return, view.btnCancel);
        int ownPlace = Arena.curFightPos;
        view.btnOk.onClick = Unless(() => Arena.WhyGone(room) ?? (Arena.curFightPos == ownPlace ? null : "您的名次变了，请重新选择对手"), () =>
        {
            UIManager.Instance.ClosePage(ID);
            PvpArenaSystem.Instance.SendArenaFight(room.fightPos);
        });
        view.ownPower.Text = NumberUtil.Short(PersonModel.Instance.GetTeamPowerById(0));
        view.rivalPower.Text = NumberUtil.Short(room.fightPower);
    }
}
