namespace Yunfan.Game;

public class FriendModel : Proxy<FriendModel>
{
    /// <summary>Hearts that friends have sent.</summary>
    public int Heart;
    public int GetCount => Heart;

    public readonly List<friend_simple_info> friendSimples = [];
    public bool FriendAddPopUINoPop;
    public bool IsHaveFriend(long charId) => friendSimples.Exists(friend => friend.CharId == charId);
    /// <summary>1 while a friend's heart can be taken.</summary>
    public int GetHeardTabRedPointType() => 0;

    /// <summary>Pictures of players, by their id, as far as they are loaded.</summary>
    public readonly Dictionary<long, Texture> _PersonHeadsDic = [];
}
