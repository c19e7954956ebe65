using System.Numerics;
using static Yunfan.Game.LCMgr;

namespace Yunfan.Game;

// What moves in every frame: the pointer to the next island, the tax's clock, and the hints for whoever does not sail.
public partial class SeaMainUI
{
    const float popEffCd = 3, AboveGoal = 110, BelowName = 190, AboveWords = 100;
    /// <summary>A goal this near to the middle of the screen needs no pointer.</summary>
    static readonly Vector2 inSight = new(450, 400);

    /// <summary>A hint that comes after a while of doing nothing, and may go when the island moves.</summary>
    sealed class Hint
    {
        float? dueTime;

        public bool IsShown { get; private set; }

        public void Hide(float? due = null) => (IsShown, dueTime) = (false, due);

        /// <summary>True in the frame in which it comes.</summary>
        public bool Tick(float now, float waitTime, bool isSentAway, bool canShow)
        {
            if (isSentAway || waitTime <= 0) Hide();
            else dueTime ??= now + waitTime;
            return !IsShown && (IsShown = canShow && now >= dueTime);
        }
    }

    readonly Hint midPop = new(), dragHand = new();
    bool indicatorShow;
    public bool pIsIndicatorShow => indicatorShow;
    float revenueLocalTime;
    int shownIdleSeconds = -1;

    public bool pIsDragHintShow => dragHand.IsShown;

    public override void OnFrame()
    {
        base.OnFrame();
        bool isStory = GuideManager.Instance.IsPanelStroyShow(), isSailing = City.pLCStage == E_LCStage.sea && !isStory;
        view.topArea.Active = view.rightArea.Active = !isStory;
        MoveIndicator(isSailing ? City.pSeaGoal : null);
        TickHints(isStory);
        if (view.btnRevenue.Node.Active) TickTax();
        if (isSailing && !willReturn && !SCMgr.Instance) City.GetUIJoy();
    }

    // ---- The pointer ----

    void MoveIndicator(Node goal)
    {
        if (!goal)
        {
            ShowIndicator(false);
            return;
        }
        var (size, margin) = (transform.Size, SeaConfig.Basic.pIndicatorInfo.pMargin);
        var place = Utils.Sea2Screen(goal.Position).AsVector2();
        var way = place - size / 2;
        // A lesson speaks of the arrow, so it also shows over an island in sight, and stays above the lesson's words.
        bool isTaught = GuideManager.Instance.IsHeadPopShow();
        if (isTaught) margin.Z = MathF.Max(margin.Z, size.Y / 2 + GuideManager.Instance.headPop.Top + AboveWords);
        var sight = isTaught ? size / 2 : inSight;
        bool isNear = MathF.Abs(way.X) < sight.X && MathF.Abs(way.Y) < sight.Y;
        ShowIndicator(!isNear || isTaught);
        // Where an island lies at the upper edge, the arrow points up from below its name.
        if (isNear && isTaught)
        {
            bool hasRoom = place.Y + AboveGoal < size.Y - margin.W;
            (place.Y, way) = hasRoom ? (place.Y + AboveGoal, -Vector2.UnitY) : (place.Y - BelowName, Vector2.UnitY);
        }
        else if (way.Y > sight.Y && City.pNearestNPCIsland) place.Y -= BelowName;
        view.tsfIndicatorBg.LocalRotation = float.RadiansToDegrees(MathF.Atan2(way.Y, way.X)) + 90;
        view.tsfIndicator.Box.AnchoredPosition = Vector2.Clamp(place, new(margin.X, margin.Z), size - new Vector2(margin.Y, margin.W));
    }

    void ShowIndicator(bool shown)
    {
        if (shown == indicatorShow) return;
        indicatorShow = shown;
        view.animatorIndicator.Play(shown ? "SeaUIIndicatorIn" : "SeaUIIndicatorOut");
        if (!shown) return;
        bool isBoss = City.pNearestNPCIsland && City.pNearestNPCIsland.pSeaIslandVo.pIsBossIsland;
        view.imgIndicator.Sprite = SpriteManager.GetSeaUINewSprite(!City.pNearestNPCIsland ? "whirl" : isBoss ? "icon_skull" : "icon_island");
    }

    // ---- Hints ----

    void ResetHints()
    {
        indicatorShow = view.titleAnimatorCtrl.Node.Active = false;
        view.animatorIndicator.Play("SeaUIIndicatorOut", 1);
        midPop.Hide();
        dragHand.Hide();
    }

    void TickHints(bool isStory)
    {
        float now = TimeHelper.Instance.GetTime();
        bool isLedElsewhere = GuideManager.Instance.IsCutOffGuiding() || GuideManager.Instance.IsPointing;
        if (isStory || UIManager.Instance.GetCurrentFocusPage() != this || isLedElsewhere || City.pLCStage != E_LCStage.sea)
        {
            // After a story they come at once.
            midPop.Hide(isStory ? now : null);
            dragHand.Hide(isStory ? now : null);
        }
        else
        {
            var row = Allowed;
            bool isTaught = GuideManager.Instance.GetNowGuideTipVo()?.pHeadPopVo != null;      // a lesson's words take its place
            if (midPop.Tick(now, row.seaDragHintMidTipWaitTime, isTaught || engineMove && row.seaDragHintMidTipCloseWhenDrag, indicatorShow))
            {
                bool isFirst = Model.pCurChapter == 1 && Model.GetCurrentFloorInChapter() == 0;
                view.textMidGuidePop.Text = WordConfig.GetText(isFirst ? "GuideFirstChapterIslandMidPop" : "GuideMidPop");
            }
            if (dragHand.Tick(now, row.seaDragHintHandWaitTime, engineMove && row.seaDragHintHandCloseWhenDrag, indicatorShow))
                view.guideDragHint.PlayDragByHintVo(City.pDragHintVo);
        }
        (view.objGuideMidPop.Active, view.guideDragHint.Node.Active) = (midPop.IsShown, dragHand.IsShown);
    }

    // ---- The tax ----

    void TickTax()
    {
        if (Model.IdleSeconds != shownIdleSeconds) OnAwardUpdate();
        if ((revenueLocalTime += Clock.Delta) < popEffCd) return;
        revenueLocalTime = 0;
        view.revenueIncome.PopTax(RevenueBox.NearTheBox());
    }

    void OnAwardUpdate()
    {
        shownIdleSeconds = Model.IdleSeconds;
        view.revenueTimerText.Text = TimeHelper.FormatTimeDurationBySecond(shownIdleSeconds);
        view.revenueTimerBar.SetPercentage(Model.IdlePart);
        view.revenueIncome.ShowFilling(Model.IdlePart);
        view.revenueRedPoint.Active = Model.SeaChapterCanRevenue();
        view.revenueRedPointFull.Active = view.revenueRedPoint.Active && Model.SeaChapterRevenueFull();
        view.revenueBtnQuickFightRedPoint.Active = Model.NextQuickTax is { } next && string.IsNullOrEmpty(next.price);
    }
}
