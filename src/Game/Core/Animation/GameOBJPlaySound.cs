namespace Yunfan.Game;

/// <summary>Plays a sound at its node for as long as the node lives.</summary>
public class GameOBJPlaySound : Component
{
    public int soundID = 1;

    AudioChannel audioChannel;

    protected override void OnFirstFrame() => audioChannel = AudioManager.Instance.PlaySound(soundID, Node);

    protected override void OnDisposed()
    {
        if (audioChannel) audioChannel.StopAndRecycle();
    }
}
