namespace Yunfan.Game;

public class PvpHightFightTipsUIView : UIViewBase
{
    public ButtonScaler BtnClose, bg_return, btnOk, btnCancel;
    public Label ownPower, rivalPower;
}

/// <summary>Warns of a stronger rival. It stays open for another try, until his room is won.</summary>
public class PvpHightFightTipsUI : UIPageRelateView<PvpHightFightTipsUIView>
{
    PvpRoomVo data;

    public override bool IsCanOpen(object[] args) => args is [PvpRoomVo, ..];

    public override void OnShow(object[] args)
    {
        data = args.Arg<PvpRoomVo>(0);
        CloseBy(view.BtnClose, view.bg_return, view.btnCancel);
        view.btnOk.onClick = () => PvpArenaSystem.Instance.SendArenaFight(data.fightPos);
        view.ownPower.Text = NumberUtil.Short(PersonModel.Instance.GetTeamPowerById(0));
        view.rivalPower.Text = NumberUtil.Short(data.fightPower);
        Listen(EventName.EVENT_PVPARENA_FIGHT_CALLBACK, CloseIfWon);
    }

    void CloseIfWon()
    {
        if (PvpArenaConfig.Instance.curFightPos == data.fightPos) UIManager.Instance.ClosePage(ID);
    }
}
