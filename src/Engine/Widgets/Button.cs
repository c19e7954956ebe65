using System.Numerics;

namespace Yunfan.Engine;

/// <summary>What all plain widgets share: they can be switched off, and they give way a little while a finger presses them.</summary>
public abstract class Pressable : Component, IPointerDown, IPointerUp
{
    const float PressedScale = .94f;

    /// <summary>Takes presses. The look of a widget that doesn't is up to its page.</summary>
    public bool Interactable = true;

    Tween motion;
    Vector3 home;

    /// <summary>Whether a finger holds it down.</summary>
    public bool IsPressed { get; private set; }

    public virtual void OnPointerDown(PointerEvent e)
    {
        if (!Interactable || IsPressed) return;
        IsPressed = true;
        if (motion is not { Running: true }) home = Node.LocalScale;
        motion?.Kill();
        motion = Node.ScaleTo(home * PressedScale, .08f).SetUnscaled();
    }

    public virtual void OnPointerUp(PointerEvent e) => Rest();

    void Rest()
    {
        if (!IsPressed) return;
        IsPressed = false;
        motion?.Kill();
        motion = Tween.Sequence().Append(Node.ScaleTo(home * 1.04f, .08f)).Append(Node.ScaleTo(home, .08f)).SetUnscaled().SetOwner(Node);
    }

    protected override void OnDeactivated()
    {
        if (motion is { Running: true } || IsPressed) Node.LocalScale = home;
        motion?.Kill();
        IsPressed = false;
    }
}

/// <summary>A plain button.</summary>
public sealed class Button : Pressable, IPointerClick
{
    public Action Clicked;

    public void OnPointerClick(PointerEvent e)
    {
        if (Interactable) Clicked.Raise(this);
    }
}
