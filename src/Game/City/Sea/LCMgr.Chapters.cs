using System.Numerics;
using static Yunfan.Game.CloudLoadingUI;

namespace Yunfan.Game;

// From one chapter into the next: through the portal or the chapter list, behind clouds, and in with a show.
public partial class LCMgr
{
    const float _requestChapterTimerInterval = 5, _entryPortalTipsTimeSpace = 5;
    const float PortalBombScale = 3;
    const int NoChapter = -1;

    readonly List<Tween> _seaShow = [];
    int _curRequestChapter = NoChapter;
    float _lastEntryPortalTipsTime = float.MinValue;
    Tween _requestChapterDataTimer, _portalEntry;

    /// <summary>Null unless a new chapter waits.</summary>
    public Node pPortal { get; private set; }

    // ---- The portal ----

    /// <summary>Only on a sea that is empty, and behind which another chapter is open.</summary>
    public void TryCreatePortal(Vector2 pos)
    {
        if (SeaModel.Instance.pSelectChapterID == SeaModel.Instance.pCurChapter || _seaNPCIslandCtrlList.Count > 0) return;
        RemovePortal();
        var root = LCMainCtrl.Instance._tsfLootRoot;
        _assetPoolHelper.GetObjFromPool(Sea.pResourcesInfo.pPortalPortal, root, root, out SortingGroup portal);
        LCItem.Sort(portal, pMainCityCtrl.GetData().pBasicSortingOrder, Config.pSortInfo.pPortalPortal);
        pPortal = portal.Node;
        pPortal.Position = new(pos, 0);
    }

    void RemovePortal()
    {
        if (pPortal) _assetPoolHelper.SaveObjToPool(pPortal);
        pPortal = null;
    }

    void OnSeaEntryChapterPortal()
    {
        float now = TimeHelper.Instance.GetTime();
        if (!pPortal || now - _lastEntryPortalTipsTime < _entryPortalTipsTimeSpace) return;
        if (Allowed.allowSwitchChapter)
        {
            ChangeStage(E_LCStage.seaEntryChapterPortal);
            return;
        }
        _lastEntryPortalTipsTime = now;
        TipsUIManager.Instance.ShowWordsById("SeaChapterCantSwitchChapter");
    }

    void EnterPortal()
    {
        var (city, times, place) = (pMainCityCtrl.Node, Sea.pTimeInfo, pPortal.ToWorld(default));
        int order = pMainCityCtrl.GetData().pBasicSortingOrder + Config.pSortInfo.pPortalBomb;
        pMainCityCtrl.pMoveEngine.ResetEngine();
        EventManager.TriggerEvent(EventName.EVENT_GUIDE_BLOCK_ALL_UI, true, times.pPortalEntryTime + times.pPortalBombTime);
        _portalEntry = Tween.Sequence()
            .Append(city.MoveToWorld(new(place, 0), times.pPortalEntryTime)).Join(city.ScaleTo(0, times.pPortalEntryTime, Ease.InQuad))
            .Then(() => SeaEffects.Play(Sea.pResourcesInfo.pPortalBomb, place, order, PortalBombScale))
            .Wait(times.pPortalBombTime)
            .Then(static () => UIManager.Instance.OpenPage(nameof(SeaWorldMapUI), true));
    }

    void LeavePortal()
    {
        if (_portalEntry == null) return;
        _portalEntry.Kill();
        _portalEntry = null;
        pMainCityCtrl.SetLocalScale(1);
        Camera.UpdateCityScale();
        EventManager.TriggerEvent(EventName.EVENT_GUIDE_BLOCK_ALL_UI, false, BlockTime);
    }

    // ---- Behind the clouds ----

    /// <summary>Goes on to the current chapter, when that is not the one around the player.</summary>
    public void TryEntryNewSea()
    {
        if (_curRequestChapter != NoChapter) return;
        if (!Allowed.allowSwitchChapter || pCurNPCIslandChapter == SeaModel.Instance.pCurChapter)
        {
            if (pLCStage == E_LCStage.seaEntryChapterPortal) ChangeStage(E_LCStage.sea);
            return;
        }
        // The flight over the map of all chapters comes back here at its end.
        if (SCMgr.IsFlightDue) UIManager.Instance.OpenPage(nameof(SeaChapterMainUI));
        if (SCMgr.IsFlying) return;
        _curRequestChapter = SeaModel.Instance.pCurChapter;
        RemovePortal();
        UIManager.Instance.OpenPage(nameof(CloudLoadingUI), new CloudLoadingUIParam(true, OnRequestChapterDataCallback));
    }

    void OnSeaChapterDataUpdate(int chapter)
    {
        if (chapter == _curRequestChapter && _requestChapterDataTimer != null) OnRequestChapterDataCallback();
    }

    void OnRequestChapterDataCallback()
    {
        StopRequestChapterDataTimer();
        if (_curRequestChapter == NoChapter) return;
        if (SeaModel.Instance.GetIslandListByChapter(_curRequestChapter) == null)
        {
            SeaSystem.Instance.SendIslandShowChapterInfo(_curRequestChapter, false);
            _requestChapterDataTimer = Tween.Call(_requestChapterTimerInterval, OnRequestChapterDataCallback, unscaled: true);
            return;
        }
        EventManager.TriggerEvent(EventName.EVENT_SEA_ISLAND_CREATE_NPC_ISLAND_CLOUD_DONE);
        pMainCityCtrl.pMoveEngine.ResetEngine();
        pMainCityCtrl.SetLocalPos(default);
        Camera.SetPosXZExceptLimit(default);
        CreateNPCIslandByChapter(_curRequestChapter);
        _curRequestChapter = NoChapter;
        UIManager.Instance.OpenPage(nameof(CloudLoadingUI), new CloudLoadingUIParam(false));
        ChangeStage(Allowed.spSeaShowAfterSwitchChapter ? E_LCStage.seaShowTime : E_LCStage.sea);
    }

    public void StopRequestChapterDataTimer()
    {
        _requestChapterDataTimer?.Kill();
        _requestChapterDataTimer = null;
    }

    // ---- The arrival ----

    void PlaySeaShow()
    {
        var (show, city) = (Allowed.spSeaShowNPCWander ? Config.pSPShowWitchNPC : Config.pSPShowNoNPC, pMainCityCtrl.Node);
        GetUIJoy();
        SetMainCityMoveEngineEnableSetting(E_SystemID.SeaIsland_showTime, false);
        EventManager.TriggerEvent(EventName.EVENT_SEA_ENTER_SHOW_TIME);
        Camera.FollowEnd();
        Camera.SetPosXZExceptLimit(Flat(show.pCameraInitPos));
        Camera.SetZoomExceptLimit(show.pCameraInitZoom);
        city.Position = new(Flat(show.pPlayerIslandInitPos), 0);
        _seaShow.AddRange([
            Tween.Call(show.pCameraBeginTime, () => Camera.CameraScale(show.pCameraDstZoom, show.pCameraZoomTime)),
            city.MoveToWorld(new(Flat(show.pPlayerIslandDstPos), 0), show.pPlayerIslandMoveTime).SetDelay(show.pPlayerIslandBeginTime),
            Tween.Call(show.pUITitleBeginTime, static () => EventManager.TriggerEvent(EventName.EVENT_SEA_PLAY_TITLE_ANIM)),
            Tween.Call(show.pTotalTime, EndSeaShow),
        ]);
        if (show.pNPCIslandMoveTime <= 0) return;
        foreach (var island in _seaNPCIslandCtrlList)
        {
            var home = island.GetWorldPos();
            island.SetLocalPos(home + home.Unit() * show.pNPCIslandMoveDis);
            _seaShow.Add(island.Node.MoveToWorld(new(home, 0), show.pNPCIslandMoveTime).SetDelay(show.pNPCIslandBeginTime));
        }

        static Vector2 Flat(Vector3 place) => new(place.X, place.Z);
    }

    void EndSeaShow()
    {
        ChangeStage(E_LCStage.sea);
        GuideManager.Instance.TryNextGuide();
        float wait = GuideManager.Instance.IsGuiding() ? Config.pSPShowCommonInfo.pHasGuideDelayPlayUITime : 0;
        _seaShow.Add(Tween.Call(wait, static () => EventManager.TriggerEvent(EventName.EVENT_SEA_PLAY_SEA_MAIN_UI_IN)));
    }

    void KillSeaShow()
    {
        foreach (var tween in _seaShow) tween.Kill();
        _seaShow.Clear();
    }
}
