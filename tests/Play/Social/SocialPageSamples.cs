using ProtocPacket;
using Yunfan.Game;
using Yunfan.Server;

namespace Yunfan.Tests;

public sealed class SocialPageSamples : PageSamples
{
    PlayerCheckOtherUserVo neighbour;

    public override Dictionary<string, Func<object[]>> Pages => new()
    {
        ["MailInfoUI"] = () => [new mail_data { BaseData = new() { Title = "港口的包裹" }, FromName = "港务局", Text = "请查收。" }],
        ["OtherPlayerInfoUI"] = () => [neighbour],
        ["FriendAddPopUI"] = () => [neighbour],
        ["OtherPlayerMainUI"] = () =>
        {
            UserDataModel.Instance.watchOtherPlayerInfoVo = neighbour;
            return [];
        },
    };

    public override void SetUp(GameRun game)
    {
        UserSystem.Instance.SendPlayerCheckOtherUser(Cast.FirstId, 1, profile => neighbour = profile);
        game.Until(() => neighbour != null, "the neighbour's profile is there");
    }
}
