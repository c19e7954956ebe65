namespace Yunfan.Game;

public class MainUITestPanelView : TestPanelView
{
    public Toggle toggleMultiTouch, toggleInfoCityTinyCoord, toggleInfoCityBigCoord;
}

/// <summary>Coordinates on the city's floor.</summary>
public sealed class MainUITestPanel : GMBasicTestPanel<MainUITestPanelView>
{
    protected override void OnSetupImpl()
    {
        view.toggleMultiTouch.Bind(false, static on => MainCityDragCtrl.Instance?._testMultiButton = on);
        view.toggleInfoCityTinyCoord.Bind(false, LCMgr.Instance.SetDebugInfoGridCoord);
        view.toggleInfoCityBigCoord.Bind(false, LCMgr.Instance.SetDebugInfoCellCoord);
    }
}

public class SeaTestPanelView : TestPanelView
{
    public ButtonScaler btnGMSkipAnimation;
}

public sealed class SeaTestPanel : GMBasicTestPanel<SeaTestPanelView>
{
    /// <summary>Straight into the next island's battle, without the voyage there.</summary>
    protected override void OnSetupImpl() => view.btnGMSkipAnimation.onClick = static () => GMTools.Instance.DebugCmd("mtQuickFightStart");
}

public class PvpRankTestPanelView : TestPanelView
{
    public ButtonScaler btnAddTenExp, btnAddHundredExp, btnAddGrandExp, btnAddStar, btnAddGrade, btnAddWin, btnAddTenWin, btnAddLose, btnAddTenLose;
    public Toggle toggleChangeBaseInfo;
    public Node objPanelChangeBaseInfo;
}

/// <summary>Changes the standing that the ladder's model makes up. The server's stays as it is.</summary>
public sealed class PvpRankTestPanel : GMBasicTestPanel<PvpRankTestPanelView>
{
    static PvpRankModel Model => PvpRankModel.Instance;

    protected override void OnSetupImpl()
    {
        Changes(view.btnAddTenExp, static info => info.Exp += 10);
        Changes(view.btnAddHundredExp, static info => info.Exp += 100);
        Changes(view.btnAddGrandExp, static info => info.Exp += 1000);
        Changes(view.btnAddStar, static info => (info.Exp, info.StarLevel) = (0, info.StarLevel + 1));
        Changes(view.btnAddGrade, static info => (info.Exp, info.StarLevel, info.GradeLevel) = (0, 0, NextGrade(info.GradeLevel)));
        Changes(view.btnAddWin, static info => info.TotalWinCount++);
        Changes(view.btnAddTenWin, static info => info.TotalWinCount += 10);
        Changes(view.btnAddLose, static info => info.TotalLoseCount++);
        Changes(view.btnAddTenLose, static info => info.TotalLoseCount += 10);
    }

    protected override void OnToggleTestPanelImpl(bool bEnable)
    {
        view.objPanelChangeBaseInfo.Active = Model.pServerMock;
        view.toggleChangeBaseInfo.Bind(Model.pServerMock, on =>
        {
            view.objPanelChangeBaseInfo.Active = Model.pServerMock = on;
            Model.ServerMockUpdateBaseInfo();
        });
    }

    /// <summary>The page could not show a grade that has no row.</summary>
    static int NextGrade(int grade) => new LadderStanding(grade + 1, 0).Title == null ? grade : grade + 1;

    static void Changes(ButtonScaler button, Action<ladder_base_info> change) => button.onClick = () =>
    {
        if (Model.pServerMockBaseInfoData is not { } info) return;
        change(info);
        Model.ServerMockUpdateBaseInfo();
    };
}
