namespace Yunfan.Game;

/// <summary>What the player's finger is busy with: the board as usual, or a hero's skill that he aims.</summary>
public sealed class MTControlContext
{
    E_ControlState _state;
    bool _quickDragSkill;
    int _dragHeroSMID, _curDragTargetSMID;
    E_SkillCastTargetType _dragTargetType = E_SkillCastTargetType.none;
    CellPos _curDragTargetCellCoord;

    public E_ControlState GetState() => _state;
    public int GetDragHeroSMID() => _dragHeroSMID;
    public E_SkillCastTargetType GetDragTargetType() => _dragTargetType;
    public CellPos GetCurDragTargetCellCoord() => _curDragTargetCellCoord;
    public int GetCurDragTargetSMID() => _curDragTargetSMID;

    /// <summary>The skill was aimed by a press alone.</summary>
    public bool GetQuickDragSkill() => _quickDragSkill;
    public void SetQuickDragSkill(bool quick) => _quickDragSkill = quick;

    public void Clear()
    {
        (_state, _quickDragSkill, _dragHeroSMID) = (E_ControlState.normal, false, 0);
        SetCurDragTarget(E_SkillCastTargetType.none, default, 0);
    }

    public void StateToDragSkill(int heroSMID) => (_state, _dragHeroSMID) = (E_ControlState.dragSkilling, heroSMID);

    public void StateToNormal()
    {
        _state = E_ControlState.normal;
        SetCurDragTarget(E_SkillCastTargetType.none, default, 0);
        MTMgr.Instance.MTMatchSetCellSelect(true, null, E_CellSelectEffectType.none);
        MTMgr.Instance.pHeroMgr.SetHeroSelectOutline(0);
    }

    public void SetCurDragTarget(E_SkillCastTargetType type, CellPos cell, int targetSMID) =>
        (_dragTargetType, _curDragTargetCellCoord, _curDragTargetSMID) = (type, cell, targetSMID);

    /// <summary>All monsters count as one target.</summary>
    public bool IsTargetChange(E_SkillCastTargetType type, CellPos cell, int targetSMID) =>
        type != _dragTargetType
        || (type == E_SkillCastTargetType.stone && cell != _curDragTargetCellCoord)
        || (type == E_SkillCastTargetType.hero && targetSMID != _curDragTargetSMID);
}
