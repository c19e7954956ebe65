using System.Numerics;

namespace Yunfan.Game;

/// <summary>A monster in the battle area, with its bar and the turns until it strikes. A tap makes it the target of the heroes' skills.</summary>
public sealed partial class MTMonsterItem() : MTBasicFightItem(E_EntityType.enemy, new MTMonsterVo())
{
    public enum E_AnimState { none, changeColor }

    const string IdleClip = "MTMonsterItemIdle", ChangeColorClip = "MTMonsterItem_zh";
    const float LungeLength = 56, LungeWindUp = .12f, LungeTime = .1f, LungeBackTime = .25f, FadeTime = .2f, FallTime = .3f;
    const float OrdinarySize = 150, OrdinaryBar = 112, NumberGrowth = .7f;
    /// <summary>At both ends of the bar together: its frame, and the room that the signs take between it and the numbers.</summary>
    const float BarFrame = 4, SignRoom = 24;

    /// <summary>Carries the figure towards its target when it strikes.</summary>
    public Node _tsfLunge;
    public Node _tsfFeetHaloPoint, _tsfHittedFlyDisappearPoint, _tsfFocusPoint, _tsfLeftMsgPopPoint, _tsfRightMsgPopPoint;
    public Node _objSelectCursor, _objRageBars, _objAtkIndicator, _objAtkWarning, _tsfHintHPRage;
    public Label _textHPMulti, _textAtkRemainTurn;
    public CanvasGroup _canvasGroupFront;
    public Animator _animatorCtrl, _willAtkAnimator;
    public AnimationDelegate _animationDelegate;

    readonly MTStatsVo _willChangeColorFighterInfo = new();
    MTAssetResourceCtrl _assetResourceCtrl;
    ZOEffectInfo _effectInfoFeetHalo, _effectInfoWillAtk;
    E_AnimState _animState;
    Tween _lunge;

    public Node pTsfFeetHaloPoint => _tsfFeetHaloPoint;
    public Node pTsfHittedFlyDisappearPoint => _tsfHittedFlyDisappearPoint;

    public MTMonsterVo GetData() => (MTMonsterVo)GetEntityVo();
    public override MTMonsterStandPosConfigVo GetStandPos() => GetData().GetStandPos();
    public string GetRoundInfo() => GetData().GetConfig().GetRoundInfo();
    public int GetRoundInfoPriority() => GetData().GetConfig().GetRoundInfoPriority();
    public int GetAttackRemainTurn() => GetData().pCurAct;
    public E_AnimState GetAnimState() => _animState;

    // What guides point at.
    public Node GetAtkIndicator() => _objAtkIndicator;
    public Node GetHintHPRage() => _tsfHintHPRage;
    public Node GetHintFeetHalo() => _tsfFeetHaloPoint;

    MTMonsterTypeConfigVo TypeConfig => GetData().GetConfig().pMonsterTypeConfigVo;

    protected override void OnCreated()
    {
        base.OnCreated();
        _btn.onClick = OnSelectClick;
        _btn.onLongPress = OnSelectLongPress;
        _animationDelegate.animationDelegateEnum = OnMainAnimationEnd;
    }

    internal void Init(MTAssetResourceCtrl assetResourceCtrl) => _assetResourceCtrl = assetResourceCtrl;

    public void SetData(MTStatsVo statsVo, MTMonsterConfigVo config, MTMonsterStandPosConfigVo standPos)
    {
        var (data, fightType) = (GetData(), MTFightTypeConfig.Of(MTMgr.Instance.pFightType));
        data.SetMonsterData(config, standPos);
        SetUnit(config.pMonsterName, config.pRoleResID, statsVo);
        data.SetHasAct(!config.pBanAtkRemainTurnNumber && !fightType.isHasEnemyTurn);
        (_animState, _curBossHPIndex, _canvasGroupFront.Alpha) = (E_AnimState.none, null, 1);
        if (pRoleItem) pRoleItem.onDead = OnDead;
        _tsfRolePoint.LocalScale = config.pRoleBattleScale * new Vector3(standPos.pFlip ? -1 : 1, 1, 1);
        FitTo(config.pRoleBattleScale.Y);
        _objRageBars.Active = TypeConfig.pEnableRageBar;
        _objAtkIndicator.Active = data.IsHasAct() && fightType.isShowMonsterAtkRemainTurn;

        var rowOrders = Orders.pMonsterCardRoleList;
        int row = standPos.pCentPos.x;
        SetMainSortingOrder(MTMgr.Instance.pBasicSortingOrder + (row >= 0 && row < rowOrders.Count ? rowOrders[row] : rowOrders[^1]));
        SetSelect(false);
        UpdateUI();
        _animatorCtrl.Play(IdleClip);
    }

    /// <summary>A large monster is touched and shows its numbers higher up. Its bar grows with it, the numbers less.</summary>
    void FitTo(float figureScale)
    {
        _btn.Box.Size = new(OrdinarySize * figureScale);
        float numberScale = MathF.Pow(figureScale, NumberGrowth);
        _tsfHintHPRage.LocalScale = new(numberScale);
        SetBarLength(OrdinaryBar * figureScale / numberScale);
    }

    /// <summary>A shield makes the numbers longer; they must not cover the signs at the ends.</summary>
    protected override void MakeRoomForHP()
    {
        float needed = _textHP.PreferredWidth + SignRoom;
        if (needed > _tsfHintHPRage.Box.Width) SetBarLength(needed);
    }

    void SetBarLength(float length)
    {
        _tsfHintHPRage.Box.Width = length;
        foreach (var bar in _tsfHintHPRage.GetAllInChildren<ProgressBar>(inactive: true))
        {
            bar.SetMaxWidth(length - BarFrame);
            bar.SetPercentage(bar.pValue);
        }
    }

    public override void SetMainSortingOrder(int sortingOrder)
    {
        Node.SortAt(sortingOrder + Orders.pMonsterCardInternalBasic);
        _tsfFront.SortAt(sortingOrder + Orders.pMonsterCardInternalBuff);
        _objFullRage.SortAt(sortingOrder + Orders.pMonsterCardInternalFullRage);
        if (pRoleItem) pRoleItem.SetData(sortingOrder + Orders.pMonsterCardInternalRole);
    }

    /// <summary>Its halo and its warning are effects of their own, which must come and go with the card.</summary>
    protected override void OnActivated()
    {
        if (GetData().GetConfig() != null && pRoleItem) ShowGroundEffects();
    }

    protected override void OnDeactivated() => StopGroundEffects();

    protected override void Clear()
    {
        base.Clear();
        StopGroundEffects();
        _lunge?.Kill();
        _canvasGroupFront.KillTweens();
        _tsfLunge.LocalPosition = Vector3.Zero;
    }

    protected override void SaveToPool() => _assetResourceCtrl.SaveMonsterItemToPool(this);
    protected override MTBasicFightItem CopySelf() => MTMgr.Instance.pBattleMgr.CopyMonster(this);

    // ---- Looks ----

    bool IsAboutToAttack => _objAtkIndicator.Active && !pHasDied && GetAttackRemainTurn() < 2;

    public override void UpdateUI()
    {
        base.UpdateUI();
        ShowHPBars();
        ShowRage(Basic.pBarMonsterRageInfo);
        _textAtkRemainTurn.Text = $"{GetAttackRemainTurn()}";
        _objAtkWarning.Active = IsAboutToAttack;
        _willAtkAnimator.Enter(IsAboutToAttack ? "mtWillAtkOn" : "mtWillAtkOff");
        ShowGroundEffects();
    }

    void ShowGroundEffects()
    {
        if (pHasDied || !Node.ActiveInScene)
        {
            StopGroundEffects();
            return;
        }
        int order = GetBasicSortingOrder();
        BattleEffects.Keep(ref _effectInfoFeetHalo, TypeConfig.GetFeetHaloResID(GetElementID()), _tsfFeetHaloPoint,
            order + Orders.pMonsterCardInternalFeetHalo, TypeConfig.pFeetHaloScale);
        int warningResID = MTConfig.Instance.GetElementConfig(GetElementID(), true)?.GetMonsterWillAtkEffectResID() ?? 0;
        if (IsAboutToAttack) BattleEffects.Keep(ref _effectInfoWillAtk, warningResID, _objAtkIndicator, order + Orders.pMonsterCardInternalWillAtk);
        else BattleEffects.Stop(ref _effectInfoWillAtk);
    }

    void StopGroundEffects()
    {
        BattleEffects.Stop(ref _effectInfoFeetHalo);
        BattleEffects.Stop(ref _effectInfoWillAtk);
    }

    /// <summary>The halo does not lie below the battle page, so it is told of the page's zoom.</summary>
    public void SetUIScaleEffectScale(Vector3 scale) => _tsfFeetHaloPoint.LocalScale = scale;

    /// <summary>Where its speech bubble starts. True when the bubble opens to the right, which is towards the middle of the screen.</summary>
    public bool GetExpectMsgPopPoint(out Vector3 worldPos)
    {
        // A mirrored figure has its points swapped.
        var (left, right) = (_tsfLeftMsgPopPoint.Position, _tsfRightMsgPopPoint.Position);
        if (left.X > right.X) (left, right) = (right, left);
        bool toTheRight = left.X + right.X < 0;
        worldPos = toTheRight ? right : left;
        return toTheRight;
    }

    // ---- The player's finger ----

    public void SetSelect(bool bSelect) => _objSelectCursor.Active = bSelect;

    void OnSelectClick()
    {
        var battle = MTMgr.Instance;
        if (battle.pReplayMode) return;
        battle.SelectMonster(battle.GetSelectMonster() == this ? 0 : GetUUID());
        if (battle.pWTFMode) MTSystem.Instance.RepeatLastAttack(this);
        EventManager.TriggerEvent(EventName.EVENT_MT_GUIDE_MIDDLE_TEXT_CLICK_CLOSE, false);
    }

    void OnSelectLongPress()
    {
        if (!IsDead() && !MTMgr.IsCovered) UIManager.Instance.OpenPage(nameof(MatchThreeBuffSkillUI), GetUUID());
    }

    // ---- Animation ----

    public override E_RoleAnimID GetCurAnim() => pRoleItem ? pRoleItem.pPlayingRoleAnimID : E_RoleAnimID.idle;

    public override void DoAnim(E_RoleAnimID animID)
    {
        if (!pRoleItem) return;
        switch (animID)
        {
            case E_RoleAnimID.hit: pRoleItem.PlayHitted(); break;
            case E_RoleAnimID.dead: pRoleItem.PlayDead(); break;
            case E_RoleAnimID.showTime: Land(); break;
            case E_RoleAnimID.attack: Strike(); break;
        }
    }

    /// <summary>It drops from the sky, and its bars come when it has landed.</summary>
    void Land()
    {
        pRoleItem.PlayShowTime();
        _canvasGroupFront.KillTweens();
        _canvasGroupFront.Alpha = 0;
        Tween.Sequence().Wait(FallTime).Append(_canvasGroupFront.FadeTo(1, FadeTime)).SetOwner(_canvasGroupFront);
    }

    void Strike()
    {
        pRoleItem.PlayAttack();
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(_tsfNormalAttackPoint.WorldRotation));
        var reach = new Vector3(cos, sin, 0) * LungeLength;
        _lunge?.Kill();
        _lunge = Tween.Sequence().Append(_tsfLunge.MoveTo(-reach / 4, LungeWindUp)).Append(_tsfLunge.MoveTo(reach, LungeTime, Ease.InQuad))
            .Append(_tsfLunge.MoveTo(Vector3.Zero, LungeBackTime));
    }

    /// <summary>The monster takes another element where it stands; its new stats show in the middle of the clip.</summary>
    public void DoChangeColor(MTStatsVo statsVo)
    {
        _willChangeColorFighterInfo.CopyFrom(statsVo, true);
        _animState = E_AnimState.changeColor;
        _animatorCtrl.Play(ChangeColorClip);
    }

    void OnMainAnimationEnd(AnimationDelegate.AnimationType type)
    {
        if (_animState != E_AnimState.changeColor) return;
        if (type == AnimationDelegate.AnimationType.PageIn)
        {
            GetData().SetStats(_willChangeColorFighterInfo, true);
            if (pRoleItem) pRoleItem.Flash();
            UpdateUI();
        }
        else if (type == AnimationDelegate.AnimationType.PageOut)
        {
            _animState = E_AnimState.none;
            _animatorCtrl.Play(IdleClip);
        }
    }
}
