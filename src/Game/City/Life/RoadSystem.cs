namespace Yunfan.Game;

/// <summary>The traffic of the player's city.</summary>
public class RoadSystem : Singleton_Object<RoadSystem>
{
    public void OnReset() { }
    public void ClearWayPoints() { }
    public void AddWayPoints(Vector2Int pos) { }
    public void UpdateRoad() { }
    public void CreateNpcs(int buildID, int objID, int count, int[] ids) { }
    public void DeleteNpcs(int objId) { }
}
