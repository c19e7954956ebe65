namespace Yunfan.Game;

// Hits, the stacked bars of a world boss, and the last strike.
public sealed partial class MTMonsterItem
{
    /// <summary>The battle whose last strike is followed by a story, and that story.</summary>
    const int StoryDungeonID = 1023, LastStrikeStoryID = 1123;

    /// <summary>The bar that was shown last; null before the first look, as a boss may come with bars lost earlier.</summary>
    int? _curBossHPIndex;

    void ShowHPBars()
    {
        var (data, battle) = (GetData(), MTMgr.Instance);
        var bars = battle.pMultiHpPartList;
        _textHPMulti.Node.Active = bars.Count > 0 && MTFightTypeConfig.Of(battle.pFightType).isMonsterMultiHP;
        if (!_textHPMulti.Node.Active)
        {
            if (_barHp) _barHp.SetBarColor("", pDefaultBarHPColor);
            ShowHP(data.pHP, data.pMaxHP, Basic.pBarMonsterHPInfo);
            return;
        }
        int index = GetCurrentBossHPMultiIndex(data.GetTotalDamageByHPMaxHP(), bars, out long hp, out long maxHP);
        // A world boss outlives the bars of all his steps.
        if (hp == 0 && data.pHP > 0) (hp, maxHP) = (data.pHP, data.pMaxHP);
        if (_curBossHPIndex is { } before && before != index) EventManager.TriggerEvent(EventName.EVENT_NWORLD_UPDATE_CAMPBOSS_HP, Box);
        _curBossHPIndex = index;
        _textHPMulti.Text = $"x{bars.Count - index}";
        if (_barHp) _barHp.SetBarColor(index + 1 < bars.Count ? GetCampBossHPColor(index + 1) : "", GetCampBossHPColor(index));
        ShowHP(hp, maxHP, Basic.pBarMonsterHPInfo);
    }

    /// <summary>Which of the bars the damage has reached, and what is left of that bar; -1 without bars.</summary>
    public static int GetCurrentBossHPMultiIndex(long totalDamage, IReadOnlyList<long> hpPart, out long curHP, out long maxHP)
    {
        (curHP, maxHP) = (0, 0);
        if (hpPart.Count == 0) return -1;
        int index = 0;
        while (index < hpPart.Count - 1 && totalDamage >= hpPart[index]) totalDamage -= hpPart[index++];
        (curHP, maxHP) = (Math.Max(hpPart[index] - totalDamage, 0), hpPart[index]);
        return index;
    }

    public override void DoDamage(DoDamageParamData param)
    {
        bool wasAlive = GetHP() >= 1;
        base.DoDamage(param);
        if (!wasAlive || !IsDead()) return;
        var battle = MTMgr.Instance;
        battle.KillMonster(param.pDamageVo.pSourceSMID, param.pDamageVo.GetFirstDamageResType());
        if (!battle.pBattleMgr.IsAllMonsterDead()) return;

        UIManager.Instance.ClosePage(nameof(MatchThreeBossShowTimeUI));
        if (battle.IsDecided) battle.pUIMiscCtrl.ClearMultiKillInfo();
        bool winsNow = battle.GetWillResultType() == E_MTResultType.victory && !battle.pAlreadyPlayResult;
        if (winsNow && !battle.pLastStrike && MTFightTypeConfig.Of(battle.pFightType).isSuccessTimeScale) ShowLastStrike();
    }

    void ShowLastStrike()
    {
        MTMgr.Instance.pLastStrike = true;
        var curves = Basic.pSuccessEffectInfo;
        EventManager.TriggerEvent(EventName.EVENT_MT_UI_SET_DST_POS, new MatchThreeUI.MatchThreeUIPosScaleInfo(
            _tsfFocusPoint.Position, curves.pPosScaleCurve, curves.pTimeScaleCurve, Basic.pBarMonsterHPInfo.pTotalTime));
        if (MTMgr.Instance.pDungeonID == StoryDungeonID) EventManager.TriggerEvent(EventName.EVENT_STORY_SHOW, LastStrikeStoryID);
    }

    // ---- Death ----

    protected override float ShowDeath()
    {
        SetSelect(false);
        _canvasGroupFront.KillTweens();
        _canvasGroupFront.FadeTo(0, FadeTime);
        BattleEffects.PlayAt(BattleEffects.MonsterDown, Node.Position);
        if (pRoleItem) return pRoleItem.PlayDead();
        OnDead();
        return 0;
    }

    void OnDead()
    {
        if (GetUUID() != 0 && pHasDied) MTMgr.Instance.pBattleMgr.RecycleMonster(this);
    }

    public override void DoReborn()
    {
        _canvasGroupFront.KillTweens();
        _canvasGroupFront.Alpha = 1;
        base.DoReborn();
        MTMgr.Instance.pBattleMgr.RefreshArea();
    }
}
