using System.Numerics;

namespace Yunfan.Game;

/// <summary>Turns figures around their upright axis as a list is drawn sideways. The list has no end.</summary>
public sealed class UIModelRotationCtrl : Component
{
    const float HalfTurn = 180;

    public ScrollRect scrollRect;

    float _currentContentX;

    public HashSet<Node> Models { get; set; } = [];

    protected override void OnFirstFrame() => scrollRect.ValueChanged += _ => Turn();

    void Turn()
    {
        var content = scrollRect.Content;
        float x = content.AnchoredPosition.X;
        if (x == _currentContentX) return;
        _currentContentX = x;
        if (MathF.Abs(x) > HalfTurn) content.AnchoredPosition -= new Vector2(MathF.CopySign(2 * HalfTurn, x), 0);
        foreach (var model in Models) model.LocalEuler = new(0, -x, 0);
    }
}
