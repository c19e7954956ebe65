using System.Numerics;
using static Yunfan.Game.LootItemVo;

namespace Yunfan.Game;

/// <summary>
/// A drop on the water. An item flies to the nearest shore of the player's island on a curve. A piece of floor circles the island until it
/// faces the cell that it will become, and strikes into it.
/// </summary>
public sealed class LootItemCtrl : Component
{
    /// <summary>What has arrived is told above the sea's page.</summary>
    const int TextOrder = 1500;
    /// <summary>Where along its way an item's curve bends, and how far aside at most, in lengths of the way.</summary>
    const float BendAt = .8f, BendBy = .9f;
    /// <summary>A piece of floor that has circled for so many flight times strikes from wherever it is.</summary>
    const float MostRounds = 3;
    const float SplashScale = 2;

    public Node _objItem, _objFloor, _tsfEffectParent;
    public Image _imgIcon;

    /// <summary>Below 0 while it waits for its turn.</summary>
    float _localTime;
    float _totalTime;
    long _effectUUID;
    Vector3 _beginPos, _ctrlPos, _endPos;
    /// <summary>The grid that a piece of floor aims at, in the city's own units.</summary>
    Vector2 _dstFloorLocalPos;
    bool _isStriking;

    public LootItemVo pData { get; private set; }

    static LootBasicConfigVo Config => LootConfig.Instance.pBasicConfig;
    static LCMgr City => LCMgr.Instance;

    bool IsFloor => pData.pLootType == E_LootType.floor;

    Vector2 Place
    {
        get => Node.ToWorld(default);
        set => Node.Position = new(value, 0);
    }

    static void LogVerbose(string format, params object[] args)
    {
        if (GMVerboseLog.IsVerboseLog(E_SystemID.Loot)) ZOLogger.Log(E_ZOLogType.loot, "verbose. " + format, args);
    }

    public void SetData(LootItemVo loot, Vector2 expectPos)
    {
        pData = loot;
        loot.pLootState = E_LootState.normal;
        if (LootModel.TryGetLootPosFromSaveData(loot, out var place))
            LogVerbose("找到掉落物章【{0}】id【{1}】保存的位置【{2}】", loot.pChapter, loot.pID, place);
        else
        {
            var scatter = Utils.GetRandomOffset(Config.pBornOffsetData.pXRange, Config.pBornOffsetData.pZRange);
            place = expectPos + new Vector2(scatter.X, scatter.Y);
            LootModel.SaveGetLootPosToSaveData(loot, place);
            LogVerbose("未找到掉落物章【{0}】id【{1}】保存的位置，重新生成位置【{2}】", loot.pChapter, loot.pID, place);
        }
        Place = place;
        (_objFloor.Active, _objItem.Active) = (IsFloor, !IsFloor);
        if (IsFloor) return;
        _imgIcon.Sprite = loot.GetItemSprite();
        Shine(Config.pRes.GetEffectResByRank(BagConfig.Instance.GetConfig(loot.pItemID)?.initRank ?? 0));
    }

    void Shine(int resID)
    {
        if (resID < 1) return;
        var context = ZOEffectContext.Get().SetDataByResID(resID, _tsfEffectParent, sortingOrder: Config.pSortingOrderData.pEffect);
        _effectUUID = ZOEffectMgr.Instance.CreateEffect(context);
        context.Release();
    }

    public void Clear()
    {
        ZOEffectMgr.Instance.RemoveEffect(_effectUUID);
        (_effectUUID, pData) = (0, null);
    }

    // ---- The flight ----

    public void DoLoot()
    {
        if (pData.pLootState != E_LootState.normal) return;
        pData.pLootState = E_LootState.lootAnim;
        var flight = Config.pFlyData;
        (_localTime, _totalTime) = (-SharedRandom.Range(0, flight.pRandomDelayTime), flight.pTotalTime);
        if (IsFloor)
        {
            int grid = LootModel.Instance.GetExpectGridID(pData.pPlayerCityGridNumWhenFullData);
            (_dstFloorLocalPos, _isStriking) = (LCModel.Instance.pPlayerCityVo.GetLocalPosByGridID(grid), false);
            LogVerbose("获取期望的 gridID【{0}】cellID【{1}】localPos【{2}】", grid, LCHelper.GridIDToCellID(grid, out _), _dstFloorLocalPos);
            return;
        }
        _beginPos = Node.Position;
        _endPos = City.GetMainCityNearBorderPos(Place, out _, out var shore) ? shore.Position : default;
        float aside = Vector3.Distance(_beginPos, _endPos) * SharedRandom.Range(-BendBy, BendBy);
        _ctrlPos = BezierUtils.CalculateCtrlPos(_beginPos, _endPos, BendAt, aside, xyAxis: true);
        _totalTime *= SharedRandom.Range(.5f, 1);
    }

    public void OnTick(float dt)
    {
        if (pData.pLootState != E_LootState.lootAnim || (_localTime += dt) < 0) return;
        if (IsFloor) FlyFloor(dt);
        else FlyItem();
    }

    void FlyItem()
    {
        Node.Position = BezierUtils.CalculateCubicBezierPoint(MathF.Min(1, _localTime / _totalTime), _beginPos, _ctrlPos, _endPos);
        if (_localTime >= _totalTime) Arrive(Config.pFlyData.pHPChangeID, pData.pItemNum, pData.GetItemSprite());
    }

    void FlyFloor(float dt)
    {
        var floor = SeaConfig.Basic.pSeaAbsorbFloorInfo;
        // Asked anew in every frame: the island shakes.
        var target = City.GetMainCityCellParentPos() + _dstFloorLocalPos * City.GetMainCityLocalScale().X;
        if (!_isStriking)
        {
            Vector2 toTarget = (target - City.GetMainCityPos()).Unit(), toDrop = (Place - City.GetMainCityPos()).Unit();
            var around = new Vector2(-toDrop.Y, toDrop.X);
            Place += (Vector2.Dot(around, toTarget) < 0 ? -around : around) * floor.pAroundSpeed * dt;
            bool faces = Vector2.Dot(toTarget, toDrop) > MathF.Cos(float.DegreesToRadians(floor.pStrikeAngle));
            _isStriking = faces || _localTime > MostRounds * _totalTime;
            return;
        }
        var way = target - Place;
        if (way.Length() > floor.pStrikeSpeed * dt) Place += way.Unit() * floor.pStrikeSpeed * dt;
        else Strike(target, way.Unit());
    }

    void Strike(Vector2 target, Vector2 direction)
    {
        Place = target;
        var shake = SeaConfig.Basic.pSeaAbsorbShakeInfo;
        City.MainCityOneShake(direction, shake.pDis, shake.pTime);
        var ground = LCModel.Instance.pPlayerCityVo;
        int grown = ground.pGridNum + CityPlan.GridsOfACell;
        if (grown <= LootModel.Instance.pRealPlayerGridNum) ground.SetGridNum(grown);
        City.MainCityJustUpdateData();
        Arrive(LCDefines.FLOOR_HPCHANGE_ID, 1, null);
    }

    void Arrive(int textKind, long count, Sprite icon)
    {
        var sea = SeaConfig.Basic;
        SeaEffects.Play(sea.pEffectInfo.pAbsorbWaterEffect, Place, sea.pSortingOrderInfo.pEffectAbsorbWater, SplashScale);
        var onScreen = Utils.LBPixelPosToWorldPosition2(Utils.Sea2Screen(Place.AsVector3()).AsVector2());
        HPChangeMgr.Instance.CreateHPChange(new(onScreen.AsVector3(), textKind, 0, count, TextOrder, icon));
        LootModel.Instance.Finish(pData);
    }
}
