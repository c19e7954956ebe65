using System.Numerics;

namespace Yunfan.Game;

/// <summary>
/// What lies over a battle: banners, hints, speech bubbles, the waiting mark and the testers' views. Each widget is taken when it is first
/// needed and put away when the battle ends, at which it resets itself. Between battles all calls do nothing.
/// </summary>
public sealed class MTUIMiscCtrl
{
    readonly Dictionary<Type, Component> _widgets = [];
    bool _bEnable;

    static MTBasicConfigVo.ResInfo Res => MTConfig.Instance.pBasicConfig.pResInfo;
    static MTBasicConfigVo.UISortingOrderInfo Orders => MTConfig.Instance.pBasicConfig.pSortingOrderInfo;

    MTGuideUICtrl Guide => Take<MTGuideUICtrl>(Res.pUIWidgetGuideCtrl, Orders.pUIHintPanel);
    MTGuidePopMsgUICtrl Bubbles => Take<MTGuidePopMsgUICtrl>(Res.pUIWidgetPopMsgUICtrl, Orders.pUIHintPanel);
    MTGuideDragHint DragHint => Take<MTGuideDragHint>(Res.pUIWidgetHintDrag, Orders.pUIHintSmallHand);
    CommonWaitingCtrl Waiting => Take<CommonWaitingCtrl>(Res.pUIWidgetWaittingCtrl, Orders.pUICommonWaitting);
    MTBattleInfoUICtrl Banners => Take<MTBattleInfoUICtrl>(Res.pUIWidgetBattleInfo, Orders.pUIBattleInfo);
    MTMultiKillInfoUICtrl MultiKill => Take<MTMultiKillInfoUICtrl>(Res.pUIWidgetMultiKillInfo, Orders.pMultiKillRoleBack);

    public void GameCreate() => _bEnable = true;

    public void GameEnd()
    {
        CommonWaittingTurnOff();
        _bEnable = false;
        foreach (var widget in _widgets.Values)
            if (widget) UIAssetMgr.Instance.SaveObj(widget.Node);
        _widgets.Clear();
    }

    /// <summary>Null between battles.</summary>
    T Take<T>(int resID, int order) where T : Component, new()
    {
        if (!_bEnable) return null;
        if (Taken<T>() is { } taken) return taken;
        var widget = UIAssetMgr.Instance.GetObj<T>(resID);
        widget.Node.SortAt(MTMgr.Instance.pBasicSortingOrder + order);
        _widgets[typeof(T)] = widget;
        return widget;
    }

    /// <summary>Null unless this battle has used the widget: asking and hiding need not make one.</summary>
    T Taken<T>() where T : Component => _widgets.TryGetValue(typeof(T), out var widget) && widget ? (T)widget : null;

    // ---- Banners ----

    public void SetRoundInfo(string text)
    {
        Taken<MTMultiKillInfoUICtrl>()?.MakeWay();
        Banners?.SetRoundInfo(text);
    }

    public void SetComboInfo(int combo, int spBonusCombo, int boardRow) => Banners?.SetComboInfo(combo, spBonusCombo, boardRow);
    public void SetNewTurnInfo(bool show) => Banners?.SetNewTurnInfo(show);
    public void ShowCast(MTBasicFightItem caster, MTSkillConfigVo skill) => Banners?.ShowCast(caster, skill);

    public void AppendMultiKillInfo(int monsterID, int killCount) => MultiKill?.AppendMultiKillInfo(monsterID, killCount);
    public void ClearMultiKillInfo() => Taken<MTMultiKillInfoUICtrl>()?.Clear();
    public bool IsMultiKillInfoRunning() => Taken<MTMultiKillInfoUICtrl>()?.IsRunning() == true;

    // ---- Hints ----

    /// <summary>The hand that shows a move; no direction hides it.</summary>
    public void SetHintDrag(CellPos cell, E_DragDirection direction)
    {
        if (direction == E_DragDirection.None || MTMgr.Instance.GetGrid(cell)) DragHint?.SetData(cell, direction);
    }

    public bool GetHintDrag(out CellPos cell, out E_DragDirection direction)
    {
        (cell, direction) = (default, E_DragDirection.None);
        return Taken<MTGuideDragHint>() is { } hand && hand.GetHintDrag(out cell, out direction);
    }

    /// <param name="rect">Place and size of the text's panel.</param>
    public void SetHintText(bool show, Vector4 rect, string text) => Guide?.SetHintText(show, rect, text);
    public void SetHintArrow(bool show, GuideHandJob.E_HandMode mode, Vector3 worldPos) => Guide?.SetHintArrow(show, mode, worldPos);

    // ---- What units say ----

    /// <summary>Answers the bubble's id; 0 when none shows.</summary>
    public long PlayPopMsg(int smID, bool right, Vector3 worldPos, string text, float durTime) =>
        Bubbles?.PlayPopMsg(new(smID, right, worldPos, text, durTime)) ?? 0;

    public void ClosePopMsg(int smID, long uuid) => Taken<MTGuidePopMsgUICtrl>()?.ClosePopMsg(smID, uuid);
    public void HideAllPopMsg() => Bubbles?.HideAllPopMsg();
    public void ShowAllPopMsg() => Taken<MTGuidePopMsgUICtrl>()?.ShowAllPopMsg();

    // ---- Waiting for the server ----

    public bool CommonWaittingIsShowing() => Taken<CommonWaitingCtrl>()?.IsShowing() == true;
    public void CommonWaittingPlayWaittingIn() => Waiting?.PlayWaitingIn();
    public void CommonWaittingPlayWaittingOut() => Taken<CommonWaitingCtrl>()?.PlayWaitingOut();
    public void CommonWaittingSetText(string text) => Waiting?.SetText(text);
    public void CommonWaittingTurnOff() => Taken<CommonWaitingCtrl>()?.TurnOff();

    // ---- For testers ----

    public void SetDebugGridInfoEnable(bool show) => Take<MTGridDebugCtrl>(Res.pPlateGridDebug, Orders.pDebugGridInfo)?.SetEnable(show);

    public void ShowDebugMonsterFormation(bool show) =>
        Take<MTMonsterDebugCtrl>(Res.pMonsterDebug, Orders.pDebugMonsterInfo)?.ShowMonsterFormation(show);
}
