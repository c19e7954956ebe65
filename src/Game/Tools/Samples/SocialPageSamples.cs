using System.Collections;

namespace Yunfan.Game;

public sealed class SocialPageSamples : PageSamples
{
    /// <summary>The first of the players whom the local server invents.</summary>
    public const long FirstNeighbour = 101;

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

    public override IEnumerator SetUp()
    {
        UserSystem.Instance.SendPlayerCheckOtherUser(FirstNeighbour, 1, profile => neighbour = profile);
        yield return GMTools.Ask();
    }
}
