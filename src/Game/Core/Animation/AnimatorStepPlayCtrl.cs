using static Yunfan.Game.AnimationDelegate;

namespace Yunfan.Game;

/// <summary>Plays a clip in steps: it holds at each break until the player taps, and a tap while it moves skips to the next step.</summary>
public class AnimatorStepPlayCtrl : Component
{
    public float ui_defaultSpeed = 1;

    /// <summary>Seconds after a break in which a tap skips nothing.</summary>
    public float _skipProtectTime;

    /// <summary>Hold at the breaks.</summary>
    public bool _breakPause = true;

    public ButtonScaler ui_btnSkip;
    public Animator ui_animatorCtrl;
    public AnimationDelegate ui_animationDelegate;

    /// <summary>Shown while a tap is awaited.</summary>
    public Node ui_objPauseHint;

    public Action onAnimEnd;

    readonly List<float> _stepTimeList = [];
    readonly HashSet<int> _indexClickedSet = [];
    string _animationName;
    float _clipLengthSecond;
    int _index = -1;
    bool _bEnd;

    protected override void OnCreated()
    {
        if (ui_animationDelegate) ui_animationDelegate.animationDelegateEnum = OnAnimationEnd;
        if (ui_btnSkip) ui_btnSkip.onClick = OnSkipClick;
    }

    public void Play(string animationName_, float normalizedTime_ = 0)
    {
        ui_animatorCtrl.Play(animationName_, normalizedTime_);
        (_animationName, _index, _bEnd) = (animationName_, -1, false);
        _indexClickedSet.Clear();
        _stepTimeList.Clear();
        if (ui_animatorCtrl.ClipOf(animationName_) is { } clip)
        {
            _clipLengthSecond = clip.Length;
            foreach (var e in clip.Events)
                if ((AnimationType)e.Number is AnimationType.AnimationStepBreak or AnimationType.AnimationStepEnd)
                    _stepTimeList.Add(e.Time / clip.Length);
        }
        ShowHint(false);
    }

    void OnAnimationEnd(AnimationType type)
    {
        if (type == AnimationType.AnimationStepBreak)
        {
            _index++;
            if (!_breakPause) return;
            ui_animatorCtrl.Speed = 0;
            ShowHint(true);
        }
        else if (type == AnimationType.AnimationStepEnd)
        {
            onAnimEnd?.Invoke();
            _bEnd = true;
            ShowHint(true);
        }
    }

    void OnSkipClick()
    {
        if (_bEnd) onAnimEnd?.Invoke();
        else if (ui_animatorCtrl.Speed <= 0)
        {
            ui_animatorCtrl.Speed = ui_defaultSpeed;
            ShowHint(false);
        }
        else if (PlayedSinceBreak() >= _skipProtectTime && _indexClickedSet.Add(_index) && _index + 1 < _stepTimeList.Count)
        {
            ui_animatorCtrl.Play(_animationName, _stepTimeList[_index + 1]);
            if (_breakPause) ShowHint(true);
        }
    }

    float PlayedSinceBreak() =>
        (uint)_index < _stepTimeList.Count ? Math.Clamp(ui_animatorCtrl.NormalizedTime - _stepTimeList[_index], 0, 1) * _clipLengthSecond : 0;

    void ShowHint(bool shown)
    {
        if (ui_objPauseHint) ui_objPauseHint.Active = shown;
    }
}
