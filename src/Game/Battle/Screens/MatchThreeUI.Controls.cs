namespace Yunfan.Game;

// The buttons of the top bar, and auto battle as the client plays it.
public partial class MatchThreeUI
{
    /// <summary>Auto battle moves as soon as the battle is free. This is only how often it looks again when that move could not be made.</summary>
    const float AUTO_CHECK_TIME = 3;
    const float AutoOff = -1;

    readonly SettingStackHelper _autoPauseSettingStack = new();
    float _autoLocalTime = AutoOff;

    static MTConfig Config => MTConfig.Instance;
    static bool MaySkip => OpenFuncSystem.Instance.GetFuncOpen(TableOpenFuncEnum.mtFightSkip) || Config.IsCanSkip();
    static bool IsStrongEnough => PersonModel.Instance.GetTeamPower >= Battle.pDungeonConfig?.GetTableData().monsterFightPower;
    static bool IsPersonalBoss => Battle.pFightType == E_Fight_Type.FightPersonalBossFight;
    static bool HasBeatenThisBoss => PersonalBossModel.Instance.GradeAt(Battle.pPersonalBossCampId, Battle.pPersonalBossCurId) > 0;

    void BindButtons()
    {
        view.btnReturn.onClick = OnReturnClick;
        view.btnAuto.onClick = OnAutoClick;
        view.btnAcc.onClick = OnAccClick;
        view.btnSkip.onClick = OnSkipClick;
        view.btnTalentBag.onClick = static () => Explain(nameof(KillsCityTalentBagUI));
        view.btnElementEdgePanel.onClick = static () => Explain(nameof(MatchThreeElementEdgeUI));
        view.btnBoardBuffList.onClick = static () => Explain(nameof(MatchThreeBuffSkillUI));
    }

    /// <summary>A click is carried out late: if talents are offered by then, the page would lie over them and over the next wave.</summary>
    static void Explain(string page)
    {
        if (!MTMgr.IsCovered) UIManager.Instance.OpenPage(page);
    }

    void ResetControls()
    {
        _autoLocalTime = AutoOff;
        if (Battle.pReplayMode) Battle.SetAcc(true, false);
        else RestoreChoices();
        UpdateAutoState();
        UpdateAcc();
        UpdateSkip();
        view.btnTalentBag.Node.Active = FightType.isShowTalentButton;
        // The buttons close ranks once; arranging them in every frame would be wasted.
        view.btnAuto.Node.Parent.Get<Flow>().Arrange();
    }

    void RestoreChoices()
    {
        bool keepsAuto = FightType.isSaveAutoState && !FightType.isServerAutoBattle;
        if (keepsAuto && Battle.GetSavedChoice(PrefsType.SaveMTAutoState) && Config.IsCanAutoFight()) _autoLocalTime = 0;
        bool keepsAcc = FightType.isSaveAccState && FightType.isShowAccButton;
        if (keepsAcc && Battle.GetSavedChoice(PrefsType.SaveMTAccState) && Config.IsCanAcc()) Battle.SetAcc(true, true);
    }

    static void SayLocked(string wordID, MTBasicConfigVo.UnlockInfo unlock) =>
        TipsUIManager.Instance.ShowWordsById(wordID, unlock.pNeedVIP, unlock.pNeedChapterDone);

    // ---- Auto battle ----

    void UpdateAutoState()
    {
        view.btnAuto.Node.Active = !Battle.pReplayMode && (!Battle.IsAutoHideUI(E_MTUI_ItemType.btnAuto) || Config.IsCanAutoFight());
        if (!view.btnAuto.Node.Active) return;
        Battle.SetMTAuto(_autoLocalTime >= 0);
        ShowSwitch(view.btnAuto, Battle.pIsAuto || Battle.pServerAutoMove, Config.IsCanAutoFight());
        UpdateAcc();
    }

    /// <summary>A switch looks off, on, or locked.</summary>
    static void ShowSwitch(ButtonScalerSwitch button, bool isOn, bool isOpen) => button.SetSwitchIndex(isOn ? 1 : isOpen ? 0 : 2);

    void OnAutoClick()
    {
        _autoPauseSettingStack.Clear();
        if (!Config.IsCanAutoFight()) SayLocked("MatchThreeUILockAutoBattle", Basic.pAutoFightInfo);
        else if (FightType.isServerAutoBattle) MTSystem.Instance.SendSetAuto(!Battle.pServerAutoMove);
        else
        {
            _autoLocalTime = _autoLocalTime < 0 ? AUTO_CHECK_TIME : AutoOff;
            UpdateAutoState();
        }
    }

    void OnServerAutoMoveUpdate()
    {
        ShowSwitch(view.btnAuto, Battle.pServerAutoMove, true);
        UpdateAcc();
    }

    void OnAutoBattlePause(E_SystemID system) => _autoPauseSettingStack.AppendSetting(system, true);
    void OnAutoBattlePauseRevert(E_SystemID system) => _autoPauseSettingStack.RemoveSetting(system);

    void TickAuto()
    {
        if (_autoLocalTime < 0 || (_autoLocalTime += Clock.RealDelta) < AUTO_CHECK_TIME) return;
        _autoLocalTime = 0;
        OnAutoMove();
    }

    void OnAutoMove()
    {
        if (Battle.GetWillResultType() != E_MTResultType.none)
        {
            CollectGifts(_giftsObjList.Count);
            return;
        }
        bool mayMove = Battle.pRunning && !Battle.pAlreadyPlayResult && Battle.IsFree(isExcludeClientAuto: true);
        if (_autoLocalTime < 0 || !mayMove || _autoPauseSettingStack.pVal) return;
        _autoLocalTime = 0;
        if (TryAutoCast() || !Battle.CheckNextMoveWithGridData(out var cell, out var direction)) return;
        Battle.GetGrid(cell).GetHasCellItem().DoDrag(direction, true);
    }

    /// <summary>A hero whose skill is banned, or needs gems that are not there, must not hold the battle up.</summary>
    static bool TryAutoCast()
    {
        if (Battle.pTestDontSkillWhenAuto) return false;
        var ready = Battle.pHeroMgr.GetHeroList()
            .FirstOrDefault(static hero => hero.IsFullRageShow() && Battle.IsCanCastSkill(false, hero.GetData(), true));
        return ready && ready.CastSkill(MTSkillCastContext.ByAutoBattle);
    }

    // ---- Speed ----

    void UpdateAcc()
    {
        bool isOffered = Battle.pReplayMode || FightType.isShowAccButton;
        if (!isOffered) Battle.SetAcc(false, true);
        view.btnAcc.Node.Active = isOffered && (!Battle.IsAutoHideUI(E_MTUI_ItemType.btnAcc) || Config.IsCanAcc());
        if (!isOffered) return;
        ShowSwitch(view.btnAcc, Battle.pIsAcc, Battle.pReplayMode || Config.IsCanAcc());
        GlobalManager.SetTimeScale(Config.GetAccTimeScale());
    }

    void OnAccClick()
    {
        bool isOpen = Battle.pReplayMode || Config.IsCanAcc();
        if (!isOpen) SayLocked("MatchThreeUILockAcc", Basic.pAccInfo);
        Battle.SetAcc(isOpen && !Battle.pIsAcc, !Battle.pReplayMode);
        UpdateAcc();
    }

    // ---- Skipping ----

    void UpdateSkip()
    {
        bool isOffered = FightType.isShowSkipButton && (!Battle.IsAutoHideUI(E_MTUI_ItemType.btnSkip) || MaySkip);
        view.btnSkip.Node.Active = Battle.pReplayMode || (isOffered && (!IsPersonalBoss || HasBeatenThisBoss));
        if (view.btnSkip.Node.Active) ShowSwitch(view.btnSkip, false, Battle.pReplayMode || MaySkip);
    }

    static void OnSkipClick()
    {
        if (Battle.pReplayMode)
        {
            MTSystem.Instance.TryReplaySkipToResult();
            if (!Battle.TryFinish(true)) Battle.GameEnd();
        }
        else if (!MaySkip) SayLocked("MatchThreeUILockSkip", Basic.pSkipFightInfo);
        else if (IsPersonalBoss) SkipIf(HasBeatenThisBoss, "MatchThreeUICantSkipBecauseNoScoreLv");
        else SkipIf(IsStrongEnough, "MatchThreeUICantSkipBecauseNotStrongEnough");
    }

    static void SkipIf(bool isAllowed, string refusalWordID)
    {
        if (!isAllowed) TipsUIManager.Instance.ShowWordsById(refusalWordID);
        // In auto battle the server is ahead: what it has ended already, it cannot skip.
        else if (!Battle.TryFinish(true)) MTSystem.Instance.SendSkipBattle();
    }

    // ---- Leaving ----

    static void OnReturnClick()
    {
        if (Battle.pReplayMode) Battle.GameEnd();
        else if (!FightType.isConfirmWhenExit) ShowResultOrLeave();
        else if (!Battle.TryFinish(true)) AskToLeave();
    }

    static void AskToLeave()
    {
        string warning = Battle.pFightType == E_Fight_Type.FightWroldBossFight ? "挑战次数不会返还，" : "";
        MsgBoxUI.ShowConfirmation("提示", warning + "您是否要结束当前战斗！", "是", "否", static () =>
        {
            // The server ends it, unless it has ignored an earlier request.
            if (Battle.pRunning && MTSystem.Instance.SendMTExit()) Battle.GameEnd();
        }, whyGone: static () => Battle.pAlreadyPlayResult ? "战斗已经结束" : null);      // auto battle goes on below the question
    }

    static void ShowResultOrLeave()
    {
        if (Battle.TryFinish(true)) return;
        MTSystem.Instance.SendMTExit();
        Battle.GameEnd();
    }

    static void OnMTDisconnect()
    {
        if (Battle.IsCanDisconnect()) MsgBoxUI.ShowTooltip("提示", "网络已断开，请返回重新进行挑战", "返回", ShowResultOrLeave);
    }
}
