namespace Yunfan.Game;

/// <summary>Hands the events of the clips on its node to whoever has asked. A later listener replaces the earlier one.</summary>
public sealed partial class AnimationDelegate : Component, IClipListener
{
    public Action<AnimationType> animationDelegateEnum;
    public Action<int> animationDelegate;

    public void OnAnimation(int number)
    {
        animationDelegateEnum?.Invoke((AnimationType)number);
        animationDelegate?.Invoke(number);
    }
}
