using ProtocPacket;
using Yunfan.Game;
using Yunfan.Server;

namespace Yunfan.Tests;

public sealed class AlliancePageSamples : PageSamples
{
    static TradePortVo Voyage => TradePortModel.Instance.GetListVo()[0];

    public override Dictionary<string, Func<object[]>> Pages => new()
    {
        ["CampUI"] = () => [], ["CampInfoUI"] = () => [], ["CampMemberUI"] = () => [], ["CampRankListUI"] = () => [],
        ["CampDevoteRankUI"] = () => [], ["CampDonateUI"] = () => [], ["CampSupportUI"] = () => [], ["CampGiftsUI"] = () => [],
        ["CampScienceUI"] = () => [], ["CampShopUI"] = () => [],
        ["TradePortSelectUI"] = () => [Voyage.taskId],
        ["TradePortRefeshUI"] = () => [Voyage],
        ["TradePortQuickUI"] = () => [Voyage, 30],
    };

    public override void SetUp(GameRun game)
    {
        game.OnServer(static player =>
        {
            player.Join(2);
            player.Contribute(1200);
            player.GiveAllianceGift(Camp_Gift_Type.GiftCampBossKill, [(103, 1000)]);
        });
        game.Pass(.2f);
    }
}
