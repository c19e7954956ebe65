namespace Yunfan.Game;

/// <summary>Shows its node for half a second each time it is asked to.</summary>
public sealed class ShowTextHelper : Component
{
    const float Shown = .5f;

    Tween hide;

    protected override void OnCreated() => Node.Active = hide is { Running: true };

    public void Show()
    {
        hide?.Kill();
        hide = Tween.Call(Shown, () => Node.Active = false).SetOwner(Node);
        Node.Active = true;
    }
}
