using System.Numerics;

namespace Yunfan.Game;

/// <summary>
/// The label of one of the player's buildings: its level and name, what it has ready, and whether something waits there. Every widget may be
/// missing in the template.
/// </summary>
public class LCBuildingUIItem : LCItem
{
    /// <summary>From this level on buildings ask for attention.</summary>
    const int GrownUp = 10;
    const int ManyHearts = 1000;
    /// <summary>How far up its building the plate hangs. At the foot it would seem to belong to the building in front.</summary>
    const float PlateHeight = .3f;

    /// <summary>What shows a red point on a building, by its id. Features add their own.</summary>
    public static readonly Dictionary<int, Func<bool>> RedPoints = new()
    {
        [BuildingID_201] = static () => MunicipalHallModel.Instance.IsHaveUpRedPoint(),
        [BuildingID_202] = static () => MarketProxy.Instance.GetPointShow() || BagConfig.Instance.GetItemNum(MarketItemIds.Hearts) >= ManyHearts,
        [BuildingID_205] = static () => CityClimbTowerModel.Instance.IsHaveCanReward(),
    };

    /// <summary>Seconds of idle income that wait; below 0 while there is none to be had.</summary>
    static long IdleSeconds => OpenFuncSystem.Instance.GetFuncOpen(TableOpenFuncEnum.SeaChapterRevenue) ? SeaModel.Instance.IdleSeconds : -1;

    /// <summary>Stands on the roof; the rest stands on the plot.</summary>
    public Node _tsfRoof;
    /// <summary>Name, level and stars.</summary>
    public Node _tsfPlate;
    public Image _imgLevelBg, _imgProduct;
    public Label _textLevel, _textName, _textGift, _textTimer;
    public Node _nameArea, _levelArea, _businessEffect, _productEffect, _giftArea, _redPoint, _levelUpArrow, _timerEffect, _buildingArea;
    public ButtonScaler _btnGet, _btnOpenVisit, _btnHangUp;
    public SimpleStarCtrl _stars;

    LCCityVo _cityVo;
    long shownIdleSeconds;

    public LCCityBuildingVo pData { get; private set; }
    public int GetBuildingObjID() => pData.pObjID;
    public int GetBuildingID() => pData.pConfigID;
    public BuildType GetBuildingType() => pData.GetBuildingType();
    public bool IsHadReward() => pData.pHad_reward;
    public Node GetTsfBtnGet() => _btnGet?.Node;
    public Node GetTsfBuildingArea() => _buildingArea;

    public override void OnInit()
    {
        Bind(_btnGet, () =>
        {
            if (IsHadReward()) LCPlayerSystem.Instance.SendGetOneBuildReward(pData.pObjID);
        });
        Bind(_btnOpenVisit, static () => OpenPage(nameof(PlayerVisitUI)));
        Bind(_btnHangUp, static () => OpenPage(nameof(SeaChapterRevenueRewardUI)));
    }

    /// <summary>The building that a lesson points at, the only one he can touch then. These buttons may lie before it, under the finger.</summary>
    LCCityBuildingVo BuildingBehind => GuideManager.Instance.pCurGuideBuildingItem is { Alive: true } meant && meant.GetData() != pData
        ? meant.GetData() : null;

    /// <summary>Not on the way to another screen, which would lie over the page.</summary>
    static void OpenPage(string page)
    {
        if (MainUI.Instance is not { IsLeaving: true }) UIManager.Instance.OpenPage(page);
    }

    /// <summary>The pool wakes a label before its next building is known.</summary>
    public override void Release()
    {
        pData = null;
        base.Release();
    }

    protected override void OnActivated()
    {
        if (pData != null) UpdateData();
        // Not all shops ring their bell at once.
        if (_businessEffect?.Get<Animator>() is { } bell) bell.Play(bell.StartState, SharedRandom.Value);
    }

    void Bind(ButtonScaler button, Action click)
    {
        if (!button) return;
        button.onClick = () =>
        {
            if (BuildingBehind is { } building) EventManager.TriggerEvent(EventName.EVENT_LAKECITY_CLICK_BUILDING, building);
            else click();
        };
        // A drag that begins on the button moves the map.
        button.SetBindMapDragCtrl(MainCityDragCtrl.Instance);
    }

    public void SetData(LCCityVo cityVo, LCCityBuildingVo data)
    {
        (_cityVo, pData) = (cityVo, data);
        UpdateData();
    }

    static void Show(Node node, bool on)
    {
        if (node) node.Active = on;
    }

    public void UpdateData()
    {
        var (row, type) = (pData.GetBuildingTableData(), pData.GetBuildingTypeTableData());
        bool isHall = pData.pConfigID == BuildingID_201;
        LocalPos = _cityVo.GetBuildingLocalPos(pData);
        float roof = pData.GetBuildingLevelConfigVo()?.GetRoof(pData.pVersion) ?? 0;
        if (_tsfRoof) _tsfRoof.LocalPosition = new(0, roof, 0);
        if (_tsfPlate) _tsfPlate.LocalPosition = new(0, roof * PlateHeight, 0);
        if (_imgLevelBg && type != null) _imgLevelBg.Sprite = SpriteManager.GetBuildingMenuIcon(type.cityBuildingLevelBg);
        if (_textLevel) _textLevel.Text = $"{pData.pLevel}";
        if (_textName) _textName.Text = pData.GetBuildingName();
        Show(_levelArea, row?.isShowLevel == true);
        Show(_nameArea, type?.isShowName == true);
        Show(_businessEffect, GetBuildingType() == BuildType.BuildBusiness);
        Show(_btnOpenVisit?.Node, isHall && PlayerVisitModel.Instance.isShowCityHallIcon());
        int gifts = isHall ? PlayerVisitModel.Instance.GetgetGiftNotRewardNum() : 0;
        Show(_giftArea, gifts > 0);
        if (_textGift) _textGift.Text = $"{gifts}";
        if (_stars)
        {
            _stars.SetStar(pData.pStar);
            _stars.Node.Active = type?.isShowStar == true && pData.pStar > 0;
        }
        SetGetRewardShow();
        SetRedPoint();
        SetIdleIncome();
    }

    /// <summary>The garage shows the car that it is making, and offers it when it is done.</summary>
    void SetGetRewardShow()
    {
        bool ready = IsHadReward();
        Show(_productEffect, ready);
        var picture = pData.pConfigID != BuildingID_206 ? null
            : ready && pData.pProductItem is [.., var done] ? SpriteManager.GetItem(done.id)
            : pData.pProduceItemLis is [.., var making] && TableDataManager.GetById<TableRide>(making.item_id, false) is { } ride
                ? SpriteManager.GetItem(ride.ItemId) : null;
        Show(_btnGet?.Node, picture != null);
        if (!_btnGet || !_imgProduct || picture == null) return;
        // While there is nothing to fetch yet, a tap is meant for what stands behind.
        _btnGet.Get<Graphic>().RaycastTarget = ready;
        if (pData.GetBuildingTableData().ProduceItemPos is [var x, var y]) _btnGet.Box.AnchoredPosition = new(x, y);
        (_imgProduct.Sprite, _imgProduct.Color) = (picture, Color.White.Alpha(ready ? 1 : .5f));
    }

    public void SetRedPoint()
    {
        bool asks = UserDataModel.Instance.Level >= GrownUp;
        Show(_redPoint, asks && RedPoints.TryGetValue(pData.pConfigID, out var waits) && waits());
        Show(_levelUpArrow, asks
            && (pData.GetBuildingTableData()?.isShowLevel == true ? LCModel.Instance.IsBuildingCanUpLevel(pData.pConfigID, pData.pLevel)
            : pData.GetBuildingTypeTableData()?.isShowStar == true && LCModel.Instance.IsBuildingCanUpStar(pData.pConfigID, pData.pStar)));
    }

    void SetIdleIncome()
    {
        if (!_btnHangUp) return;
        long seconds = shownIdleSeconds = pData.pConfigID == BuildingID_201 ? IdleSeconds : -1;
        _btnHangUp.Node.Active = seconds >= 0;
        if (seconds < 0) return;
        if (_textTimer) _textTimer.Text = TimeHelper.FormatTimeDurationBySecond(seconds);
        Show(_timerEffect, SeaModel.Instance.HasWaitedLong);
    }

    /// <summary>The idle income grows by the second, also while a page hides the city.</summary>
    public void OnTick()
    {
        if (pData.pConfigID == BuildingID_201 && IdleSeconds != shownIdleSeconds) SetIdleIncome();
    }

    /// <summary>Where the building's goods lie, as a place of the interface.</summary>
    public Vector3 GetRewardPos()
    {
        var node = _btnGet is { } button && button.Node.ActiveInScene ? button.Node : _tsfRoof ? _tsfRoof : Node;
        var pixel = MainCityDragCtrl.Instance.pCamera.WorldToScreen(node.ToWorld(default));
        return new(Utils.LBPixelPosToWorldPosition(pixel), 0);
    }
}
