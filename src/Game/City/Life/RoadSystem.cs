using System.Numerics;
using static Yunfan.Game.CityDefines;

namespace Yunfan.Game;

/// <summary>The traffic of the player's city: where one can drive, cars by the player's level, and the people that buildings send out.</summary>
public class RoadSystem : Singleton_Object<RoadSystem>
{
    /// <summary>Nowhere to go.</summary>
    public static readonly Vector2Int NoValidPos = new(int.MaxValue, int.MaxValue);

    const int FirstCarID = 104;

    readonly List<Vector2Int> _wayPoints = [];
    readonly HashSet<Vector2Int> _wayPointSet = [];
    readonly List<CarAI> _carList = [];
    readonly Dictionary<int, List<CarAI>> _buildingNpcDic = [];
    // Buildings that were there before the first road.
    readonly List<int> _waitingBuildings = [];

    /// <summary>All walkers go with their scene.</summary>
    public void OnReset()
    {
        ClearWayPoints();
        _carList.Clear();
        _buildingNpcDic.Clear();
        _waitingBuildings.Clear();
    }

    // ---- Roads ----

    public void ClearWayPoints()
    {
        _wayPoints.Clear();
        _wayPointSet.Clear();
    }

    public void AddWayPoints(Vector2Int pos)
    {
        if (_wayPointSet.Add(pos)) _wayPoints.Add(pos);
    }

    public bool IsValidPos(Vector2Int pos) => _wayPointSet.Contains(pos);

    public static Vector2Int GetMoveNext(EAIMoveDir dirType, Vector2Int pos) => pos.Next(EAIMoveDirToEDir(dirType));

    /// <summary>The two sides of a way.</summary>
    public static (EAIMoveDir L, EAIMoveDir R) GetVeerDir(EAIMoveDir dir) =>
        dir is EAIMoveDir.U or EAIMoveDir.D ? (EAIMoveDir.L, EAIMoveDir.R) : (EAIMoveDir.U, EAIMoveDir.D);

    public static EAIMoveDir GetReverseDir(EAIMoveDir dir) => dir switch
    {
        EAIMoveDir.U => EAIMoveDir.D,
        EAIMoveDir.D => EAIMoveDir.U,
        EAIMoveDir.L => EAIMoveDir.R,
        _ => EAIMoveDir.L,
    };

    /// <summary>Where one goes who came to a place this way: aside where he can, else on or back.</summary>
    public Vector2Int RandomTargetPos(Vector2Int pos, out EAIMoveDir dir, EAIMoveDir curDirType)
    {
        var (l, r) = GetVeerDir(curDirType);
        dir = OneOf(l, r);
        if (dir == 0) dir = OneOf(curDirType, GetReverseDir(curDirType));
        if (dir != 0) return GetMoveNext(dir, pos);
        dir = EAIMoveDir.U;
        return NoValidPos;

        EAIMoveDir OneOf(EAIMoveDir a, EAIMoveDir b) => (IsValidPos(GetMoveNext(a, pos)), IsValidPos(GetMoveNext(b, pos))) switch
        {
            (true, true) => SharedRandom.Range(0, 2) == 0 ? a : b,
            (true, false) => a,
            (false, true) => b,
            _ => 0,
        };
    }

    /// <summary>The road nearest to a place; the place itself when there is none.</summary>
    public Vector2Int GetNearWayPoint(Vector2Int pos) => _wayPoints.Count == 0 ? pos : _wayPoints.MinBy(p => Vector2.DistanceSquared(p, pos));

    /// <summary>The roads were laid anew.</summary>
    public void UpdateRoad()
    {
        if (_wayPoints.Count == 0) return;
        foreach (int objID in _waitingBuildings)
            if (LCModel.Instance.GetPlayerBuildingVoByObjID(objID)?.GetBuildingTableData() is { } row) SendOut(objID, row.npcCount, row.npcs);
        _waitingBuildings.Clear();
        UpdateCars();
    }

    // ---- Who is on them ----

    public void UpdateCars()
    {
        int level = UserDataModel.Instance.Level;
        if (level < 1 || _wayPoints.Count == 0) return;
        _carList.RemoveAll(static car => !car);
        int wanted = TableDataManager.GetById<TableUserLevelNew>(level)?.carNum ?? 0;
        var cars = TableDataManager.GetAll<TableCityNpc>().FindAll(static row => row.id >= FirstCarID);
        while (_carList.Count < wanted && cars.Count > 0 && CreateNpc(cars[_carList.Count % cars.Count].id) is { } car) _carList.Add(car);
    }

    /// <summary>A building sends out its people, as soon as there is a road.</summary>
    public void CreateNpcs(int objID, int count, int[] ids)
    {
        if (count <= 0 || ids is not { Length: > 0 }) return;
        if (_wayPoints.Count == 0) _waitingBuildings.Add(objID);
        else SendOut(objID, count, ids);
    }

    void SendOut(int objID, int count, int[] ids)
    {
        if (!_buildingNpcDic.TryGetValue(objID, out var people)) people = _buildingNpcDic[objID] = [];
        for (int i = 0; i < count; i++)
            if (CreateNpc(ids[SharedRandom.Range(0, ids.Length)]) is { } npc) people.Add(npc);
    }

    public void DeleteNpcs(int objID)
    {
        _waitingBuildings.Remove(objID);
        if (!_buildingNpcDic.Remove(objID, out var people)) return;
        foreach (var npc in people) npc.Node.Destroy();
    }

    /// <summary>Puts somebody on any road.</summary>
    CarAI CreateNpc(int id)
    {
        if (LCMgr.Instance.GetMainCityNPCRoot() is not { } root || TableDataManager.GetById<TableCityNpc>(id) is not { } row) return null;
        var node = AssetSystem.Instance.LoadAndInstanceAsset<Node>(row.resID);
        if (node == null) return null;
        GameTools.SetParentNormal(node, root);
        node.LocalScale = new(row.scale, row.scale, 1);
        // He finds his own way.
        if (node.Get<LCCarnivalNPCItem>() is { } guest) guest.Enabled = false;
        var walker = node.Add<CarAI>();
        walker.Init(_wayPoints[SharedRandom.Range(0, _wayPoints.Count)], row);
        return walker;
    }
}
