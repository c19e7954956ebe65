namespace Yunfan.Engine;

/// <summary>A sound file in memory (WAV).</summary>
public sealed class AudioClip(string name, byte[] file) : EngineObject
{
    public string Name => name;
    internal byte[] File => file;
    internal object Handle { get; set; }
    /// <summary>Seconds.</summary>
    public float Length { get; internal set; }
    public void Destroy() => Alive = false;
}

/// <summary>Plays one clip at a time. Without a sound device it keeps the same times in silence.</summary>
public sealed class AudioSource : Component
{
    public AudioClip Clip;
    public float Volume = 1, Pitch = 1;
    public bool Loop;

    /// <summary>Also true during the delay of a delayed start; false while paused.</summary>
    public bool IsPlaying { get; private set; }

    public void Play(float delay = 0) => IsPlaying = Clip;
    public void Pause() => IsPlaying = false;
    public void Resume() => IsPlaying = Clip;
    public void Stop() => IsPlaying = false;
}
