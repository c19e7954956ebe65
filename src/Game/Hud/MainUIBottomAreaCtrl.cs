namespace Yunfan.Game;

/// <summary>
/// The navigation at the foot of the main pages: city, heroes, sea, challenges and alliance. It runs by itself wherever a page has one.
/// </summary>
public sealed class MainUIBottomAreaCtrl : HudWidget
{
    /// <summary>
    /// A tab: what opens it, where it leads, whose red points it follows, and when its own shows. It leads to its stage by force: other stages
    /// open the heroes' page, too, and there their own tab leads back to where they begin.
    /// </summary>
    sealed record Tab(TableOpenFuncEnum Function, Action Go, E_SystemID System = 0, Func<bool> IsWaiting = null);

    static readonly Tab[] tabs =
    [
        new(TableOpenFuncEnum.City, static () => GameStageManager.ChangeStageForce(EGameState.MainCity)),
        new(TableOpenFuncEnum.Person, static () => GameStageManager.ChangeStageForce(EGameState.Person), E_SystemID.PersonUI,
            static () => PersonModel.Instance.GetPersonRedPoint()),
        new(TableOpenFuncEnum.MainLine, static () => JumpManager.Instance.JumpToSea(), E_SystemID.SeaIsland,
            static () => SeaModel.Instance.SeaChapterCanRevenue() || SeaModel.Instance.HasNoFinishedEvent()),
        new(TableOpenFuncEnum.FuBen, static () => GameStageManager.ChangeStageForce(EGameState.FuBen), E_SystemID.FuBen, IsHaveFuBenRedPoint),
        new(TableOpenFuncEnum.Union, static () => GameStageManager.ChangeStageForce(EGameState.Camp), E_SystemID.UnionUI,
            static () => CampModel.Instance.IsSuggestAnything() || NWorldModel.Instance.GetMainUINworldRedPoint()),
    ];

    /// <summary>The tabs from left to right; those below the node when none are named.</summary>
    public List<MainUIButtonCtrl> buttonCtrls = [];
    /// <summary>The tab of the page on which the bar stands. It leads nowhere.</summary>
    public int defaultSelect;

    protected override void OnCreated()
    {
        if (buttonCtrls.Count == 0) buttonCtrls = Node.GetAllInChildren<MainUIButtonCtrl>(inactive: true);
        for (int i = 0; i < buttonCtrls.Count && i < tabs.Length; i++)
        {
            int index = i;
            buttonCtrls[i].btn.onClick = () => OnBtnClick(index);
        }
        SetSelect(defaultSelect);
        listeners
            .On(EventName.EVENT_OPEN_FUNC, OnOpenFunc)
            .On<E_SystemID>(EventName.EVENT_RED_POINT_UPDATE, OnRedPointUpdate)
            .On(EventName.EVENT_TASK_UPDATE, () => OnRedPointUpdate(E_SystemID.SeaIsland));      // the sea's tax calls from a certain task on
    }

    protected override void OnActivated()
    {
        for (int i = 0; i < buttonCtrls.Count && i < tabs.Length; i++) buttonCtrls[i].SetLockVisible(IsOpen(tabs[i].Function));
        OnRedPointUpdate(E_SystemID.COUNT);
    }

    public void OnBtnClick(int index)
    {
        var tab = tabs[index];
        // There is always a way back to the city.
        if (index != 0 && !IsOpen(tab.Function)) OpenFuncSystem.Instance.ShowOpenFunTips((int)tab.Function);
        else if (index != defaultSelect) tab.Go();
    }

    void OnRedPointUpdate(E_SystemID system)
    {
        for (int i = 1; i < buttonCtrls.Count && i < tabs.Length; i++)
            if (system == E_SystemID.COUNT || system == tabs[i].System) buttonCtrls[i].SetRedPoint(IsOpen(tabs[i].Function) && tabs[i].IsWaiting());
    }

    void OnOpenFunc(int function)
    {
        // Most challenges are functions of their own.
        OnRedPointUpdate(E_SystemID.FuBen);
        int index = Array.FindIndex(tabs, t => (int)t.Function == function);
        if ((uint)index >= buttonCtrls.Count) return;
        buttonCtrls[index].SetLockVisible(true);
        OnRedPointUpdate(tabs[index].System);
    }

    public static bool IsHaveFuBenRedPoint() => IsOpen(TableOpenFuncEnum.FuBen) && HubMode.IsAnyWaiting;

    /// <summary>Where a tab stands; null beyond the bar.</summary>
    public Node GetTabByIndex(int index) => (uint)index < buttonCtrls.Count ? buttonCtrls[index].Node : null;

    public void SetSelect(int index)
    {
        for (int i = 0; i < buttonCtrls.Count; i++) buttonCtrls[i].SetSelect(i == index);
    }

    /// <summary>Drags that begin on a tab move this map.</summary>
    public void SetBindMapDragCtrl(IMapDrag map)
    {
        foreach (var tab in buttonCtrls) tab.btn.SetBindMapDragCtrl(map);
    }
}
