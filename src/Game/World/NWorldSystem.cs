namespace Yunfan.Game;

public class NWorldSystem : Proxy<NWorldSystem>
{
    /// <summary>The world map's share of the state that the alliance gets at login: marches, farm, rally, boosts and team.</summary>
    public void TakeSnapshot(sm_camp_user_info data) { }
}
