namespace Yunfan.Game;

public sealed class MessagePageSamples : PageSamples
{
    const int Question = 1;

    static List<ItemInfo> Items => [new(101, 12_000), new(102, 50), new(103, 164_700), new(112, 1), new(101018, 36), new(101035, 8)];

    public override Dictionary<string, Func<object[]>> Pages => new()
    {
        [nameof(MsgBoxUI)] = () => [Question, "提示", "要花费200钻石，立刻完成吗？"],
        [nameof(AntiAddictionChargeNotifyUI)] = () => ["本月的充值已经达到上限。"],
        [nameof(CommonItemRewardUI)] = () => [Items],
        [nameof(CommonItemListUI)] = () => ["可能获得", Items],
        [nameof(CommonTextUI)] = () => ["玩法说明", "一、每天可以挑战五次。\n二、每周一按伤害排名发放奖励。"],
        [nameof(UniqueGetPop)] = () => [new ItemInfo(112, 1)],
        [nameof(ToastTaskCompTipUI)] = () => ["任务完成", "建造1座海风小屋"],
        [nameof(CombatPowerTipUI)] = () => [17_400L, 18_250L],
        [nameof(CombatMakeMoneyTipUI)] = () => [171_234L, 177_259L],
        [nameof(NoticeUI)] = () => ["云端旅人在聚贤茶楼请到了龙将军！"],
        [nameof(PaySuccessBoxUI)] = () => [new PayOrder(6, "60钻石", "一小袋钻石", "", "", "", "")],
    };
}
