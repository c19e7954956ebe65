namespace Yunfan.Game;

/// <summary>The grade of a win over a personal boss: the fewer turns, the further the bar passes the grades' marks.</summary>
public sealed class MTRetUIScoreLvCtrl : MTRetUIBasicCtrl
{
    const float FillTime = 1;

    public ProgressBarAnimation _progress;
    /// <summary>The template of a mark, at the bar's left end.</summary>
    public Node _progressNodeTemp;
    public Image _scoreIcon;
    public Label _turnNum;

    float _turnsSaved;

    /// <summary>Grades count from 1, the best.</summary>
    static string NameOf(int grade) => PersonalBossModel.pScoreLvTextArr.ElementAtOrDefault(grade - 1) ?? "";

    protected override void OnPrepare()
    {
        var battle = MTMgr.Instance;
        int usedTurns = battle.TurnsTaken, grade = PersonalBossModel.pScoreLvTextArr.Length;
        foreach (var (level, turnLimit) in battle.pScoreLvNeedTurnDic)
        {
            AddMark(level, turnLimit);
            if (turnLimit >= usedTurns) grade = Math.Min(grade, level);
        }
        // A skipped battle repeats the player's best.
        var best = PersonalBossModel.Instance.pPersonalBossDataVo?.GetGuanKaVo(battle.pPersonalBossCampId, battle.pPersonalBossCurId);
        bool repeatsBest = battle.pIsQuickFinish && best?.score_lv > 0;
        if (repeatsBest) (grade, usedTurns) = (best.score_lv, best.turn);

        _turnNum.Text = repeatsBest ? $"历史回合数:{usedTurns}" : $"回合数:{usedTurns}";
        _scoreIcon.Sprite = SpriteManager.GetPersonalBossUI("Font_Grade" + NameOf(grade));
        _turnsSaved = ShareSaved(usedTurns);
        _progress.SetPercentage(0);
    }

    protected override void OnBegin() => _progress.SetPercentage(_turnsSaved, FillTime);

    static float ShareSaved(int turns) => MTMgr.Instance.pFixRound is > 0 and var allowed ? Math.Max(allowed - turns, 0) / (float)allowed : 0;

    void AddMark(int grade, int turnLimit)
    {
        var mark = _progressNodeTemp.Copy(_progressNodeTemp.Parent);
        mark.Find("scoreLv").Get<Label>().Text = NameOf(grade);
        mark.Find("trunNum").Get<Label>().Text = $"{turnLimit}";
        mark.Box.AnchoredPosition = new(_progress.frame.Box.Width * ShareSaved(turnLimit), 0);
        mark.Active = true;
    }
}

/// <summary>The player's damage to an alliance's boss or the world boss so far, and his rank by it.</summary>
public sealed class MTRetUIDmgSumCtrl : MTRetUIBasicCtrl
{
    public Label _textDmgSum, _textRank;

    protected override void OnPrepare()
    {
        if (pResult.pFightType == E_Fight_Type.FightWroldBossFight)
        {
            pListeners.On(EventName.EVENT_RANKLIST_UPDATE, ShowWorldBoss);
            RankListSystem.Instance.SendSortList(SORT_TYPE.Worldboss);
            ShowWorldBoss();
            return;
        }
        pListeners.On(EventName.EVENT_NWORLD_UPDATE_CAMPBOSS_HURTLIST, OnCampBossHurtListUpdate);
        EventManager.TriggerEvent(EventName.EVENT_NWORLD_REQUEST_CAMPBOSS_HURTLIST);
    }

    void ShowWorldBoss()
    {
        var boss = WorldBossModel.Instance;
        (_textDmgSum.Text, _textRank.Text) = ($"{boss.pWorldBossDataVo?.damage}", boss.Place > 0 ? $"{boss.Place}" : "---");
    }

    /// <summary>A fight that has lasted past midnight counts for the day before: the new day's list does not know the player yet.</summary>
    void OnCampBossHurtListUpdate()
    {
        var world = NWorldModel.Instance;
        if (world.CampBossHurtRank_MyRank < 1) return;
        (_textDmgSum.Text, _textRank.Text) = ($"{world.CampBossHurtRank_MyHurt}", $"{world.CampBossHurtRank_MyRank}");
    }
}

/// <summary>The change of the player's standing on the ladder. It plays when its turn has come and the server has sent the new standing.</summary>
public sealed class MTRetUIPvpRankCtrl : MTRetUIBasicCtrl
{
    public PvpRankResultPanelCtrl _rankCtrl;

    protected override void OnPrepare()
    {
        var battle = MTMgr.Instance;
        pListeners.On(EventName.EVENT_PVP_RANK_BASE_INFO_UPDATE, TryPlayPvpRankResultAnim);
        _rankCtrl.Init(battle.pBeforePvpRank, pResult.pDepth + 1);
    }

    protected override void OnBegin() => TryPlayPvpRankResultAnim();

    void TryPlayPvpRankResultAnim()
    {
        if (!pPlaying || MTSystem.Instance.pIsWaitingRankInfo || _rankCtrl.pIsPlaying) return;
        _rankCtrl.PlayAnim(PvpRankModel.Instance.pBaseDataVo.Standing, OnPanelCtrlEnd);
    }
}
