namespace Yunfan.Game;

/// <summary>The buttons below a result. For players high in the tower a countdown presses one of them.</summary>
public sealed class MTRetUIControlCtrl : MTRetUIBasicCtrl
{
    /// <summary>The value of a fight type's "next" column that means the tower's next floor.</summary>
    const int NextTowerLayer = 1;
    const int CountDownFromLayer = 20, CountDownSeconds = 5;
    const float NarrowButtonWidth = 203;

    public ButtonScaler _btnConfirm, _btnReplay, _btnNext;
    public Label _textCountDownTime;

    static long PassedLayers => CityClimbTowerModel.Instance.layerId - 1;

    static bool IsInFront => UIManager.Instance.GetCurrentFocusPage() is MatchThreeResultUI;

    bool IsTower => FightType.isShowNextButton == NextTowerLayer;
    bool HasNextFight => pResult.pRetType == E_MTResultType.victory && FightType.isShowNextButton > 0
        && !(IsTower && PassedLayers == CityClimbTowerConfig.Instance.GetMaxLayer());

    protected override void OnPrepare()
    {
        (_btnConfirm.onClick, _btnNext.onClick) = (OnConfirmClick, OnNextClick);
        _btnReplay.onClick = () => MTSystem.Instance.SendRequestHistoryBattle(pResult.pFightRecordID);
        _btnReplay.Node.Active = FightType.isShowReplayButton && pResult.pFightRecordID > 0;
        _btnNext.Node.Active = HasNextFight && pResult.pFightRecordID > 0;
        if (_btnNext.Node.Active) _btnReplay.Box.Width = _btnConfirm.Box.Width = _btnNext.Box.Width = NarrowButtonWidth;

        bool countsDown = PassedLayers >= CountDownFromLayer;
        _textCountDownTime.Node.Active = countsDown && FightType.isShowCountDownTimer;
        if (countsDown) UpdateCD(CountDownSeconds);
    }

    protected override void OnBegin() => GuideManager.Instance.TryNextGuide();

    /// <summary>It stands still while the player reads about a reward.</summary>
    void UpdateCD(int seconds)
    {
        _textCountDownTime.Text = $"{seconds}秒后关闭";
        if (seconds > 0) Tween.Call(1, () => UpdateCD(IsInFront ? seconds - 1 : seconds), unscaled: true).SetOwner(Node);
        else if (IsTower && HasNextFight) OnNextClick();
        else OnConfirmClick();
    }

    static void OnConfirmClick()
    {
        if (GameStageManager.CheckStage(EGameState.MatchThree)) MatchThreeResultUI.FinalCloseMT();
        else UIManager.Instance.ClosePage(nameof(MatchThreeResultUI));
    }

    void OnNextClick()
    {
        Node.KillTweens();
        if (IsTower) CityClimbTowerSystem.Instance.SendFightCtrl();
    }
}
