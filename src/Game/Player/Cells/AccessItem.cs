namespace Yunfan.Game;

/// <summary>One way to come by an item, with a button that leads there.</summary>
public sealed class AccessItem : Component
{
    const int FarmShopAccess = 27, MinuteCardJump = 2010, HourCardJump = 2020;
    const string FarmShop = nameof(NWorldFarmsShopUI);

    public Image Icon;
    public Label Name, Des;
    public ButtonScaler Btn_Go;

    TableAccessType row;

    public void SetData(int accessId)
    {
        row = TableDataManager.GetById<TableAccessType>(accessId);
        (Name.Text, Des.Text) = (row.AccessName, row.AccessDes);
        if (Icon) Icon.Sprite = SpriteManager.GetAccessIcon(row.IconID);
        Btn_Go.onClick = GoToAccess;
        Btn_Go.Available = IsMenuBelow || JumpManager.Instance.IsOpen(row.GoToType);
    }

    public void SetScrollRect(ScrollRect scrollRect) => Btn_Go.baseScrollRect = scrollRect;

    /// <summary>They lie above every page that a way can lead to.</summary>
    static readonly string[] inTheWay =
        [nameof(ItemTipPanel), nameof(ItemTipPanel2), nameof(AccessUI), nameof(AccessUI2), nameof(CommonItemRewardUI), nameof(CommonItemListUI)];

    /// <summary>Where the way is barred the pages stay, and the jump has said why.</summary>
    void GoToAccess()
    {
        bool isThere = row.id == FarmShopAccess && UIManager.Instance.isOpenPage(FarmShop);
        if (isThere) UIManager.Instance.ClosePage(FarmShop);
        else if (row.GoToType == HourCardJump) UseCard(IncomeCards.HourCard, "未拥有小时卡");
        else if (row.GoToType == MinuteCardJump) UseCard(IncomeCards.MinuteCard, "未拥有分钟卡");
        else if (!IsMenuBelow && !JumpManager.Instance.Jump(row.GoToType)) return;
        foreach (var page in inTheWay) UIManager.Instance.ClosePage(page);
    }

    /// <summary>It leads to the build menu, out of which these pages were opened.</summary>
    bool IsMenuBelow => row.OpenPageName == nameof(MainUIBuildingUI) && UIManager.Instance.isOpenPage(row.OpenPageName);

    static void UseCard(int card, string none)
    {
        if (BagConfig.Instance.GetItemNum(card) < 1) TipsUIManager.Instance.Show(none);
        else UIManager.Instance.OpenPage(nameof(ItemUsePanel), BagConfig.Instance.GetConfig(card));
    }
}
