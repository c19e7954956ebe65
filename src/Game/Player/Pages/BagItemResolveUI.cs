namespace Yunfan.Game;

public class BagItemResolveUIView : GiveUpPageView
{
    public Node EquipSiftInfo;
    public SimpleDropDownHelper dropDownHelper;
}

/// <summary>
/// Takes goods, pieces and gear apart. Opened from the page on which gear is strengthened, with that gear and its hero, it leads back there.
/// </summary>
public class BagItemResolveUI : GiveUpPage<BagItemResolveUIView>
{
    const int GearTab = 2;

    object[] comeFrom = [];

    static BagConfig Bag => BagConfig.Instance;

    protected override string NothingThere => "没有可分解的道具";
    protected override string NothingChosen => "没有到分解的道具";

    protected override void Collect(List<ItemVo> stacks)
    {
        if (tab != GearTab) Bag.GetCanResolveItemsByIndexAndSift(tab, Bag.resolveSiftColor, Bag.resolveSiftStar, stacks);
        else
        {
            Bag.GetCanResolveItemsByIndex(tab, stacks);
            // The first choice limits nothing, the second to three stars.
            if (Bag.equipSelectIndex > 0) stacks.RemoveAll(s => s.Config.tableData.starNum > Bag.equipSelectIndex + 2);
        }
    }

    protected override IEnumerable<ItemInfo> ReturnsOfOne(ItemVo stack) => stack.Config.resolvePriceItemList;

    protected override IEnumerable<ItemInfo> ReturnsOfStack(ItemVo stack)
    {
        var experience = new Dictionary<int, long>();
        Bag.GetPersonEquipResolveDic(stack, experience);
        return experience.Select(e => new ItemInfo(e.Key, e.Value));
    }

    protected override void Send()
    {
        if (tab == GearTab) BagSystem.Instance.SendEquipResolve(choice.Stacks);
        else BagSystem.Instance.SendSellResolve(cm_storage_sale_object.Types.SaleType.Resolve, choice.Stacks);
    }

    public override void OnShow(object[] args)
    {
        comeFrom = args.Length > 2 ? args[1..] : [];
        base.OnShow(args);
        view.btnSift.Node.Active = tab != GearTab;
        view.btnSift.onClick = () => UIManager.Instance.OpenPage(nameof(BagItemSellSiftUI), tab, BagItemSellSiftUI.E_BagSiftType.Resolve);
        view.EquipSiftInfo.Active = tab == GearTab;
        view.dropDownHelper.Init();
        view.dropDownHelper.SetSelect(Bag.equipSelectIndex);
        view.dropDownHelper.onIndexChange = index =>
        {
            Bag.equipSelectIndex = Math.Max(index, 0);
            Begin();
        };
    }

    protected override void Leave()
    {
        base.Leave();
        if (comeFrom.Length > 0) UIManager.Instance.OpenPage(nameof(PersonEquipUpLevelFunc2022), comeFrom);
    }

    public override void OnClose() => Bag.ClearSift(BagItemSellSiftUI.E_BagSiftType.Resolve);
}
