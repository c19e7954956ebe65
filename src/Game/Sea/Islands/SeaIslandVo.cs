using System.Numerics;
using static Yunfan.Game.SeaDefines;

namespace Yunfan.Game;

/// <summary>An island of a chapter: what the server says of it, and the cells that grow from its stored seed.</summary>
public sealed class SeaIslandVo(int chapter, int id)
{
    static readonly Vector2 unknownSize = new(40, 40);

    List<ItemInfo> _spShowAwardList = [];

    public int pChapter => chapter;
    public int pID => id;
    public bool pIsFinish { get; private set; }
    public bool pIsBossIsland { get; private set; }
    public int pDungeonID { get; private set; }
    public SeaIslandEventVo pEventVo { get; private set; }

    public TableSeaIslandImage pImage { get; private set; }
    public E_MapType pMapType => (E_MapType)(pImage?.mapType ?? 0);
    public int pPrefabResID => pMapType == E_MapType.Prefab ? pImage.mapBasicData : 0;
    /// <summary>The kind of land: it chooses floor, shore and decorations.</summary>
    public int pLandID => Math.Max(1, pImage?.landID ?? 0);

    /// <summary>In the order in which they grew.</summary>
    public OrderedDictionary<Vector2Int, SeaIslandCellVo> pCellDic { get; } = [];
    public Vector2 pExpectSize { get; private set; } = unknownSize;
    public Vector2 pExpectLocalPos { get; private set; }

    public void FullData(island_event_data data)
    {
        bool justFinished = !pIsFinish && data.IsFinish && data.EventType == IslandEventType.IslandMainOrder;
        (pIsFinish, pIsBossIsland, pDungeonID, pEventVo) = (data.IsFinish, data.IsBossIsland, data.BattleId, new(data));
        if (pEventVo.pTreasureIsOpen) SeaModel.Instance.SetChapterChestkeyIsGetted(chapter);
        int unshown = SeaConfig.Basic.pSeaBasicInfo.pSPAwardExceptItemID;
        _spShowAwardList = [.. data.ShowItems.Where(i => i.ItemId != unshown).Select(static i => new ItemInfo(i.ItemId, i.ItemNum))];

        pImage = SeaConfig.GetIslandImageConfigVo(data.FacadeId);
        pCellDic.Clear();
        pExpectSize = unknownSize;
        if (pMapType == E_MapType.Seed) Grow(SeaModel.GetMapSeed(id));

        if (!justFinished) return;
        ZOLogger.Log(E_ZOLogType.SeaIsland, "海岛【{0}】已经完成，将会销毁", id);
        LCMgr.Instance.SetCollisionIsland(id);
    }

    public int GetSPFirstItemID() => _spShowAwardList.FirstOrDefault()?.id ?? 0;
    public long GetSPFirstItemNum() => _spShowAwardList.FirstOrDefault()?.num ?? 0;

    public void CalculateExpectLocalPos(int index) => pExpectLocalPos =
        pIsBossIsland ? SeaConfig.Basic.pSeaBossInfo.pRefreshRelativePos : SeaModel.Instance.GetMapPos(chapter, id, pExpectSize, index);
    public void RefreshExpectLocalPos(Vector2 pos) => pExpectLocalPos = pos;

    // ---- Growing. The order of the draws must stay: another order gives every stored seed another island. ----

    void Grow(int seed)
    {
        var border = new SeaGridHelper.BorderHelper();
        foreach (var coord in GridGenerateHelper.GenerateRandomGridCell(
            seed, pImage.mapBasicData, pImage.expectMinRectRange, pImage.expectMaxRectRange))
        {
            if (pCellDic.TryAdd(coord, new(coord))) border.AddCellCoord(coord);
            else ZOLogger.LogError(E_ZOLogType.SeaIsland, "添加格子异常，位置【({0}, {1})】重复", coord.x, coord.y);
        }
        if (pCellDic.Count == 0) return;
        var halfCells = new Vector2(border.pRectXMax - border.pRectXMin + 2, border.pRectYMax - border.pRectYMin + 2);
        pExpectSize = SeaConfig.Basic.pNPCIslandInfo.pBasicInfo.pCellSize * halfCells / 2;
        GenFloorAndBuildingBySeed(new(seed));
    }

    void GenFloorAndBuildingBySeed(RandomHelper random)
    {
        var free = pCellDic.Values.ToList();
        foreach (int building in pImage.mapBuildingNumber ?? [])
        {
            int index = random.RangeInt(0, free.Count);
            if (index >= free.Count) continue;
            (free[index].pFloorType, free[index].pBuildingID, free[index].pBuildingLevel) = (E_FloorType.building, building, 1);
            free.RemoveAt(index);
        }
        HashSet<BuildType> emptyTypes = [];
        foreach (var cell in free)
        {
            cell.pFloorType = (E_FloorType)OneOf(pImage.mapFloorTypeRange);
            var type = (BuildType)OneOf(pImage.mapBuildingTypeRange);
            cell.pBuildingLevel = pImage.mapBuildingLevelRange is [var lowest, var highest, ..] ? random.RangeInt(lowest, highest + 1) : 1;
            int[] buildings = [.. CityMapModel.GetBuildingByType(type).Select(static b => b.id).Where(static b => b != BuildingID_201)];
            if (buildings.Length == 0 && emptyTypes.Add(type))
                ZOLogger.LogWarning(E_ZOLogType.SeaIsland, "随机创建NPC建筑，建筑类型【{0}】中 未找到建筑，请检查Building.xlsx SeaIsland.xlsx配置", type);
            cell.pBuildingID = buildings.Length > 0 ? OneOf(buildings) : 0;
            cell.pBeautyID = random.RangeInt(SEA_BEAUTY_ID_MIN, SEA_BEAUTY_ID_MAX + 1);
        }

        int OneOf(int[] values) => values[random.RangeInt(0, values.Length)];
    }
}

/// <summary>One cell of an island, and what stands on it.</summary>
public sealed class SeaIslandCellVo(Vector2Int coord)
{
    const int Corners = 4;

    public Vector2Int pCellCoord => coord;
    public E_FloorType pFloorType { get; set; }
    public int pBuildingID { get; set; }
    public int pBuildingLevel { get; set; }
    public int pBeautyID { get; set; }

    // What a hand-made cell may carry on its four corners besides. Grown cells leave them empty.
    public DayNightSwitchMgr.DayNightSpriteInfo[] pBuildingSpriteList { get; } = new DayNightSwitchMgr.DayNightSpriteInfo[Corners];
    public Sprite[] pBeautySpriteList { get; } = new Sprite[Corners];
    public (string Name, bool Flip)[] pRoadList { get; } = new (string, bool)[Corners];
}
