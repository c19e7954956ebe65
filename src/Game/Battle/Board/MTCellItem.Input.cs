using System.Numerics;

namespace Yunfan.Game;

// What a drag and a click do. Auto battle makes its moves the same way.
public sealed partial class MTCellItem
{
    const float _clickItemCd = .5f, HeldScale = 1.14f;

    /// <summary>The part of the finger's way that the gem follows before the swap begins.</summary>
    const float LeanRatio = .5f;

    float _lastClickItemTime = float.MinValue;

    static bool IsHandsFree => Mgr.pControlContext.GetState() == E_ControlState.normal;

    /// <summary>Whether a touch could move the gem now.</summary>
    bool IsWithinReach => _dstGrid && IsHandsFree && !Mgr.pReplayMode && Mgr.IsFree();

    void ListenToPlayer(bool canDrag)
    {
        var dragCtrl = Get<MTCellDragCtrl>();
        dragCtrl.Enabled = canDrag;
        dragCtrl.Init();
        (dragCtrl.onHighlight, dragCtrl.onPull, dragCtrl.onDragEnd, dragCtrl.onClick) = (OnHighlight, OnPull, OnDragEnd, OnClick);
    }

    void OnHighlight(bool isHeld)
    {
        bool lifts = isHeld && IsWithinReach;
        if (lifts) Node.SetLast();
        Lift(lifts ? HeldScale : 1);
    }

    void OnPull(Vector2 offset) => Lean(IsWithinReach ? offset * LeanRatio : default);

    void OnDragEnd(E_DragDirection dir)
    {
        if (IsHandsFree) DoDragEnd(dir, false);
    }

    void OnClick()
    {
        if (IsHandsFree) DoClickItem(false);
    }

    /// <summary>A swap in a direction, or the use of a special gem.</summary>
    public void DoDrag(E_DragDirection dir, bool bExcludeClientAutoMove)
    {
        if (MTHelper.IsSwap(dir)) DoDragEnd(dir, bExcludeClientAutoMove);
        else if (dir == E_DragDirection.SpecClick) DoClickItem(bExcludeClientAutoMove);
    }

    bool MayMove(E_DragDirection dir, bool isAuto) =>
        _dstGrid && !Mgr.pReplayMode && Mgr.IsFree(true, isAuto) && (isAuto || MTGuideMgr.Instance.CheckMTDragValidGuide(_dstGrid.GetPos(), dir));

    /// <summary>The swap shows at once. One that clears something goes to the server; any other springs back.</summary>
    public void DoDragEnd(E_DragDirection dir, bool bExcludeClientAutoMove)
    {
        if (!MayMove(dir, bExcludeClientAutoMove)) return;
        var pos = _dstGrid.GetPos();
        if (!board.pGridMgr.GetNeighbourCellItem(pos, dir)) return;
        bool clears = board.IsMTDragCheck(pos, dir);
        board.PlayDrag(pos, dir, back: !clears);
        if (clears) MTSystem.Instance.SendMoveStone(pos, dir, bJustSend: false);
    }

    /// <summary>Sets a special gem off. An ordinary one only shakes its head.</summary>
    public void DoClickItem(bool bExcludeClientAutoMove)
    {
        if (Mgr.pReplayMode || TryGMEdit() || !MayMove(E_DragDirection.SpecClick, bExcludeClientAutoMove)) return;
        float now = TimeHelper.Instance.GetTime();
        if (now - _lastClickItemTime < _clickItemCd) return;
        var pos = _dstGrid.GetPos();
        if (!board.IsMTDragCheck(pos, E_DragDirection.SpecClick))
        {
            Shake();
            return;
        }
        _lastClickItemTime = now;
        MTSystem.Instance.SendMoveStone(pos, E_DragDirection.SpecClick, bJustSend: true);
        Mgr.PushOprInfo(pos, E_DragDirection.SpecClick);
    }

    /// <summary>While a tester holds a gem in his panel, a click puts that one here; on its like, it adds the next enchantment.</summary>
    bool TryGMEdit()
    {
        if (Mgr.pGMStone is not { } held || !_dstGrid) return false;
        Mgr.bUsedGM = true;
        var edited = held with { pElementEffect = _data.pElementEffect };
        if (edited == _data)
        {
            edited.AddElementEffect(BitOperations.PopCount((ulong)edited.pElementEffect) + 1);
            TestRefreshData(edited);
        }
        else board.GMSetStone(_dstGrid.GetPos(), edited, playSwitchAnim: true);
        return true;
    }
}
