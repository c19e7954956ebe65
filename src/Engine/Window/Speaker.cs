using System.Runtime.InteropServices;
using Raylib_cs;
using Rl = Raylib_cs.Raylib;

namespace Yunfan.Engine;

/// <summary>
/// Makes audible what the game's sound sources say. Where there is no sound device it does nothing, and the game does not notice.
/// </summary>
sealed unsafe class Speaker
{
    /// <summary>One start of one source, read bit by bit from the clip's file, so that loops have no gap.</summary>
    sealed class Voice
    {
        public AudioSource Source;
        public int Start;
        public Music Stream;
        public GCHandle File;
        public bool Paused;
        public float Volume = 1, Pitch = 1;
    }

    readonly List<Voice> voices = [];

    public Speaker()
    {
        // Voices are fed once a frame: a quarter of a second in store, twice, outlasts the loading of a page.
        Rl.SetAudioStreamBufferSizeDefault(12000);
        if (HasDevice()) Rl.InitAudioDevice();
    }

    // Linux's sound library fills the terminal with complaints when there is nothing to open.
    static bool HasDevice() => !OperatingSystem.IsLinux() || Directory.Exists("/dev/snd") || Variable("PULSE_SERVER") != ""
        || Variable("ALSA_CONFIG_PATH") != "" || File.Exists(Path.Combine(Variable("XDG_RUNTIME_DIR"), "pulse/native"));

    static string Variable(string name) => Environment.GetEnvironmentVariable(name) ?? "";

    /// <summary>Called once a frame.</summary>
    public void Follow()
    {
        if (!Rl.IsAudioDeviceReady()) return;
        for (int i = 0; i < AudioSource.All.Count; i++)
            if (AudioSource.All[i] is { Audible: true } source && !IsHeard(source)) Start(source);
        for (int i = voices.Count - 1; i >= 0; i--)
            if (!Follow(voices[i]))
            {
                End(voices[i]);
                voices.RemoveAt(i);
            }
    }

    bool IsHeard(AudioSource source)
    {
        foreach (var v in voices)
            if (ReferenceEquals(v.Source, source) && v.Start == source.Starts) return true;
        return false;
    }

    void Start(AudioSource source)
    {
        var voice = new Voice { Source = source, Start = source.Starts, File = GCHandle.Alloc(source.Clip.File, GCHandleType.Pinned) };
        fixed (byte* kind = ".wav"u8)
            voice.Stream = Rl.LoadMusicStreamFromMemory((sbyte*)kind, (byte*)voice.File.AddrOfPinnedObject(), source.Clip.File.Length);
        voice.Stream.Looping = source.Loop;
        Rl.PlayMusicStream(voice.Stream);
        voices.Add(voice);
    }

    /// <summary>False when the voice has nothing more to say.</summary>
    static bool Follow(Voice v)
    {
        var source = v.Source;
        if (source.Starts != v.Start || source.Stopped) return false;
        if (v.Paused != source.Paused)
        {
            v.Paused = source.Paused;
            if (v.Paused) Rl.PauseMusicStream(v.Stream);
            else Rl.ResumeMusicStream(v.Stream);
        }
        if (v.Volume != source.Volume) Rl.SetMusicVolume(v.Stream, v.Volume = source.Volume);
        if (v.Pitch != source.Pitch) Rl.SetMusicPitch(v.Stream, v.Pitch = source.Pitch);
        if (v.Paused) return true;
        Rl.UpdateMusicStream(v.Stream);
        return Rl.IsMusicStreamPlaying(v.Stream);
    }

    static void End(Voice v)
    {
        Rl.UnloadMusicStream(v.Stream);
        v.File.Free();
    }

    public void Close()
    {
        foreach (var v in voices) End(v);
        if (Rl.IsAudioDeviceReady()) Rl.CloseAudioDevice();
    }
}
