namespace Yunfan.Game;

public enum EAudioType { background = 1, UI = 2, Effect = 3, talk = 4 }

/// <summary>The wish to hear one sound.</summary>
public sealed record AudioParam(TableSoundRes table, Node target, float delay, float volume);

/// <summary>Plays one sound at a time and lets the one before it fade away first.</summary>
public sealed class AudioChannel : Component
{
    AudioParam nextParam;
    AudioClip nextClip;
    float timeScale = 1;
    Tween fade;

    public AudioSource audioSource { get; private set; }
    /// <summary>What is on the channel now.</summary>
    public AudioParam param { get; private set; }
    /// <summary>What was asked for last; its clip may still be on its way.</summary>
    public AudioParam Wanted { get; internal set; }
    public Node target => param?.target;
    public int pSoundID { get; private set; }
    /// <summary>Belongs to a node and ends with it.</summary>
    public bool binding { get; private set; }
    public bool enterOuting { get; private set; }
    /// <summary>Nobody needs the channel any more.</summary>
    public bool CanRecycle { get; set; }

    /// <summary>Another sound is on its way, or waits for this one to fade.</summary>
    public bool HasNext => !ReferenceEquals(Wanted, param);
    bool Loading => HasNext && nextParam == null;

    protected override void OnCreated() => audioSource = Node.GetOrAdd<AudioSource>();

    /// <summary>Plays a clip that has arrived, once the old sound has faded. Nothing happens when something else was asked for meanwhile.</summary>
    public void Play(AudioParam request, AudioClip clip, float timeScale)
    {
        if (!ReferenceEquals(request, Wanted)) return;
        if (!clip) Wanted = param;
        (nextParam, nextClip, this.timeScale) = (request, clip, timeScale);
        if (param?.table.enterOut > 0 && audioSource.IsPlaying)
        {
            enterOuting = true;
            FadeTo(0, param.table.enterOut);
        }
        else NextPlay();
    }

    protected override void OnFrame()
    {
        if (!enterOuting || (audioSource.IsPlaying && audioSource.Volume > 0)) return;
        enterOuting = false;
        if (nextParam != null) NextPlay();
        else Stop(true);
    }

    void NextPlay()
    {
        var (request, clip) = (nextParam, nextClip);
        (nextParam, nextClip) = (null, null);
        if (!clip) return;
        fade?.Kill();
        var row = request.table;
        (param, pSoundID, binding) = (request, row.id, request.target is not null);
        float volume = request.volume * row.volume;
        (audioSource.Clip, audioSource.Volume, audioSource.Loop, audioSource.Pitch) = (clip, volume, row.loop == 1, timeScale);
        audioSource.Play(request.delay + row.delayTime);
        if (row.enterIn == 0) return;
        audioSource.Volume = 0;
        FadeTo(volume, row.enterIn);
    }

    // In real time: music fades over also while the game stands still.
    void FadeTo(float volume, float seconds)
    {
        fade?.Kill();
        fade = Tween.To(() => audioSource.Volume, v => audioSource.Volume = v, volume, seconds).SetOwner(this).SetUnscaled();
    }

    /// <summary>Ends the sound at once, or by its own fading. The wish stays known.</summary>
    public void Stop(bool immediately)
    {
        if (!immediately && param?.table.enterOut > 0 && audioSource.IsPlaying)
        {
            (nextParam, nextClip, enterOuting) = (null, null, true);
            FadeTo(0, param.table.enterOut);
            return;
        }
        fade?.Kill();
        (nextParam, nextClip, enterOuting) = (null, null, false);
        audioSource.Stop();
    }

    /// <summary>Ends the sound; the next sweep takes the channel back.</summary>
    public void StopAndRecycle()
    {
        Stop(true);
        (binding, CanRecycle) = (false, true);
    }

    public void SetVolume(float volume)
    {
        if (!enterOuting) fade?.Kill();
        audioSource.Volume = (param?.table.volume ?? 1) * volume;
    }

    /// <summary>A channel whose clip is still on its way is needed.</summary>
    public bool IsNeedRecycle() => CanRecycle || (!Loading && !audioSource.IsPlaying) || (binding && !target);

    public void ClearSoundID() => pSoundID = 0;

    internal void Recycle()
    {
        Stop(true);
        ClearSoundID();
        (audioSource.Clip, Wanted) = (null, param);
    }
}
