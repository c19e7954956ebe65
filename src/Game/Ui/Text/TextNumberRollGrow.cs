using System.Collections;
using System.Globalization;
using System.Numerics;

namespace Yunfan.Game;

/// <summary>A number whose digits turn like those of a mileage counter.</summary>
public sealed class TextNumberRollGrow : Component
{
    public Label _numberTemp;
    /// <summary>Seconds for a whole change, and for one turn of the digits.</summary>
    public float _duration = 1.5f, _rollingDuration = .05f;
    /// <summary>How much later each digit turns than the one at its right.</summary>
    public float _delay = .008f;

    // From the units on: what shows, and what comes next.
    readonly List<Label> _numbers = [], _unactiveNumbers = [];
    readonly List<Tween> _tweener = [];
    int _fromNumber, _toNumber, _curNumber, _speed;
    Vector2 _numberSize;
    Routine rolling;

    public Action OnComplete;

    public float duration { get => _duration; set => _duration = value; }
    public float different { get; private set; }
    public bool _isJumping { get; private set; }

    /// <summary>Reading gives the number at the end of the running change.</summary>
    public int number
    {
        get => _toNumber;
        set
        {
            if (value == _toNumber) return;
            Change(_curNumber > _toNumber ? 0 : _curNumber, value);
        }
    }

    public void Change(int from, int to)
    {
        if (_isJumping && from == _fromNumber && to == _toNumber) return;
        // A change that goes on where the running one is heading does not start again.
        bool goesOn = _isJumping && from == _toNumber && (to - from >= 1 ? different > 0 : to < from && different < 0);
        if (!goesOn) _fromNumber = _curNumber = from;
        _toNumber = to;
        different = to - _fromNumber;
        _speed = (int)MathF.Ceiling(different / (_duration / _rollingDuration));
        if (_speed == 0) _speed = different < 0 ? -1 : 1;
        MakeDigits();
        SetNumber(_curNumber, false);
        _isJumping = true;
        rolling?.Stop();
        rolling = StartRoutine(Roll());
    }

    void MakeDigits()
    {
        foreach (var old in _numbers.Concat(_unactiveNumbers)) old.Node.Destroy();
        _numbers.Clear();
        _unactiveNumbers.Clear();
        _numberSize = _numberTemp.Box.Size;
        int count = _toNumber.ToString(CultureInfo.InvariantCulture).Length, step = (int)(_numberTemp.FontSize / 4) + (int)(_numberTemp.FontSize / 2);
        int width = step * (count - 1), units = ((int)_numberTemp.Align % 3) switch { 0 => width, 1 => width / 2, _ => step - width / 2 };
        for (int k = 0; k < count; k++)
        {
            _numbers.Add(Copy(units - k * step, 0));
            _unactiveNumbers.Add(Copy(units - k * step, -_numberSize.Y));
        }
        _numberTemp.Node.Active = false;
    }

    Label Copy(float x, float y)
    {
        var node = _numberTemp.Node.Copy(Node);
        (node.Active, node.LocalScale, node.Box.AnchoredPosition) = (true, Vector3.One, new(x, _numberTemp.Box.AnchoredPosition.Y + y));
        var label = node.Get<Label>();
        label.Text = "";
        return label;
    }

    void SetNumber(int value, bool isTween)
    {
        foreach (var tween in _tweener) tween.Complete();
        _tweener.Clear();
        var text = value.ToString(CultureInfo.InvariantCulture);
        for (int k = 0; k < text.Length && k < _numbers.Count; k++)
        {
            var digit = text[^(k + 1)].ToString();
            Label old = _numbers[k], next = _unactiveNumbers[k];
            if (!isTween) { old.Text = digit; continue; }
            if (old.Text == digit) continue;
            next.Text = digit;
            float up = _speed >= 1 ? _numberSize.Y : -_numberSize.Y, wait = _delay * k, time = MathF.Max(_rollingDuration - wait, .01f);
            var home = old.Box.AnchoredPosition with { Y = _numberTemp.Box.AnchoredPosition.Y };
            old.Box.AnchoredPosition = home;
            next.Box.AnchoredPosition = home - new Vector2(0, up);
            _tweener.Add(old.Box.SlideTo(home + new Vector2(0, up), time).SetDelay(wait));
            _tweener.Add(next.Box.SlideTo(home, time).SetDelay(wait));
            (_numbers[k], _unactiveNumbers[k]) = (next, old);
        }
    }

    IEnumerator Roll()
    {
        while (_curNumber != _toNumber)
        {
            _curNumber = _speed > 0 ? Math.Min(_curNumber + _speed, _toNumber) : Math.Max(_curNumber + _speed, _toNumber);
            SetNumber(_curNumber, true);
            yield return new Seconds(_rollingDuration);
        }
        _isJumping = false;
        OnComplete?.Invoke();
    }
}
