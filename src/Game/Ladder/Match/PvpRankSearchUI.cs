using static Yunfan.Game.AnimationDelegate;

namespace Yunfan.Game;

public class PvpRankSearchUIView : UIViewBase
{
    public ButtonScaler btnCancel;
    public PvpRankSearchRadar radar;
    public Animator searchAnimator, readyAnimator;
    public AnimationDelegate searchAnimationDelegate, readyAnimationDelegate, fightSparkAnimationDelegate;
    public Node tsfTargetHead, objFightSpark, pvpPlayerInfo, pvpEnemyInfo;
    public Image imgTargetHead;
    public Label textState;
}

/// <summary>
/// From the match button into the battle. It asks whether a match of the player still runs, else searches for a rival, presents both
/// teams while the battle is built below it, and hands over when the server starts the clock.
/// </summary>
public class PvpRankSearchUI : UIPageRelateView<PvpRankSearchUIView>
{
    /// <summary>They only ever go forward.</summary>
    public enum E_State { waitReEnter, waitSearch, findOut, showInfo, fight, over }

    const float HeadGrowTime = .3f, HeadStayTime = .5f, ReturnTime = 1;

    battle_match searchMatchType;
    Tween waitTimer;
    bool isCancelled;

    public E_State State { get; private set; }

    static MTSystem Battle => MTSystem.Instance;
    static PvpRankBasicConfigVo.SearchMatchInfo Config => PvpRankConfig.Instance.pBasicConfig.pSearchMatchInfo;

    public override void OnShow(object[] args)
    {
        searchMatchType = args.Arg<battle_match>(0);
        if (args is not [battle_match, ..]) ZOLogger.LogWarning(E_ZOLogType.PvpRank, "未指定匹配类型，默认使用天梯匹配");
        Battle.RegisterFightControl(ID);
        view.btnCancel.onClick = OnReturnClick;
        view.searchAnimationDelegate.animationDelegateEnum = On(AnimationType.PageOut, ShowTeams);
        view.readyAnimationDelegate.animationDelegateEnum = On(AnimationType.PageIn, BuildBattle);
        view.fightSparkAnimationDelegate.animationDelegateEnum = On(AnimationType.PageIn, HandOver);
        Listen(EventName.EVENT_PVP_RANK_MATCH_ENTER_FAIL, Search);
        Listen(EventName.EVENT_MT_FIGHT_START, FindOut);
        Listen(EventName.EVENT_MT_LOADING_STAGE_CHANGE, OnBattleStage);
        Listen(EventName.EVENT_MT_PVP_GAME_OK, Flash);
        Listen(EventName.EVENT_PROTO_RECONNECT_RESULT, OnReconnect);
        AskForRunningMatch();
    }

    public override void OnFocus()
    {
        base.OnFocus();
        Battle.RegisterFightControl(ID);
    }

    public override void OnLoseFocus()
    {
        base.OnLoseFocus();
        Battle.UnRegisterFightControl();
    }

    public override void OnClose()
    {
        waitTimer?.Kill();
        Battle.UnRegisterFightControl();
        // Or a battle would begin wherever the player is by then.
        if (State == E_State.waitSearch) PvpRankSystem.Instance.RequestExitMatch();
    }

    static Action<AnimationType> On(AnimationType awaited, Action action) => reported =>
    {
        if (reported == awaited) action();
    };

    bool ChangeSearchState(E_State state)
    {
        if (state <= State) return false;
        State = state;
        return true;
    }

    void WaitAtMost(float seconds, Action giveUp)
    {
        waitTimer?.Kill();
        waitTimer = Tween.Call(seconds, giveUp, unscaled: true);
    }

    void GiveUp(string why)
    {
        TipsUIManager.Instance.Show(why);
        UIManager.Instance.ClosePage(ID);
    }

    /// <summary>A search is over when the server says so: it may have found a rival meanwhile.</summary>
    void OnReturnClick()
    {
        if (State == E_State.waitReEnter) UIManager.Instance.ClosePage(ID);
        if (State != E_State.waitSearch) return;
        isCancelled = true;
        PvpRankSystem.Instance.RequestExitMatch();
    }

    /// <summary>The server has said so: there is nothing left to cancel.</summary>
    public void EndSearch()
    {
        State = E_State.over;
        UIManager.Instance.ClosePage(ID);
    }

    // ---- The steps, in their order ----

    void AskForRunningMatch()
    {
        State = E_State.waitReEnter;
        view.searchAnimator.Play("pvpRankSearchIn");
        Battle.SendReEnter(MTFightTypeConfig.Instance.GetPvpRankReEnterType());
        WaitAtMost(Config.pReEnterTimeOut, () => GiveUp(Config.pReEnterTimeOutTips));
    }

    void Search()
    {
        if (ChangeSearchState(E_State.waitSearch)) AskForRival();
    }

    void AskForRival()
    {
        PvpRankSystem.Instance.RequestStartMatch(searchMatchType);
        WaitAtMost(Config.pSearchTimeOut, () => GiveUp(Config.pSearchTimeOutTips));
    }

    /// <summary>The server finds nobody for an absent player. A rival from before the cut is heard of first.</summary>
    void OnReconnect(sm_reconnection_game _)
    {
        if (State == E_State.waitSearch && !isCancelled) WaitAtMost(ReturnTime, AskForRival);
    }

    void FindOut()
    {
        if (!ChangeSearchState(E_State.findOut)) return;
        waitTimer.Kill();
        var (own, rival, head) = (Battle.pMTParam.pSelfMatchVo, Battle.pMTParam.pAnotherMatchVo, view.tsfTargetHead);
        view.pvpPlayerInfo.View<PvpRankSearchPlayerInfoPage>().SetData(own);
        view.pvpEnemyInfo.View<PvpRankSearchPlayerInfoPage>().SetData(rival);
        if (rival.pHeadID > 0) view.imgTargetHead.Sprite = SpriteManager.GetPersonIcon(rival.pHeadID);
        view.textState.Text = "发现对手！";
        view.btnCancel.Node.Active = view.radar.Enabled = false;
        (head.Active, head.LocalScale, head.Position) = (true, default, view.radar.RandomPlace());
        Tween.Sequence().Append(head.ScaleTo(1, HeadGrowTime)).Wait(HeadStayTime).Then(() => view.searchAnimator.Play("pvpRankSearchOut"))
            .SetUnscaled().SetOwner(head);
    }

    void ShowTeams()
    {
        if (!ChangeSearchState(E_State.showInfo)) return;
        (view.searchAnimator.Node.Active, view.readyAnimator.Node.Active) = (false, true);
        view.readyAnimator.Play("pvpRankReadyIn");
    }

    static void BuildBattle()
    {
        MTMgr.Instance.GameCreatePreload(Battle.pMTParam);
        MTMgr.Instance.GameCreateCreateUI();
        MTMgr.Instance.GameCreatePlayUIAnim();
    }

    void OnBattleStage(MTMgr.E_Stage stage)
    {
        if (stage != MTMgr.E_Stage.createUI) return;
        Battle.SendReadyOK();
        WaitAtMost(Config.pReadyWaitTimeOut, Flash);
    }

    void Flash()
    {
        if (!ChangeSearchState(E_State.fight)) return;
        view.searchAnimator.Node.Active = false;
        view.readyAnimator.Node.Active = view.objFightSpark.Active = true;
    }

    void HandOver()
    {
        UIManager.Instance.ClosePage(ID);
        MTMgr.Instance.GameCreate(Battle.pMTParam);
    }
}

/// <summary>One player's card: name, alliance, grade and team.</summary>
public class PvpRankSearchPlayerInfoPage : UIViewBase
{
    public Node heroList;
    public Image imgCamp;
    public Label textName, textPower;
    public PvpCommonRankItem rankItem;

    public void SetData(PvpRankMatchFightVo player)
    {
        (textName.Text, textPower.Text) = (player.pName, NumberUtil.Short(player.pTotalPower));
        rankItem.SetData(new(player.pGradeLevel, player.pStarLevel));
        imgCamp.Node.Active = player.pCampID > 0;
        if (player.pCampID > 0) imgCamp.Sprite = CampinfoCtrl.Crest(player.pCampID);

        var formation = player.pBatchFormationID > 0 ? MTConfig.Instance.GetMonsterFormationConfig(player.pBatchFormationID) : null;
        heroList.ShowCopies<PvpSimpleHeroItem>(player.pPersonList.Count, (item, place) =>
        {
            item.Node.Active = player.pPersonList[place].pPersonID > 0;
            if (item.Node.Active) item.SetData(player.pPersonList[place]);
            item.SetFormation(formation?.GetStandPos(place));
        });
    }
}
