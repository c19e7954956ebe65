namespace Yunfan.Game;

/// <summary>Lets a layout play sounds by their ids; they end when the node is hidden.</summary>
public sealed class SimplePlaySoundCtrl : Component
{
    readonly List<int> _playedSoundIDList = [];

    public void PlaySound(int soundId)
    {
        if (soundId <= 0) return;
        AudioManager.Instance.PlaySound(soundId);
        _playedSoundIDList.Add(soundId);
    }

    public void StopSound(int soundId)
    {
        if (soundId > 0) AudioManager.Instance.StopSound(soundId);
    }

    protected override void OnDeactivated()
    {
        foreach (int id in _playedSoundIDList) StopSound(id);
        _playedSoundIDList.Clear();
    }
}
