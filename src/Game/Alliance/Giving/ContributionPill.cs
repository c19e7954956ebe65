namespace Yunfan.Game;

/// <summary>The player's contribution in a page's header. Its plus shows where more comes from.</summary>
public sealed class ContributionPill : PageWidget
{
    public Label devote;
    public ButtonScaler icon;

    protected override void OnCreated()
    {
        icon.onClick = static () => AccessUI.Open(AllianceRules.ContributionItem);
        listeners.On(EventName.EVENT_MONEY_UPDATE, _ => Show());
        Show();
    }

    void Show() => devote.Text = NumberUtil.Short(UserDataModel.Instance.UnionDevoteMoney);
}
