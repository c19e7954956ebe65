namespace Yunfan.Game;

public class ReloadBattleUIView : UIViewBase
{
    public Label textDesc;
    public ButtonScaler btnNo, btnYes;
}

/// <summary>Asks on the dice board whether to fight the boss on whose field the player stands. The dice rest meanwhile.</summary>
public class ReloadBattleUI : UIPageRelateView<ReloadBattleUIView>
{
    public override void OnShow(object[] args)
    {
        RichManModel.Instance.EventActivatIng = true;
        view.textDesc.Text = WordConfig.GetText(30400102);
        CloseBy(view.btnNo);
        view.btnYes.onClick = () => OnClickYes(args.Arg<RichManEventDataVo>(0));
    }

    public override void OnClose() => RichManModel.Instance.EventActivatIng = false;

    void OnClickYes(RichManEventDataVo boss)
    {
        if (boss?.datas is [_, var answer, ..]) RichManSystem.Instance.SendOprEvent(boss.event_id, answer);
        UIManager.Instance.ClosePage(ID);
    }
}
