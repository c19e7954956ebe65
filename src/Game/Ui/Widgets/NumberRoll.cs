namespace Yunfan.Game;

/// <summary>
/// Rolls from one number to another in steps, which follow one another as the clips end: one curve gives the way from the first number to
/// the last, the other the length of the steps.
/// </summary>
public class NumberRoll : TextRoll, IClipListener
{
    const float ShortestStep = .2f, StepSpread = .8f;

    public Curve speedCurve = Straight(), progressCurve = Straight();

    long _num, _willNum;
    string _format = "f2";
    float _fLocalTime = -1, _fTotalTime, _fRunningWillTime;
    long _RunningWillNum;
    Action _CallBack;

    static Curve Straight() => new(new CurveKey(0, 0, 1, 1), new CurveKey(1, 1, 1, 1));

    string Write(long number) => NumberUtil.NumberToString(number, -1, _format, true);

    public void SetNum(long num, string format)
    {
        _format = format;
        _num = _willNum = num;
        _fLocalTime = -1;
        SetStr(Write(num));
    }

    /// <summary>Rolls to a number; the callback comes after every step.</summary>
    public void SetWillNum(long num, float totalTime, string format, Action CompleteCallBack)
    {
        _CallBack = CompleteCallBack;
        _willNum = num;
        _fTotalTime = totalTime;
        _format = format;
        _fLocalTime = 0;
        Measure();
        Roll(_RunningWillNum);
    }

    void Roll(long number) => SetWillStr(Write(number), _fRunningWillTime, true);

    /// <summary>How long a step would take that began now, and where it would lead.</summary>
    void Measure()
    {
        _fRunningWillTime = speedCurve.At(Share(_fLocalTime)) * StepSpread + ShortestStep;
        _RunningWillNum = (long)(progressCurve.At(Share(_fRunningWillTime + _fLocalTime)) * (_willNum - _num) + _num);

        float Share(float time) => _fTotalTime > 0 ? time / _fTotalTime : 1;
    }

    protected override void OnFrame()
    {
        if (_fLocalTime < 0) return;
        Measure();
        if (_fLocalTime < _fTotalTime)
        {
            _fLocalTime += Clock.Delta;
            return;
        }
        if (Str.Trim() != Write(_willNum)) Roll(_willNum);
        _num = _willNum;
        _fLocalTime = -1;
    }

    public void OnAnimation(int number)
    {
        if (number != (int)AnimationDelegate.AnimationType.TextRollCircle || _fLocalTime < 0) return;
        Roll(_RunningWillNum);
        _CallBack?.Invoke();
    }
}
