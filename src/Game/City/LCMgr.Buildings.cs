using System.Numerics;

namespace Yunfan.Game;

// Buildings that are tapped, moved and shown to the player; carnivals between them.
public partial class LCMgr
{
    void OnLCBuildingClick(LCCityBuildingVo building)
    {
        if (MainUI.Instance is not { IsLeaving: true }) OpenBuildingPageUI(new(building));
    }

    /// <summary>
    /// A page, a battle or the sea may call the player away from a building on which his finger lies. A page that has just left gives the
    /// main screen back.
    /// </summary>
    void EndPress()
    {
        if (UIManager.Instance.GetCurrentFocusPage() is not MainUI) GetMainModule<LCModuleBuildingTouchCtrl>()?.LetGo();
    }

    /// <summary>Opens the page of a building. One of them is a game stage of its own.</summary>
    public void OpenBuildingPageUI(BuildingFuncPageParam param)
    {
        if (param._buildDataVo is not { } building) return;
        if (GMVerboseLog.IsVerboseLog(E_SystemID.NWorld))
            ZOLogger.Log(E_ZOLogType.City, "城市Verbose： 尝试打开建筑UI；建筑ID: {0} ({1})", building.pConfigID, building.pObjID);
        if (building.pConfigID == BuildingID_202) GameStageManager.ChangeStage(EGameState.DrawCard, param._tabIndex);
        else
        {
            var (page, args) = PageOf(building, param);
            UIManager.Instance.OpenPage(page, args);
        }
        EventManager.TriggerEvent(EventName.EVENT_OPEN_BUILDINGFUNCPAGE);
    }

    static (string Page, object[] Args) PageOf(LCCityBuildingVo building, BuildingFuncPageParam param) => building.pConfigID switch
    {
        BuildingID_106 => (nameof(BuildingProductUI2022), [param]),
        BuildingID_201 => (nameof(MunicipalHallMainUI), [param]),
        BuildingID_203 => (nameof(ActivityGiftList2022), [1, param._tabIndex]),
        BuildingID_204 => (nameof(LifeTreeMainUI), []),
        BuildingID_205 => (nameof(CityClimbTowerMainUI), []),
        BuildingID_206 => (nameof(RideBuildUI), [param]),
        _ => (building.GetBuildingType() switch
        {
            BuildType.BuildBusiness => nameof(BuildingBusinessUI2022),
            BuildType.BuildDec => nameof(BuildingDecDetailUI2022),
            _ => nameof(BuildingDecStarUpUI2022),
        }, [param]),
    };

    /// <summary>A page that was opened out of the build menu leads back there.</summary>
    void OnCloseBuildingFuncPage(bool isOpenBagUI, BuildType type)
    {
        if (isOpenBagUI) UIManager.Instance.OpenPage(nameof(MainUIBuildingUI), BuildMenuRows.TabOf(type));
    }

    public void MainCityMoveBuilding(LCCityBuildingVo buildingVo)
    {
        UIManager.Instance.ClosePage(nameof(MainUI));
        MainCityDragCtrl.Instance.ForceDragEnd();
        UIManager.Instance.OpenPage(nameof(LCBuildingMoveUI), buildingVo);
    }

    void OnBagItemUpdate(HashSet<int> items) => GetMainModule<LCModuleBuildingUI>()?.UpdateBuildingUIItemByItemIDSet(items);

    // ---- What guides point at ----

    static readonly Dictionary<E_GuideEnum, int> guideBuildings = new()
    {
        [E_GuideEnum.MainUIBuildingGov] = BuildingID_201, [E_GuideEnum.MainUIBuildingPerson] = BuildingID_202,
        [E_GuideEnum.MainUIBuildingRide] = BuildingID_206, [E_GuideEnum.MainUIBuildingMansion] = BuildingID_205,
        [E_GuideEnum.MainUI_Building204] = BuildingID_204, [E_GuideEnum.MainUI_Building203] = BuildingID_203,
    };

    /// <summary>The building that a guide means: a stand-in on the page for its label. Empty when there is none.</summary>
    public GuideTargetInfo GetBuildingGuideTargetByGuideName(E_GuideEnum guide)
    {
        var labels = GetMainModule<LCModuleBuildingUI>();
        var label = guide switch
        {
            E_GuideEnum.MainUIBuildingGetMoney => labels?.GetBuildingCanGetAward(),
            E_GuideEnum.MainUIBuildingBusinessCanUpLevel => labels?.GetBuildingCanUpLevelByBuildingType(BuildType.BuildBusiness),
            E_GuideEnum.MainUI_BuildingBestBusinessNoMaster => labels?.GetBestBusinessBuildingHaveNoMaster(),
            _ => guideBuildings.TryGetValue(guide, out int id) ? labels?.GetBuildingByBuildingID(id) : null,
        };
        var building = label ? GetMainModule<LCModuleBuildingBasic>()?.GetBuildingBasicItem(label.GetBuildingObjID()) : null;
        GuideManager.Instance.SetCurGuideBuildingItem(building);
        if (!label) return default;
        var node = guide == E_GuideEnum.MainUIBuildingGetMoney ? label.GetTsfBtnGet() : label.GetTsfBuildingArea();
        return new(GuideManager.Instance.CreateTempRectTransformByTransform((int)guide, node));
    }

    // ---- Carnival ----

    Tween carnival;

    /// <summary>Lets guests walk from shop to shop for a while, one after every interval.</summary>
    public void PlayCarnival(float totalTime, float interval)
    {
        carnival?.Kill();
        if (interval > 0 && totalTime >= interval)
            carnival = Tween.Sequence().Then(SendCarnivalGuest).Wait(interval).SetLoops((int)(totalTime / interval));
    }

    void SendCarnivalGuest()
    {
        var (shops, random) = (ListPool<LCCityBuildingVo>.Get(), LCModel.Instance.pRandomHelper);
        LCModel.Instance.GetPlayerBuildingListByBuildingType(BuildType.BuildBusiness, shops, true);
        if (shops.Count > 1)
        {
            int from = random.RangeInt(0, shops.Count), to = (from + random.RangeInt(1, shops.Count)) % shops.Count;
            var city = LCModel.Instance.pPlayerCityVo;
            PlayNPCFromToImpl(city.GetGridCoordByGridID(shops[from].pGridID), city.GetGridCoordByGridID(shops[to].pGridID));
        }
        ListPool<LCCityBuildingVo>.Release(shops);
    }

    /// <summary>Sends a guest from one grid to another.</summary>
    public void PlayNPCFromToImpl(Vector2Int gridCoord1, Vector2Int gridCoord2)
    {
        var model = LCModel.Instance;
        // The picture and the figure are drawn by two lots.
        int figure = model.GetRandomCarnivalNPCID(), look = model.GetRandomCarnivalNPCID();
        if (figure == 0 || GetMainModule<LCModuleCarnivalNPC>() is not { } guests) return;
        var config = CityMapConfig.Instance.pBasicConfigVo;
        var path = model.GetCityPath(gridCoord1, gridCoord2, out var begin);
        var guest = guests.GetCornivalNPCItem(TableDataManager.GetById<TableCityNpc>(figure).resID);
        guest.Node.Position = new(begin, 0);
        guest.SetData(LCCarnivalNPCItem.E_Type.moveToHome, look);
        guest.SetSortingOrder(config.pRefugeeSortingOrderInfo.pBorn);
        float time = config.pRefugeeTinyInfo.pTimePerGrid * path.Count switch
        {
            0 => 1 / config.pRefugeeTinyInfo.pTimePerGrid,
            1 => config.pRefugeeTinyInfo.pWorldPosTimeMulti * Vector2.Distance(begin, path[0]),
            _ => path.Count,
        };
        guest.PlayMoveTo(begin, 0, path, time);
    }
}
