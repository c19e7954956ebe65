namespace Yunfan.Game;

// What a tap on the map does.
public partial class NWorldMainUI
{
    const float DoubleTapTime = .3f, NearZoom = 5, LookTime = .5f, ChaseSpeed = 100;

    /// <summary>The kinds of targets in the point table.</summary>
    const int TradeWarPoint = 0, MinePoint = 1, TeamBossPoint = 2;

    float _lastClickCellItemTime = -1;
    Tween comingBack;

    void OnClickNWCellItem(NWCellVo cell)
    {
        if (HasLeftForFarm) return;
        if (cell.GetCampMemberAllData() is not { } member) OpenTarget(cell);
        else if (Map.pCityTestMode) ZoomToCity(cell);
        else if (member.pIsSelf) OnClickFarm();
        else if (member.pMemberInfoVo.camp_id == CampModel.Instance.pSelfCampID) UserSystem.Instance.SendPlayerCheckOtherUser(member.pCharID, 1);
        else LookAtStranger(member);
    }

    /// <summary>The page comes back by the clock: the camera forgets its callback when it is sent elsewhere on the way.</summary>
    void LookAtStranger(CampMemberAllDataVo member)
    {
        if (!Map.JumpByID(member.pWorldPos, LookTime)) return;
        StepAside();
        comingBack?.Kill();
        comingBack = Tween.Call(LookTime, () => view.animator.Play(StartClip)).SetOwner(view.animator);
    }

    /// <summary>A double tap from near zooms out again.</summary>
    void ZoomToCity(NWCellVo cell)
    {
        bool goesBack = Deadline.Now - _lastClickCellItemTime < DoubleTapTime && MathF.Abs(Map.GetCameraPosY() - Zooms.pFarmScale) < NearZoom;
        _lastClickCellItemTime = Deadline.Now;
        Map.JumpByID(cell.pWorldPos, Zooms.pFarmScaleTime);
        Map.CameraScale(goesBack ? Zooms.pDefaultScale : Zooms.pFarmScale, Zooms.pFarmScaleTime);
    }

    static void OpenTarget(NWCellVo cell)
    {
        switch (cell.Point?.moveType)
        {
            case TradeWarPoint when cell.GetConfigVo().GetNWTradeWarInfo() is { } war && !IsAt(war.id):
                OpenForMembers(nameof(NWorldTradeWarUI), war);
                break;
            case MinePoint when TableDataManager.GetAll<TableNWResPointInfo>().Find(row => row.pointId == cell.pWorldPos) is { } mine:
                OpenForMembers(nameof(NWorldResUI), CampModel.Instance.pSelfCampID, mine.type, mine);
                break;
            case TeamBossPoint when cell.GetConfigVo().GetNWTeamBossInfo() is { } boss && !IsAt(boss.id):
                OpenForMembers(nameof(NWorldSearchUI), NWorldSearchUI.BossTab, boss.id);
                break;
        }
    }

    static bool IsAt(int target) => Model.MeCampQueuePosDataList.Exists(
        fleet => fleet.line_data.pResID == target && fleet.line_data.pLineState is Line_State.LineWait or Line_State.LineFight);

    void OnClickNWShip(long lineId)
    {
        if (HasLeftForFarm) return;
        if (Model.GetMyLineVoByLineId(lineId) is { pLineState: Line_State.LineStart or Line_State.LineBack } line)
            Pages.OpenPage(nameof(NWorldMoveLineInfoUI), line);
        Map.FollowLineShip(lineId, ChaseSpeed, ChaseSpeed);
    }
}
