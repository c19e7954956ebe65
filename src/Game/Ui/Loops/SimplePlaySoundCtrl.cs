namespace Yunfan.Game;

/// <summary>Lets a layout play sounds: those of its list at the events of the clips on its node, others by their ids.</summary>
public sealed class SimplePlaySoundCtrl : Component, IClipListener
{
    const float _intervalTime = .1f;

    /// <summary>The sounds that can be asked for by their place in this list. The sound table says on which channel each plays.</summary>
    public int[] _soundList = [];
    /// <summary>The clips' events that ask for them, in the same order.</summary>
    public int[] _eventList = [];

    readonly List<int> _playedSoundIDList = [];
    readonly Stack<int> waiting = new();
    float _localTime;

    /// <summary>Such sounds start one at a time, the newest first.</summary>
    public void QuickPlaySoundByIndex(int index)
    {
        if ((uint)index < _soundList.Length) waiting.Push(_soundList[index]);
    }

    public void OnAnimation(int number) => QuickPlaySoundByIndex(Array.IndexOf(_eventList, number));

    public void StopBGSound() => AudioManager.Instance.StopSoundByChannelType(EAudioType.background);
    public void StopUISound() => AudioManager.Instance.StopSoundByChannelType(EAudioType.UI);
    public void StopEffectSound() => AudioManager.Instance.StopSoundByChannelType(EAudioType.Effect);
    public void StopTalkSound() => AudioManager.Instance.StopSoundByChannelType(EAudioType.talk);

    protected override void OnFrame()
    {
        _localTime += Clock.Delta;
        if (_localTime < _intervalTime) return;
        _localTime = 0;
        if (waiting.TryPop(out int sound)) AudioManager.Instance.PlaySound(sound);
    }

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
