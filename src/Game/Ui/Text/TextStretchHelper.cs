using System.Numerics;

namespace Yunfan.Game;

/// <summary>Lets a frame follow the width of the label on this node.</summary>
public sealed class TextStretchHelper : Component
{
    const float AdjustTime = .2f;

    public Node _another;
    public float _anotherOffset;
    public float delayTime = .1f;

    Vector2 _anotherOriSize;
    Tween _seq;

    protected override void OnCreated() => _anotherOriSize = _another ? _another.Box.SizeDelta : default;

    public void SetText(string strText, float stretchTime)
    {
        Get<Label>().Text = strText;
        _seq?.Kill();
        if (!_another) return;
        _seq = Tween.Sequence().Wait(delayTime)
            .Append(_another.Box.SizeTo(new(Box.Width + _anotherOffset, _anotherOriSize.Y), stretchTime)).SetUnscaled();
    }

    /// <summary>Unless forced, the frame never gets narrower than the layout made it.</summary>
    public Vector2 Adjust(bool bForce, bool bImmediate)
    {
        float width = Box.Width + _anotherOffset;
        var size = new Vector2(bForce ? width : MathF.Max(width, _anotherOriSize.X), _anotherOriSize.Y);
        if (!_another) return size;
        if (bImmediate) _another.Box.SizeDelta = size;
        else _another.Box.SizeTo(size, AdjustTime);
        return size;
    }

    protected override void OnDisposed() => _seq?.Kill();
}
