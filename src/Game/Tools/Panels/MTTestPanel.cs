namespace Yunfan.Game;

public class MTTestPanelView : TestPanelView
{
    public TabSelection tab, elements, specialTypes;
    public Node panelList;
    public Toggle toggleInfoCellInfo, toggleInfoMonsterGrid, toggleWTF, toggleBlockNet, toggleReSendMove, toggleDontSkillWhenAuto;
}

/// <summary>The battle's test panel. Once its first tab has been opened, a click on the board puts the chosen gem there.</summary>
public sealed class MTTestPanel : GMBasicTestPanel<MTTestPanelView>
{
    const int GemTab = 0;

    static MTMgr Battle => MTMgr.Instance;
    static MTSystem Net => MTSystem.Instance;

    protected override void OnSetupImpl()
    {
        view.tab.clickDelegate = OnTabClick;
        view.elements.clickDelegate = view.specialTypes.clickDelegate = _ => HoldGem();
        view.toggleInfoCellInfo.Bind(true, _ => ShowOverlays());
        view.toggleInfoMonsterGrid.Bind(false, _ => ShowOverlays());

        // A battle begins with the panel as the last one ended.
        view.toggleTestPanel.Show(Battle.pLastTestPanelToggle);
    }

    protected override void OnDisposed()
    {
        base.OnDisposed();
        (Battle.pGMStone, Battle.pDebugInfoCellInfo, Battle.pDebugInfoMonsterGrid) = (null, false, false);
    }

    protected override void OnToggleTestPanelImpl(bool bEnable)
    {
        (Battle.pLastTestPanelToggle, Battle.pGMStone) = (bEnable, null);
        view.tab.ShowTab(view.panelList, -1);
        view.toggleBlockNet.Bind(Net.pTestMissServerProtoc, static on => Net.pTestMissServerProtoc = on);
        view.toggleReSendMove.Bind(Net.pTestDontResendMoveProtoc, static on => Net.pTestDontResendMoveProtoc = on);
        view.toggleDontSkillWhenAuto.Bind(Battle.pTestDontSkillWhenAuto, static on => Battle.pTestDontSkillWhenAuto = on);
        view.toggleWTF.Bind(Battle.pWTFMode, static on =>
        {
            Battle.pWTFMode = on;
            EventManager.TriggerEvent(EventName.EVENT_MT_WTF_MODE);
        });
        ShowOverlays();
        if (Battle.pRunning) Battle.GetAllEntityList().ForEach(static unit => unit.UpdateUI());
    }

    void ShowOverlays()
    {
        (Battle.pDebugInfoCellInfo, Battle.pDebugInfoMonsterGrid) = (IsOn && view.toggleInfoCellInfo.IsOn, IsOn && view.toggleInfoMonsterGrid.IsOn);
        if (!Battle.pRunning) return;
        Battle.pUIMiscCtrl.SetDebugGridInfoEnable(Battle.pDebugInfoCellInfo);
        Battle.pUIMiscCtrl.ShowDebugMonsterFormation(Battle.pDebugInfoMonsterGrid);
    }

    void OnTabClick(int tab)
    {
        if (view.panelList.Children[tab].Active) return;
        view.tab.ShowTab(view.panelList, tab);
        if (tab != GemTab) return;
        view.elements.SetTabIndex(0);
        view.specialTypes.SetTabIndex(0);
        HoldGem();
    }

    void HoldGem() => Battle.pGMStone = new(view.elements.GetTabIndex() + 1, (E_Stone_Effect)view.specialTypes.GetTabIndex());
}
