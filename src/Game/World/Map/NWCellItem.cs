using static Yunfan.Game.NWDefines;
using static Yunfan.Game.NWDefines.E_SpecBuildingSubType;

namespace Yunfan.Game;

/// <summary>Shows a cell of the world map: its picture, its name, and what the player's own fleet is doing there.</summary>
public sealed class NWCellItem : MapCellItem
{
    public SpriteRenderer _objFloor, _spriteRdBuilding;

    /// <summary>What takes the taps: a building's, or the wider one of a home.</summary>
    public Node _buildingTouch, _homeTouch;
    public Node _tsfEffectPoint, _tsfUIPoint, _protectEff, _objUI, _names, _objLevel, _protectUI;
    public Label _textName, _textLevelTitle, _protectTimer;
    public Image _imgCamp;
    public VipInfoCtrl _vipCtrl;

    /// <summary>Mines and ships are smaller than a home with its fields: their names stand so much nearer.</summary>
    const float MineNameRise = .9f;

    readonly EventListeners listeners = new();
    readonly TimeLeftText protection = new();
    CampMemberAllDataVo member;
    Node _effectFight, _objIsland, _objHomeIndicator;
    LCCityCtrl _lcCityCtrl;
    bool _farmUIIsShow, hasBuilding;

    NWCellVo Cell => (NWCellVo)GetData();
    static NWBasicConfigVo Settings => NWConfig.Instance.pBasicConfigVo;
    static NWMgr Manager => NWMgr.Instance;

    protected override void OnCreated()
    {
        base.OnCreated();
        (_objFloor.SortingOrder, _spriteRdBuilding.SortingOrder) = (Settings.pSortCellInfo.pFloor, Settings.pSortCellInfo.pBuilding);
        listeners.On(EventName.EVENT_NWWORLD_OPENORCLOSE_FARMUIPAGE, CloseFarmUIPage);
    }

    protected override void OnDisposed() => listeners.Clear();

    void CloseFarmUIPage(bool isShow) => _farmUIIsShow = isShow;

    protected override void CellClick() => EventManager.TriggerEvent(EventName.EVENT_NWORLD_CLICK_BUILDING, Cell);

    protected override void Fill()
    {
        member = Cell.GetCampMemberAllData();
        hasBuilding = Cell.pCellID > 0 && Cell.CellType != E_MapCellType.campBuilding;
        _objFloor.Sprite = Cell.pCellBeautyData > 0 ? WorldPictures.Reef(Cell.pCellBeautyData) : null;
        ShowBuilding(hasBuilding ? Cell.Point?.resID ?? RES_ID_TEST_BUILDING : 0);
        ShowLabels();
        ShowHome();
        SetHome(false);
        if (Map.pDebug) _textDebugInfo.Color = NWModel.Instance.IsCrossed(new(Cell.pLocalPos, NWConfig.Instance.pCellSize / 2))
            ? UIColors.Coral : Color.White;
        OnFrame();
    }

    public override void Clear()
    {
        member = null;
        ShowHome();
        Map.Keep(ref _effectFight, 0, _tsfEffectPoint, 0);
        base.Clear();
    }

    protected override void OnFrame()
    {
        if (Cell == null) return;
        bool takesTaps = Manager.pFarmMode != E_FarmMode.justSelf && Manager.pPlunderMode != E_PlunderMode.locking;
        (_buildingTouch.Active, _homeTouch.Active) = (takesTaps && hasBuilding, takesTaps && member != null);
        if (member != null) _objUI.Active = !_farmUIIsShow;
        _objLevel.Active = member != null && !_farmUIIsShow && !_lcCityCtrl;

        float protectedUntil = member?.pIslandVo.pFarmVo.protect_end_time ?? 0;
        _protectEff.Active = protectedUntil > Deadline.Now;
        _protectUI.Active = _protectEff.Active && !_farmUIIsShow;
        if (_protectUI.Active) protection.Show(_protectTimer, protectedUntil);
        RefreshEndLineState();
    }

    // ---- Labels ----

    void ShowLabels()
    {
        string name = member == null ? BuildingName() : member.pIsSelf ? Settings.pHomeLabel : member.pMemberInfoVo.name;
        _objUI.Active = name != null;
        _objUI.Box.AnchoredPosition = new(0, Cell.Building != 0 ? MineNameRise : 0);
        _imgCamp.Node.Active = member != null;
        _vipCtrl.Node.Active = false;
        if (name == null) return;
        _textName.Text = name;
        _textName.Color = member is { pIsSelf: true } ? UIColors.GoldLight : Color.White;
        if (member == null) return;
        var (level, vip) = member.pIsSelf
            ? (UserDataModel.Instance.Level, VipSystem.Instance.vipLevel) : (member.pMemberInfoVo.level, member.pMemberInfoVo.vip);
        _imgCamp.Sprite = CampinfoCtrl.Crest(Cell.pCellSubType);
        _textLevelTitle.Text = $"{level}级";
        _vipCtrl.Node.Active = vip > 0;
        if (vip > 0) _vipCtrl.SetData(vip);
    }

    string BuildingName()
    {
        if (Cell.IsTradeWar && Cell.GetConfigVo().GetNWTradeWarInfo() is { } war) return $"{war.level}级";
        if (Cell.IsTeamBoss && Cell.GetConfigVo().GetNWTeamBossInfo() is { } boss) return $"{boss.level.TrimEnd('级')}级";
        return hasBuilding ? Cell.Point?.name : null;
    }

    // ---- A home: its island with the city's picture, or for testers the city itself ----

    void ShowHome()
    {
        var city = member != null && Manager.pCityTestMode ? LCModel.Instance.TryGetOrRequestCityByUID(OwnerId) : null;
        ShowCity(city);
        ShowIsland(Manager.pCityTestMode ? null : member?.pIslandVo);
        int look = member == null || city != null ? 0 : member.pIsSelf ? HeadModel.Instance.useCityAppearance : member.pMemberInfoVo.city_id;
        _spriteRdBuilding.Sprite = TableDataManager.GetById<TableRoleCityAppearance>(look, false) is { } row ? WorldPictures.City(row) : null;
    }

    /// <summary>Puts a pin over the cell, until it is filled anew.</summary>
    public void SetHome(bool bHome) =>
        Map.Keep(ref _objHomeIndicator, bHome ? Settings.pHomeIndicator : 0, _tsfUIPoint, Settings.pSortCellInfo.pFight);

    long OwnerId => member.pIsSelf ? UserDataModel.Instance.UID : member.pCharID;

    void ShowIsland(NWIslandVo island)
    {
        if (island != null)
        {
            _objIsland ??= Map.GetObjFromPool(Settings.pIslandResID, _tsfBuildingPoint);
            _objIsland.Get<NWIslandCtrl>().SetData(island);
        }
        else if (_objIsland is { } shown)
        {
            _objIsland = null;
            shown.Get<NWIslandCtrl>()?.Clear();
            Map.SaveObjToPool(shown);
        }
    }

    void ShowCity(LCCityVo city)
    {
        if (_lcCityCtrl && _lcCityCtrl.GetData() != city)
        {
            _lcCityCtrl.Node.SetParent(LCMainCtrl.Instance._tsfRecycleRoot);
            _lcCityCtrl.Release();
            _lcCityCtrl = null;
        }
        if (city == null) return;
        if (_lcCityCtrl) _lcCityCtrl.UpdateData(city);
        else _lcCityCtrl = LCMainCtrl.Instance.CreateCity(city);
        _lcCityCtrl.Node.SetParent(_tsfBuildingPoint);
        _lcCityCtrl.SetLocalScale(LCConfig.Instance.pBasicConfig.pOtherCityInfo.pNWScale);
        _lcCityCtrl.AdjustCenter();
    }

    // ---- The own fleet at a building ----

    void RefreshEndLineState() => Map.Keep(ref _effectFight, FightEffect(), _tsfEffectPoint, Settings.pSortCellInfo.pFight);

    int FightEffect()
    {
        var effects = Settings.pCellFightInfo;
        return (hasBuilding ? NWModel.Instance.OwnStateAt(Cell.pCellCoord) : Line_State.LineNone, Cell.Building) switch
        {
            (Line_State.LineWait, _) => effects.pCollectRes,
            (Line_State.LineFight, gold1 or gold2 or gold3) => effects.pGoldRes,
            (Line_State.LineFight, iron1 or iron2 or iron3) => effects.pIronRes,
            (Line_State.LineFight, oil1 or oil2 or oil3) => effects.pOilRes,
            (Line_State.LineFight, _) when Cell.IsTradeWar || Cell.IsTeamBoss => effects.pFightRes,
            _ => 0,
        };
    }
}
