namespace Yunfan.Game;

public class SeaChapterOpenAreaUIView : UIViewBase
{
    public ButtonScaler bg_close, btnClose, btnOpenArea1, btnOpenArea2;
    public Label textTitle, textOffer, costNum1, costNum2;
    public Node offers;
}

/// <summary>Offers the area that is selected on the map, for coins or for gold.</summary>
public class SeaChapterOpenAreaUI : UIPageRelateView<SeaChapterOpenAreaUIView>
{
    static int areaId => SCMgr.Instance?.pCurSelectedAreaMist ?? 0;
    static TipsUIManager Tips => TipsUIManager.Instance;

    /// <summary>No money opens a chapter that waits for the player's level.</summary>
    static int NeededLevel => SeaConfig.Instance.GetBigChapterConfigVo(areaId)?.GetChapterByIndex(0).pUnlockLevel ?? 0;
    static bool WaitsForLevel => UserDataModel.Instance.Level < NeededLevel;

    /// <summary>The area is won already, and will cost nothing.</summary>
    static bool OpensByItself => SeaModel.Instance.MissingLevelText != null;

    public override void OnShow(object[] args)
    {
        CloseBy(view.bg_close, view.btnClose);
        Listen(EventName.EVENT_SEA_CHAPTER_OPEN_AREAMIST, _ => UIManager.Instance.ClosePage(ID));
        var area = TableDataManager.GetById<TableSCArea>(areaId, false);
        view.textTitle.Text = $"开启{area?.name}";
        (view.costNum1.Text, view.costNum2.Text) = ($"{area?.costMY}", $"{area?.costZS}");
        view.textOffer.Text = WaitsForLevel ? WordConfig.GetText("SeaChapterLockTip", NeededLevel) : "驱散迷雾，任选一种方式支付";
        view.offers.Active = !OpensByItself;
        view.btnOpenArea1.AvailableAtPrice(!WaitsForLevel, (MoneyItems.ItemOf(MONEY_TYPE.Coin), area?.costMY ?? 0));
        view.btnOpenArea2.AvailableAtPrice(!WaitsForLevel, (MoneyItems.ItemOf(MONEY_TYPE.Gold), area?.costZS ?? 0));
        view.btnOpenArea1.onClick = () => OnClickOpenArea(MONEY_TYPE.Coin, area?.costMY);
        view.btnOpenArea2.onClick = () => OnClickOpenArea(MONEY_TYPE.Gold, area?.costZS);
    }

    public override void OnClose() => SCMgr.Instance?.Unselect();

    void OnClickOpenArea(MONEY_TYPE money, long? price)
    {
        if (price == null)
        {
            Tips.Show($"区域id错误：{areaId}");
            return;
        }
        if (!SeaModel.Instance.CanOpenArea(areaId, showTips: true)) return;
        if (WaitsForLevel) Tips.ShowWordsById("SeaChapterLockTip", NeededLevel);
        else if (UserDataModel.Instance.GetMoneyCountByType(money) < price) Tips.ShowWordsById(WordIds.TooLittleCurrency);
        else
        {
            SeaSystem.Instance.cm_island_open_chapter(money == MONEY_TYPE.Gold);
            UIManager.Instance.ClosePage(ID);
        }
    }
}
