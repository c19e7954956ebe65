using System.Numerics;

namespace Yunfan.Game;

// Aiming a hero's skill at gems or at another hero. A press aims at a default target, a drag moves the aim, and the release casts.
public partial class MatchThreeUI
{
    static readonly CellPos BoardMiddle = new(2, 3);

    readonly HashSet<CellPos> _aimedCells = [];

    /// <summary>The cast has been sent. The aim stays on screen until the server's answer plays, and takes no more input.</summary>
    bool _isAimReleased;

    static MTControlContext Control => Battle.pControlContext;

    bool IsAiming(MTHeroItem hero) =>
        Control.GetState() == E_ControlState.dragSkilling && Control.GetDragHeroSMID() == hero.GetSMID() && !_isAimReleased;

    public void HeroItemQuickDragSkill(MTHeroItem hero)
    {
        var skill = hero.GetMainSkillConfigVo();
        if (skill.IsCastTargetTypeValid(E_SkillCastTargetType.stone))
            AimByPress(hero, E_SkillCastTargetType.stone, BoardMiddle, 0, Battle.MTMatchGetWorldPosByCellCoord(true, BoardMiddle));
        else if (skill.IsCastTargetTypeValid(E_SkillCastTargetType.hero) && Battle.pHeroMgr.GetSuggestSMIDTargetByHero(hero) is > 0 and var smID)
            AimByPress(hero, E_SkillCastTargetType.hero, default, smID, Battle.GetEntityInitPosBySMID(smID));
    }

    void AimByPress(MTHeroItem hero, E_SkillCastTargetType type, CellPos cell, int smID, Vector3 point)
    {
        DragSkillShowSkill(hero);
        Control.SetQuickDragSkill(true);
        SetTarget(hero, type, cell, smID);
        DrawAim(hero, point);
    }

    public void OnHeroItemBeginDrag(MTHeroItem hero, Vector3 finger)
    {
        bool continuesPress = Control.GetQuickDragSkill() && IsAiming(hero);
        if (!continuesPress && Control.GetState() != E_ControlState.normal) return;
        if (!continuesPress) DragSkillShowSkill(hero);
        Control.SetQuickDragSkill(false);
        OnHeroItemDrag(hero, finger);
    }

    public void OnHeroItemDrag(MTHeroItem hero, Vector3 finger)
    {
        if (!IsAiming(hero)) return;
        var skill = hero.GetMainSkillConfigVo();
        // The aim lies half a cell up and to the left, where the finger does not hide it.
        var point = finger + new Vector3(Battle.MTMatchGetGridSize(true) * new Vector2(-.5f, .5f), 0) - skill.GetCastCenterOffset();
        var cell = skill.IsCastTargetTypeValid(E_SkillCastTargetType.stone) ? Battle.MTMatchGetCellCoordByWorldPos(true, point) : CellPos.None;
        int smID = skill.IsCastTargetTypeValid(E_SkillCastTargetType.hero) ? Battle.pHeroMgr.GetSMIDByUIWorldPos(hero, point) : 0;

        if (cell != CellPos.None) SetTarget(hero, E_SkillCastTargetType.stone, cell, 0);
        else SetTarget(hero, smID > 0 ? E_SkillCastTargetType.hero : E_SkillCastTargetType.none, default, smID);
        DrawAim(hero, point);
    }

    public void OnHeroItemEndDrag(MTHeroItem hero)
    {
        if (!IsAiming(hero)) return;
        var cast = new MTSkillCastContext(
            false, hero.GetSkillID(), Control.GetDragTargetType(), Control.GetCurDragTargetSMID(), Control.GetCurDragTargetCellCoord());
        _isAimReleased = cast.pTargetType != E_SkillCastTargetType.none && hero.CastSkill(cast);
        if (!_isAimReleased) DragSkillHideSkill();
    }

    public void DragSkillShowSkill(MTHeroItem hero)
    {
        var skill = hero.GetMainSkillConfigVo();
        _isAimReleased = false;
        Control.StateToDragSkill(hero.GetSMID());
        Control.SetCurDragTarget(E_SkillCastTargetType.none, default, 0);
        view.dragSkillCtrl.SetEnable(true);
        view.dragSkillCtrl.SetSkillResource(skill.GetCastResID(true), skill.GetCastCenterOffset());
    }

    public void DragSkillHideSkill()
    {
        Control.StateToNormal();
        HideAim();
    }

    void HideAim()
    {
        view.dragSkillCtrl.SetEnable(false);
        view.stoneSkillAreaCtrl.Node.Active = false;
    }

    void SetTarget(MTHeroItem hero, E_SkillCastTargetType type, CellPos cell, int smID)
    {
        if (!Control.IsTargetChange(type, cell, smID)) return;
        var skill = hero.GetMainSkillConfigVo();
        Control.SetCurDragTarget(type, cell, smID);
        _aimedCells.Clear();
        view.stoneSkillAreaCtrl.Node.Active = type == E_SkillCastTargetType.stone;
        if (type == E_SkillCastTargetType.stone) view.stoneSkillAreaCtrl.SetDataAndSetOutline(cell, skill.GetCastStoneRangeType(true), _aimedCells);
        Battle.pHeroMgr.SetHeroSelectOutline(smID);
        Battle.MTMatchSetCellSelect(true, _aimedCells, skill.GetCellSelectEffectType());
        if (type != E_SkillCastTargetType.none) BattleSounds.Play(BattleSounds.Aim);
    }

    void DrawAim(MTHeroItem hero, Vector3 point)
    {
        var aim = view.dragSkillCtrl;
        aim.SetFingerWorldPos(point);
        aim.SetLineColor(Control.GetDragTargetType() != E_SkillCastTargetType.none);
        if (Basic.pDragSkillInfo.pDeadArea && hero.Box.Contains(hero.Node.ToLocal(point.AsVector2()))) aim.SetLineHide();
        else aim.SetLineShow(hero.Node.Position, point);
    }
}
