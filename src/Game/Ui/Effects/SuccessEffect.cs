namespace Yunfan.Game;

/// <summary>A banner across the page: something went well.</summary>
public sealed class SuccessEffect : Component
{
    public Animator animator;
    public AnimationDelegate animationDelegate;
    public Node objPanel;
    public Label text;
    /// <summary>Takes all touches while the banner passes, when that is wanted.</summary>
    public Node objBg;

    public Action<AnimationDelegate.AnimationType> successEnd;

    public void PlaySuccessEffect(string content, bool bBlockInput)
    {
        Node.Active = true;
        if (animationDelegate) animationDelegate.animationDelegateEnum = OnAnimation;
        if (text) text.Text = content;
        if (objBg) objBg.Active = bBlockInput;
        if (animator) animator.Play("successEffect");
    }

    void OnAnimation(AnimationDelegate.AnimationType type)
    {
        // Free a moment before the end, so that the player never waits for it.
        if (type == AnimationDelegate.AnimationType.SuccessEffectBeforeEnd && objBg) objBg.Active = false;
        successEnd?.Invoke(type);
    }

    public void ResetAnimation()
    {
        if (objBg) objBg.Active = false;
        if (objPanel) objPanel.Active = false;
    }
}
