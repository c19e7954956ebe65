namespace Yunfan.Game;

public sealed class BagPageSamples : PageSamples
{
    const int GearTab = 2;

    public override Dictionary<string, Func<object[]>> Pages => new()
    {
        ["ItemTipPanel"] = () => [101018],
        ["ItemTipPanel2"] = () => [112],
        [nameof(GameHelpUI)] = () => [1],
        ["ItemUsePanel"] = () => [101059],
        ["ItemUseSelectItem"] = () => [101072],
        ["ItemUseSelectPerson"] = () => [101073],
        ["ItemUseSelectSure"] = () => [22, 1L, 0, 201002],
        ["GiftTipUI"] = () => [101063],
        ["AccessUI"] = () => [101035],
        ["BagItemResolveUI"] = () => [GearTab],
        ["MergeUI"] = () => [211005],
        ["RoleDetailsDescUI"] = () => [new RoleDetailsVo(5, TableDataManager.GetById<TableUserLevelNew>(5))],
        ["PromptUI"] = () => [MONEY_TYPE.CampPower, "购买体力"],
        ["MoneyPowerTipUI"] = () => [17_400L, 18_250L],
    };
}
