using System.Numerics;

namespace Yunfan.Game;

// The card as a button: a tap casts, a drag aims, a long press explains.
public sealed partial class MTHeroItem
{
    const float _castSkillCD = .1f;

    float _lastCastSkillItemTime = float.NegativeInfinity;
    bool _heroItemCanBeginDrag;

    /// <summary>Null when the hero's skill has no config; the card then casts by a tap.</summary>
    public MTSkillConfigVo GetMainSkillConfigVo() => MTSkillConfig.Instance.GetSkillConfigVoByID(GetSkillID());

    public E_SkillCastType GetMainSkillCastType() => GetMainSkillConfigVo()?.GetCastType() ?? E_SkillCastType.click;

    void BindInput()
    {
        _btn.onClick = OnBtnClick;
        _btn.onLongPress = OnBtnLongPress;
        _btn.onDown = OnBtnDown;
        _btn.onPointerBeginDragEvent = OnBtnBeginDrag;
        _btn.onPointerDragEvent = OnBtnDrag;
        _btn.onPointerEndDragEvent = OnBtnEndDrag;
        _btn.onPointerUpEvent = OnBtnEndDrag;
        _btn.onUp = OnBtnUp;
    }

    void OnBtnClick()
    {
        if (GetUUID() != 0 && GetMainSkillCastType() == E_SkillCastType.click) CastSkill(MTSkillCastContext.ByTap);
    }

    void OnBtnLongPress()
    {
        if (MTGuideMgr.Instance.pActiveGuide != null) return;
        _heroItemCanBeginDrag = false;
        _mtUI.DragSkillHideSkill();
        if (MTMgr.IsCovered) return;
        var skills = PersonModel.Instance.GetSkillClientVoListByIdAndLevel(GetPersonOrMonsterID(), GetLevel(), false);
        UIManager.Instance.OpenPage(nameof(MatchThreePersonBuffSkillUI), GetUUID(), skills);
    }

    void OnBtnDown()
    {
        if (MTMgr.Instance.pControlContext.GetState() == E_ControlState.normal && CanAim()) _mtUI.HeroItemQuickDragSkill(this);
    }

    void OnBtnBeginDrag(PointerEvent e)
    {
        if (_heroItemCanBeginDrag && CanAim()) _mtUI.OnHeroItemBeginDrag(this, Under(e));
    }

    void OnBtnDrag(PointerEvent e)
    {
        if (MTMgr.Instance.IsFree()) _mtUI.OnHeroItemDrag(this, Under(e));
    }

    /// <summary>The end of a drag brings the finger's last movement.</summary>
    void OnBtnEndDrag(PointerEvent e)
    {
        if (e is { Dragging: true }) OnBtnDrag(e);
        _mtUI.OnHeroItemEndDrag(this);
    }

    void OnBtnUp()
    {
        _heroItemCanBeginDrag = true;
        MTMgr.Instance.pControlContext.SetQuickDragSkill(false);
    }

    Vector3 Under(PointerEvent e) => new(e.In(Node), 0);

    bool CanAim()
    {
        var battle = MTMgr.Instance;
        if (GetMainSkillCastType() != E_SkillCastType.drag || battle.pReplayMode || !battle.IsFree(bTipsReason: true)) return false;
        return battle.pWTFMode || battle.IsCanCastSkill(true, GetData());
    }

    /// <summary>Asks the server for the cast. False when the hero may not cast now; the battle then says why.</summary>
    public bool CastSkill(MTSkillCastContext castCtx)
    {
        var battle = MTMgr.Instance;
        float now = TimeHelper.Instance.GetTime();
        if (now - _lastCastSkillItemTime <= _castSkillCD || battle.pReplayMode) return false;
        if (battle.pWTFMode)
        {
            WillFullRage();
            GMTools.SendGMString("battle owner_full_power");
        }
        bool canCast = battle.IsCanCastSkill(true, GetData(), castCtx.pExcludeClientAutoMove);
        if (BattleLog.IsOn(E_SystemID.MatchThree_Skill)) TraceCast(canCast);
        if (!canCast) return false;

        _lastCastSkillItemTime = now;
        CellPos? cell = castCtx.pTargetType == E_SkillCastTargetType.stone ? castCtx.pTargetStonePos : null;
        MTSystem.Instance.SendFightOpr(GetSMID(), TargetsOf(castCtx), cell);
        return true;
    }

    static List<int> TargetsOf(MTSkillCastContext castCtx) => castCtx.pTargetType switch
    {
        E_SkillCastTargetType.hero => [castCtx.pTargetSMID],
        E_SkillCastTargetType.none when MTMgr.Instance.GetSelectMonster() is { Alive: true } monster && !monster.IsWillDead() => [monster.GetSMID()],
        _ => [],
    };

    void TraceCast(bool canCast)
    {
        string state = $"smID:{GetSMID()} serverState:{GetData().GetServerRageState()}";
        BattleLog.Info(canCast ? $"技能Verbose: 释放技能 {state}" : $"技能Verbose: 不能放技能 {state}, rage: {GetData().pRage}");
    }
}
