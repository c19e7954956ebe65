namespace Yunfan.Game;

public class PvpHightFightTipsUIView : UIViewBase
{
    public ButtonScaler BtnClose, bg_return, btnOk, btnCancel;
    public Label ownPower, rivalPower;
}

/// <summary>Warns of a stronger rival. Its answer holds for one fight, and for him alone: another may take his room meanwhile.</summary>
public class PvpHightFightTipsUI : UIPageRelateView<PvpHightFightTipsUIView>
{
    public override bool IsCanOpen(object[] args) => args is [PvpRoomVo, ..];

    public override void OnShow(object[] args)
    {
        var room = args.Arg<PvpRoomVo>(0);
        CloseBy(view.BtnClose, view.bg_return, view.btnCancel);
        view.btnOk.onClick = Unless(() => PvpArenaConfig.Instance.HasNewHolder(room) ? "这个擂台刚刚换了主人" : null, () =>
        {
            UIManager.Instance.ClosePage(ID);
            PvpArenaSystem.Instance.SendArenaFight(room.fightPos);
        });
        view.ownPower.Text = NumberUtil.Short(PersonModel.Instance.GetTeamPowerById(0));
        view.rivalPower.Text = NumberUtil.Short(room.fightPower);
    }
}
