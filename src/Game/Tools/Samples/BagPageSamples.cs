namespace Yunfan.Game;

public sealed class BagPageSamples : PageSamples
{
    const int GearTab = 2;

    public override Dictionary<string, Func<object[]>> Pages => new()
    {
        [nameof(ItemTipPanel)] = () => [101018],
        [nameof(ItemTipPanel2)] = () => [112],
        [nameof(GameHelpUI)] = () => [1],
        [nameof(ItemUsePanel)] = () => [101059],
        [nameof(ItemUseSelectItem)] = () => [101072],
        [nameof(ItemUseSelectPerson)] = () => [101073],
        [nameof(ItemUseSelectSure)] = () => [22, 1L, 0, 201002],
        [nameof(GiftTipUI)] = () => [101063],
        [nameof(AccessUI)] = () => [101035],
        [nameof(BagItemResolveUI)] = () => [GearTab],
        [nameof(MergeUI)] = () => [211005],
        [nameof(RoleDetailsDescUI)] = () => [new RoleDetailsVo(5, TableDataManager.GetById<TableUserLevelNew>(5))],
        [nameof(PromptUI)] = () => [MONEY_TYPE.CampPower, "购买体力"],
        [nameof(MoneyPowerTipUI)] = () => [17_400L, 18_250L],
    };
}
