using System.Collections;

namespace Yunfan.Game;

public sealed class SocialPageSamples : PageSamples
{
    /// <summary>The first of the players whom the local server invents.</summary>
    public const long FirstNeighbour = 101;

    PlayerCheckOtherUserVo neighbour;

    static mail_data Letter => new()
    {
        BaseData = new() { Title = "港口的包裹", SendTime = 1_800_000_000_000 }, FromName = "港务局", Text = "今早有一只写着您名字的箱子随潮水靠了岸，请查收。",
    };

    public override Dictionary<string, Func<object[]>> Pages => new()
    {
        [nameof(MailInfoUI)] = () => [Letter],
        [nameof(OtherPlayerInfoUI)] = () => [neighbour],
        [nameof(FriendAddPopUI)] = () => [neighbour],
        [nameof(OtherPlayerMainUI)] = () =>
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
