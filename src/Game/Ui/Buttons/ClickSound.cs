namespace Yunfan.Game;

/// <summary>Makes the button on its node heard. A sound of its own, so that layouts decide which buttons are quiet.</summary>
public sealed class ClickSound : Component
{
    public int soundID = 73;

    protected override void OnFirstFrame()
    {
        if (Node.Get<ButtonScaler>() is { } button) button.onPointerClickEvent += _ => AudioManager.Instance.PlaySound(soundID);
    }
}
