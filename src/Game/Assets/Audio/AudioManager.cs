namespace Yunfan.Game;

/// <summary>
/// Plays all sounds by the ids of the sound table. Music, interface and speech have a channel each; effects take one from a pool and
/// give it back when they are over.
/// </summary>
public class AudioManager : Manager<AudioManager>, IUpdate
{
    const float SweepInterval = 1;
    /// <summary>More effects at a time are noise, and their sum would be cut off.</summary>
    const int MostEffects = 12;
    /// <summary>Each effect that sounds already makes the next one softer: ten at full volume would be cut off, too.</summary>
    const float SofterByEach = .9f;
    /// <summary>Seconds in which the same effect is heard once.</summary>
    const double Echo = .05;
    /// <summary>A battle at more than twice the speed would squeak.</summary>
    const float HighestPitch = 1.25f;

    readonly HashSet<int> stopping = [];
    readonly List<AudioChannel> used = [];
    readonly Queue<AudioChannel> free = [];
    readonly Dictionary<int, double> lastStarts = [];
    bool sweepNow;
    float lastSweep;

    /// <summary>The player's own settings: 0 or 1.</summary>
    public float BGMVolume { get; private set; } = 1;
    public float SoundVolume { get; private set; } = 1;

    public AudioChannel effetChannel { get; private set; }
    public AudioChannel bgdChannel { get; private set; }
    public AudioChannel uiChannel { get; private set; }
    public AudioChannel talkChannel { get; private set; }

    public override void OnInit()
    {
        (BGMVolume, SoundVolume) = (1, 1);
        effetChannel = GameNode.pAudioEffectCloneChannel;
        bgdChannel = GameNode.pAudioBGDChannel;
        uiChannel = GameNode.pAudioUIChannel;
        talkChannel = GameNode.pAudioTalkChannel;
        if (PrefsManager.Instance.GetInt(PrefsType.Voice) is var voice and not -1) SetSoundEffectVolume(voice);
        if (PrefsManager.Instance.GetInt(PrefsType.BgMusic) is var music and not -1) SetBGMusicVolume(music);
    }

    /// <summary>
    /// Loads all short sounds. Otherwise the copies of an effect that is new would pile up while it loads, and start in one moment.
    /// </summary>
    public static void LoadShortSounds()
    {
        foreach (var row in TableDataManager.GetAll<TableSoundRes>())
            if ((EAudioType)row.type != EAudioType.background) AssetSystem.Instance.NewAudio(row.resourceID, static _ => { });
    }

    // ---- Playing ----

    public AudioChannel PlaySound(int id, Node target) => PlaySound(id, 0, target);

    /// <summary>
    /// The sound of an effect. Ten gems that hit together are heard once: ten times the same wave would only be loud. Null for a sound that
    /// is left out.
    /// </summary>
    public AudioChannel PlaySoundWithTimeScale(int id, float timeScale)
    {
        if (Clock.RealNow - lastStarts.GetValueOrDefault(id, double.MinValue) is >= 0 and < Echo) return null;
        int others = used.Count(static channel => !channel.IsNeedRecycle());
        if (others >= MostEffects) return null;
        lastStarts[id] = Clock.RealNow;
        return Play(id, 0, null, MathF.Min(timeScale, HighestPitch), MathF.Pow(SofterByEach, others));
    }

    /// <summary>The sound of something that may happen many times at once. 0 is silence.</summary>
    public void PlayEvent(int id)
    {
        if (id > 0) PlaySoundWithTimeScale(id, 1);
    }

    /// <summary>Gives the channel on which the sound plays, or will as soon as it is loaded; null for an unknown sound.</summary>
    public AudioChannel PlaySound(int id, float delay = 0, Node target = null, float timeScale = 1) => Play(id, delay, target, timeScale, 1);

    AudioChannel Play(int id, float delay, Node target, float timeScale, float volume)
    {
        if (GMVerboseLog.IsVerboseLog(E_SystemID.Sound)) ZOLogger.Log(E_ZOLogType.sound, "Verbose: 播放声音【{0}】", id);
        if (RowOf(id) is not { } row) return null;
        var type = (EAudioType)row.type;
        var channel = type == EAudioType.Effect ? TakeChannel() : FixedChannel(type);
        // Music that was chosen already goes on.
        if (!channel || (type == EAudioType.background && channel.Wanted?.table.id == id)) return channel;
        var request = new AudioParam(row, target, delay, volume * (type == EAudioType.background ? BGMVolume : SoundVolume));
        channel.Wanted = request;
        AssetSystem.Instance.NewAudio(row.resourceID, clip => { if (channel) channel.Play(request, clip, timeScale); });
        return channel;
    }

    static TableSoundRes RowOf(int id)
    {
        var row = TableDataManager.GetById<TableSoundRes>(id, false);
        if (row == null) ZOLogger.LogWarning(E_ZOLogType.sound, "未找到声音ID【{0}】的配置", id);
        return row;
    }

    AudioChannel FixedChannel(EAudioType type) => type switch
    {
        EAudioType.background => bgdChannel,
        EAudioType.UI => uiChannel,
        EAudioType.talk => talkChannel,
        _ => null,
    };

    AudioChannel TakeChannel()
    {
        if (!free.TryDequeue(out var channel)) channel = effetChannel.Node.Copy(effetChannel.Node.Parent).Get<AudioChannel>();
        channel.CanRecycle = false;
        used.Add(channel);
        return channel;
    }

    // ---- Stopping ----

    /// <summary>Ends a sound: an effect everywhere, in the next frame; any other type whatever plays on its channel.</summary>
    public void StopSound(int id)
    {
        if (GMVerboseLog.IsVerboseLog(E_SystemID.Sound)) ZOLogger.Log(E_ZOLogType.sound, "Verbose: 停止声音【{0}】", id);
        if (RowOf(id) is not { } row) return;
        if ((EAudioType)row.type == EAudioType.Effect) sweepNow = stopping.Add(id) || sweepNow;
        else FixedChannel((EAudioType)row.type)?.Stop(true);
    }

    public void StopSoundByChannelType(EAudioType type)
    {
        if (type == EAudioType.Effect) used.ForEach(static c => c.StopAndRecycle());
        else FixedChannel(type)?.Stop(true);
    }

    public void StopBGMusic(bool bClearAudioSource = false)
    {
        bgdChannel.audioSource.Pause();
        if (bClearAudioSource) bgdChannel.audioSource.Clip = null;
    }

    /// <summary>Goes on where <see cref="StopBGMusic"/> held it. Music that was chosen meanwhile begins by itself.</summary>
    public void PlayBGMusic()
    {
        if (bgdChannel.HasNext) return;
        if (bgdChannel.audioSource.Paused) bgdChannel.audioSource.Resume();
        else if (!bgdChannel.audioSource.IsPlaying) bgdChannel.audioSource.Play();
    }

    // ---- Volume ----

    public void SetBGMusicVolume(float volume)
    {
        BGMVolume = volume;
        bgdChannel.SetVolume(volume);
    }

    public void SetSoundEffectVolume(float volume)
    {
        SoundVolume = volume;
        foreach (var channel in used) channel.SetVolume(volume);
        uiChannel.SetVolume(volume);
        talkChannel.SetVolume(volume);
    }

    /// <summary>Takes back the channels of effects that are over, once a second.</summary>
    public void OnUpdate(float deltaTime)
    {
        float now = TimeHelper.Instance.GetTime();
        if (!sweepNow && now - lastSweep < SweepInterval) return;
        (sweepNow, lastSweep) = (false, now);
        for (int i = used.Count - 1; i >= 0; i--)
        {
            var channel = used[i];
            if (channel.IsNeedRecycle() || stopping.Contains(channel.Wanted?.table.id ?? channel.pSoundID))
            {
                used.RemoveAt(i);
                channel.Recycle();
                free.Enqueue(channel);
            }
            else if (channel.binding) channel.Node.Position = channel.target.Position;
        }
        stopping.Clear();
    }
}
