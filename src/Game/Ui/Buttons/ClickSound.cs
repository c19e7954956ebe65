namespace Yunfan.Game;

/// <summary>
/// Makes the button on its node heard, and whether it will refuse. A component of its own, so that layouts decide which buttons are quiet.
/// </summary>
public sealed class ClickSound : Component
{
    public int soundID = SoundIds.Click;

    protected override void OnFirstFrame()
    {
        if (Node.Get<ButtonScaler>() is { } button)
            button.onPointerClickEvent += _ => AudioManager.Instance.PlaySound(button.Available ? soundID : SoundIds.Refused);
    }
}
