namespace Yunfan.Game;

public class WaitanUIView : UIViewBase
{
    public WaitanItem building1, building2, building3, building4, building5, building6, building7;
    public Node Content;
}

/// <summary>The hub: a stretch of sea with an island for each mode. The navigation at its foot leads out of it.</summary>
public class WaitanUI : UIPageRelateView<WaitanUIView>
{
    /// <summary>Where the picture stands when its left or right end is in sight.</summary>
    const float LeftEnd = 390, RightEnd = -390;

    public override void OnShow(object[] args)
    {
        Listen(EventName.EVENT_RLM_UPDATE_ALLDATA, _ => ShowBuildings());
        Listen(EventName.EVENT_OPEN_FUNC, _ => ShowBuildings());
        Listen(EventName.EVENT_RED_POINT_UPDATE, _ => ShowBuildings());
        HubMode.AskForMaze();
        ShowBuildings();
    }

    void ShowBuildings()
    {
        foreach (var building in view.Content.GetAllInChildren<WaitanItem>(inactive: true)) building.SetData();
    }

    public override GuideTargetInfo GetGuideTargetByGuideName(E_GuideEnum guideEnum)
    {
        (WaitanItem Building, float X)? target = guideEnum switch
        {
            E_GuideEnum.WaiTanUI_PVP => (view.building1, RightEnd),
            E_GuideEnum.WaiTanUI_PVPArean => (null, RightEnd),
            E_GuideEnum.WaiTanUI_CityStudy => (view.building2, 0),
            E_GuideEnum.WaiTanUI_KillsCity => (view.building3, LeftEnd),
            E_GuideEnum.WaiTanUI_WorldBossUI => (view.building4, 0),
            E_GuideEnum.WaiTanUI_PersonalBossUI => (view.building6, LeftEnd),
            _ => null,
        };
        if (target != null) view.Content.Box.AnchoredPosition = new(target.Value.X, 0);
        return target?.Building is { } building ? new(building.Node) : base.GetGuideTargetByGuideName(guideEnum);
    }
}

/// <summary>The island of one mode. One without a mode stays locked.</summary>
public sealed class WaitanItem : Component
{
    public WaitanType _type;
    public Node _picture, _mask, _redPoint;

    HubMode Mode => HubMode.Of(_type);

    public void SetData()
    {
        bool hasMode = _type != WaitanType.None;
        Get<ButtonScaler>().onClick = hasMode ? OnClick : static () => TipsUIManager.Instance.ShowWordsById(WordIds.ComingSoon);
        _mask.Active = !hasMode || !Mode.IsOpen || !Mode.HasData();
        UIGray.SetGray(_picture, _mask.Active);
        _redPoint.Active = hasMode && Mode.RedPoint();
    }

    void OnClick()
    {
        EventManager.TriggerEvent(EventName.EVENT_WAITAN_BUILDING_ONCLICK, _type);
        if (_type == WaitanType.PvpArena && !Mode.IsOpen)
            UIManager.Instance.OpenPage(WaitanPvpUI.IsLadderOpen ? nameof(PvpRankUI) : nameof(WaitanPvpUI));
        else if (!Mode.TryEnter()) return;
        GlobalModel.Instance.pFuncWatched[Mode.Function] = Mode.IsOpen;
        EventManager.TriggerEvent(EventName.EVENT_RED_POINT_UPDATE, GameDefines.E_SystemID.FuBen);
    }
}
