namespace Yunfan.Game;

public class PvpRankFormationView : UIViewBase
{
    public TabSwipeManager swipeMgr;
    public TabSwipeSelection tab;
    public ButtonScaler btnClose;
    public Node tsfTabUseCursor;
    public ButtonScaler btnSaveFormation;
    public ListDropDownHelper teamListDropDown;
}

/// <summary>The formation editor: which team fights on the ladder, in which formation, and who stands where.</summary>
public sealed class PvpRankFormationCtrl : PageWidget<PvpRankFormationView>
{
    int teamIndex, formationIndex;

    static PvpRankModel Model => PvpRankModel.Instance;
    static PersonModel Heroes => PersonModel.Instance;

    bool IsInUse => (teamIndex, formationIndex) == (Model.pCurFormationTeamID, Model.pCurFormationFormationIndex);
    public bool IsDirty => !IsInUse || Model.IsFormationDirty();

    public void Init()
    {
        view.btnSaveFormation.onClick = static () => EventManager.TriggerEvent(EventName.EVENT_PVP_RANK_HIDE_FORMATIN_EDITOR);
        view.swipeMgr.Init();
        view.tab.onIndexChange = OnTabFormationChange;
        view.tab.ClearCloseIDString();
        for (int i = PvpRankConfig.Instance.pBasicConfig.pFormationList.Count; i < view.tab.tabList.Count; i++) view.tab.AddCloseIdString(i, "没有此阵型");
        InitTeams();
    }

    void InitTeams()
    {
        var (teams, choice) = (PersonConfig.Instance.pBasicConfigVo.pTeamListData, view.teamListDropDown);
        List<string> names = [.. teams.pTeamDataList.Take(teams.pMaxTeamCount).Select(static team => team.pName)];
        choice.SetTipList(names);
        choice.Init();
        choice.onIndexChange = OnTeamIndexChange;
        choice.ClearCloseIDString();
        for (int team = 0; team < names.Count; team++)
            if (!Heroes.IsTeamUnlock(team)) choice.AddCloseIdString(team, Heroes.GetTeamLockString(team));
    }

    /// <summary>Begins with the team and the formation that are in use.</summary>
    public void OnShow()
    {
        (teamIndex, formationIndex) = (Model.pCurFormationTeamID, Model.pCurFormationFormationIndex);
        view.teamListDropDown.Close();
        view.teamListDropDown.SetSelect(teamIndex);
        view.tab.SetTabIndex(formationIndex);
        UpdateInfo();
    }

    public void UpdateInfo()
    {
        view.swipeMgr.SetPage(formationIndex, bForce: true, teamIndex);
        view.tsfTabUseCursor.Position = view.tab.GetTabPos(Model.pCurFormationFormationIndex);
    }

    void OnTabFormationChange(int index) => view.swipeMgr.SetPage(formationIndex = index, bForce: false, teamIndex);

    void OnTeamIndexChange(int index)
    {
        teamIndex = index;
        UpdateInfo();
    }

    public void AskToSave(Action onSaved)
    {
        bool isFull = Heroes.GetTeamPersonState(teamIndex) == E_PersonTeamState.full;
        MsgBoxUI.ShowConfirmation("阵型", isFull ? $"是否更换出战阵型{formationIndex + 1}" : "队伍未满 5 人，是否使用", "是", "否", () =>
        {
            SaveFormation();
            onSaved();
        });
    }

    void SaveFormation()
    {
        var changed = Model.GetDirtyFormationCacheList();
        int useIndex = IsInUse ? -1 : changed.Count;
        if (!IsInUse) changed.Add(Model.GetFormationVoByFormationIndex(teamIndex, formationIndex));
        Model.ServerMockSetTeamFormation(useIndex, changed);
        PvpRankSystem.Instance.SendSetTeamFormation(useIndex, changed);
    }
}
