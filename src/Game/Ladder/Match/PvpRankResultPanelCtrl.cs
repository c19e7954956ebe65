using System.Numerics;

namespace Yunfan.Game;

/// <summary>The ladder's share of the result page: medal, stars and points move from the standing before the match to the one after it.</summary>
public sealed class PvpRankResultPanelCtrl : Component
{
    const float FadeInTime = .2f, StarInterval = .2f, StarGrowTime = .3f;

    public CanvasGroup _canvasGroup;
    public Image _imgRankMedal;
    public MiscStarsAnim _miscStar;
    public ProgressBar _progressExp;
    public Node _objWaiting, _objKingStar, _effectRankMedal, _effectKingStar;
    public Label _textRankName, _textRankStar, _textExp, _textUpExp, _textDownExp;

    LadderStanding old;
    Sequence _seq;
    Tween _seqDiffValFade, _seqMedalScale;
    int sortingOrder, maxExp;
    float exp;

    /// <summary>The panel on screen, for testers; null when there is none.</summary>
    public static PvpRankResultPanelCtrl Instance { get; private set; }

    /// <summary>From <see cref="PlayAnim"/> until the next <see cref="Init"/>, so that it plays once.</summary>
    public bool pIsPlaying => _seq != null;

    static PvpRankBasicConfigVo Config => PvpRankConfig.Instance.pBasicConfig;

    protected override void OnCreated() => Instance = this;

    protected override void OnDisposed()
    {
        if (Instance == this) Instance = null;
        ClearSeq();
    }

    /// <summary>Waits unseen with the old standing.</summary>
    public void Init(LadderStanding before, int order = 0)
    {
        old = before;
        if (order > 0) sortingOrder = order;
        Rewind();
        (_objWaiting.Active, _canvasGroup.Alpha) = (true, 0);
    }

    public void PlayAnim(LadderStanding now, Action onEnd = null)
    {
        Rewind();
        _objWaiting.Active = false;
        ShowDifference(PvpRankConfig.CalculateExpDifference(old, now));
        _seq = Tween.Sequence().Append(_canvasGroup.FadeTo(1, FadeInTime));
        if (now.Packed > old.Packed) Rise(now);
        else if (now.Packed < old.Packed) Fall(now);
        else Count(now.Exp, Config.pResultSameAnimInfo.pProgressTime);
        _seq.Then(() => onEnd?.Invoke()).SetUnscaled();
    }

    void Rewind()
    {
        ClearSeq();
        _effectRankMedal.Active = _effectKingStar.Active = _textUpExp.Node.Active = _textDownExp.Node.Active = false;
        ShowGrade(old, old.Star);
        ShowExp(old.Exp);
    }

    void ClearSeq()
    {
        _seq?.Kill();
        _seqDiffValFade?.Kill();
        _seqMedalScale?.Kill();
        _seq = null;
    }

    // ---- The steps ----

    void ShowDifference(int points)
    {
        var label = points < 0 ? _textDownExp : _textUpExp;
        (label.Node.Active, label.Text, label.Color) = (true, points < 0 ? $"{points}" : $"+{points}", label.Color with { A = byte.MaxValue });
        _seqDiffValFade = label.FadeTo(0, Config.pResultBasicInfo.pExpDiffFadeTime, Ease.InExpo).SetUnscaled();
    }

    void Rise(LadderStanding now)
    {
        var (up, flight) = (Config.pResultUpAnimInfo, Config.pResultFlyStarAnimInfo);
        bool isNewGrade = now.Grade > old.Grade;
        float shakeTime = isNewGrade ? up.pFullProgressUpRankTime : up.pFullProgressUpStarTime;
        var bar = _progressExp.Node;
        Count(maxExp, up.pBeforeProgressTime);
        if (isNewGrade) _seq.Then(FlyStarsToMedal);
        // The randomness is in degrees: so far a swing may stray from the axis, which makes it smaller.
        float Reach() => MathF.Cos(float.DegreesToRadians(SharedRandom.Range(0, up.pFullProgressShakeRotRandomness)));
        _seq.Append(bar.ScaleTo(up.pFullProgressScale, shakeTime))
            .Join(bar.ShakeTurn(shakeTime, up.pFullProgressShakeRotStrength.Z, up.pFullProgressShakeRotVibrato, Reach));
        // The new grade's row would cut the flight short.
        if (isNewGrade) _seq.Wait(Math.Max(0, flight.pDelayTime + flight.pFlyScaleOutTime + flight.pFlyStarTotalTime - shakeTime));
        _seq.Then(() =>
        {
            (bar.LocalScale, bar.LocalRotation) = (Vector3.One, 0);
            ShowGrade(now, isNewGrade ? 0 : old.Star);
            ShowExp(0);
            (_effectRankMedal.Active, _effectKingStar.Active) = (isNewGrade, true);
        });
        Count(now.Exp, up.pAfterProgressTime);
    }

    void Fall(LadderStanding now)
    {
        Count(0, Config.pResultDownAnimInfo.pBeforeProgressTime);
        _seq.Then(() =>
        {
            ShowGrade(now, old.Star, isGain: false);
            ShowExp(maxExp);
        });
        Count(now.Exp, Config.pResultDownAnimInfo.pAfterProgressTime);
    }

    void Count(int to, float seconds) => _seq.Append(Tween.To(() => exp, ShowExp, to, seconds));

    void FlyStarsToMedal()
    {
        var flight = Config.pResultFlyStarAnimInfo;
        _miscStar.AllLightJustFlyToPos(_imgRankMedal.Node.Position, flight.pDelayTime, flight.pFlyScaleOutTime, flight.pFlyStarFlyTime,
            flight.pFlyStarTotalTime, _ => PlayMedalScaleSeqAnim(), recoverDark: false);
    }

    void PlayMedalScaleSeqAnim()
    {
        var pulse = Config.pResultMedalAnimInfo;
        var (medal, half) = (_imgRankMedal.Node, pulse.pMedalScaleTotalTime / 2);
        _seqMedalScale?.Kill();
        _seqMedalScale = Tween.Sequence().Append(medal.ScaleTo(pulse.pMedalScale, half)).Append(medal.ScaleTo(1, half)).SetUnscaled();
    }

    // ---- Showing ----

    /// <summary>The row begins with <paramref name="fromStars"/> and gains or loses the difference.</summary>
    void ShowGrade(LadderStanding standing, int fromStars, bool isGain = true)
    {
        if (standing.Title is not { } title) return;
        _imgRankMedal.Sprite = SpriteManager.GetPvpRankIcon($"rank_{title.id}");
        (_textRankName.Text, _textRankStar.Text, maxExp) = (title.rankName, $"x{standing.Star}", title.perStarScore);
        _objKingStar.Active = title.maxStar > PvpRankConfig.MostStarsInARow;
        _miscStar.Node.Active = !_objKingStar.Active;
        _miscStar.Init(sortingOrder, title.maxStar);
        if (_objKingStar.Active) return;
        _miscStar.SetData(fromStars, bForce: true);
        _miscStar.DiffAnim(standing.Star - fromStars, isGain, isGain ? StarInterval : 0, StarGrowTime, 0, StarGrowTime);
    }

    void ShowExp(float value)
    {
        exp = Math.Clamp(value, 0, maxExp);
        _progressExp.SetPercentage(exp / Math.Max(1, maxExp));
        _textExp.Text = $"{MathF.Round(exp)}/{maxExp}";
    }
}
