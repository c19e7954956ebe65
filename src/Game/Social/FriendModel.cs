namespace Yunfan.Game;

public class FriendModel : Proxy<FriendModel>
{
    /// <summary>Hearts that friends have sent.</summary>
    public int Heart;

    /// <summary>Pictures of players, by their id, as far as they are loaded.</summary>
    public readonly Dictionary<long, Texture> _PersonHeadsDic = [];
}
