namespace Yunfan.Game;

/// <summary>
/// Makes the button or switch on its node heard, and whether a button will refuse. A component of its own, so that layouts decide which
/// ones are quiet.
/// </summary>
public sealed class ClickSound : Component
{
    public int soundID = SoundIds.Click;

    protected override void OnFirstFrame()
    {
        if (Node.Get<ButtonScaler>() is { } button)
            button.onPointerClickEvent += _ => AudioManager.Instance.PlaySound(button.Available ? soundID : SoundIds.Refused);
        if (Node.Get<Toggle>() is { } toggle) toggle.Clicked += () => AudioManager.Instance.PlaySound(soundID);
    }
}
