using System.Runtime.InteropServices;
using Raylib_cs;
using Rl = Raylib_cs.Raylib;

namespace Yunfan.Engine;

/// <summary>
/// Makes audible what the game's sound sources say. Where there is no sound device it does nothing, and the game does not notice.
/// </summary>
sealed unsafe class Speaker
{
    /// <summary>Seconds from full volume to silence for what is paused, stopped or muted. Cut off at once, it would end with a crack.</summary>
    const float Fade = .3f;
    /// <summary>A frame that took longer fades no further than this one.</summary>
    const float LongestFrame = .05f;

    /// <summary>One start of one source. Kept until the source starts anew or is stopped, though its sound may have ended; then it fades.</summary>
    abstract class Voice(AudioSource source, AudioStream stream) : IDisposable
    {
        readonly int start = source.Starts;
        bool paused;
        float volume = source.Volume, pitch = 1;

        bool IsWanted => start == source.Starts && !source.Stopped;

        public bool IsOf(AudioSource other) => ReferenceEquals(source, other) && start == other.Starts;
        public bool IsOver => !IsWanted && volume == 0;

        public virtual void Follow()
        {
            float wanted = IsWanted && !source.Paused ? source.Volume : 0;
            if (volume != wanted) Rl.SetAudioStreamVolume(stream, volume = Faded(volume, wanted));
            if (paused != (source.Paused && volume == 0))
            {
                paused = !paused;
                if (paused) Rl.PauseAudioStream(stream);
                else Rl.ResumeAudioStream(stream);
            }
            if (IsWanted && pitch != source.Pitch) Rl.SetAudioStreamPitch(stream, pitch = source.Pitch);
        }

        /// <summary>Begins at the volume that the source has: muted sounds must not be heard for a moment.</summary>
        public Voice Begin()
        {
            Rl.SetAudioStreamVolume(stream, volume);
            Follow();
            Rl.PlayAudioStream(stream);
            return this;
        }

        public abstract void Dispose();
    }

    /// <summary>Heard once. It lies in memory whole: raylib leaves out the last pieces of what is read bit by bit.</summary>
    sealed class Once(AudioSource source, Sound sound) : Voice(source, sound.Stream)
    {
        public override void Dispose() => Rl.UnloadSound(sound);
    }

    /// <summary>Music: read bit by bit from the clip's file, so that its rounds join without a gap.</summary>
    sealed class Endless(AudioSource source, Music music, GCHandle file) : Voice(source, music.Stream)
    {
        public override void Follow()
        {
            base.Follow();
            Rl.UpdateMusicStream(music);
        }

        public override void Dispose()
        {
            Rl.UnloadMusicStream(music);
            file.Free();
        }
    }

    readonly List<Voice> voices = [];
    float volume = 1;

    public Speaker()
    {
        // Music is fed once a frame: a second in store, twice, outlasts the loading of a battle on a busy machine.
        Rl.SetAudioStreamBufferSizeDefault(24000);
        // The 30 ms that Linux's sound server is asked for by itself run out, and crackle, while other programs are busy. This is in ms.
        SDL.SDL3.SDL_setenv_unsafe("PULSE_LATENCY_MSEC", "60", 0);
        if (HasDevice()) Rl.InitAudioDevice();
    }

    // Linux's sound library fills the terminal with complaints when there is nothing to open.
    static bool HasDevice() => !OperatingSystem.IsLinux() || Directory.Exists("/dev/snd") || Variable("PULSE_SERVER") != ""
        || Variable("ALSA_CONFIG_PATH") != "" || File.Exists(Path.Combine(Variable("XDG_RUNTIME_DIR"), "pulse/native"));

    static string Variable(string name) => Environment.GetEnvironmentVariable(name) ?? "";

    /// <summary>Where the volume stands one frame later on its way to the wanted one.</summary>
    static float Faded(float volume, float wanted)
    {
        float step = MathF.Min(Clock.RealDelta, LongestFrame) / Fade;
        return Math.Clamp(wanted, volume - step, volume + step);
    }

    /// <summary>Called once a frame. Whoever puts the game aside no longer hears it, though it goes on.</summary>
    public void Follow(bool minimized = false)
    {
        if (!Rl.IsAudioDeviceReady()) return;
        float wanted = minimized ? 0 : 1;
        if (volume != wanted) Rl.SetMasterVolume(volume = Faded(volume, wanted));
        for (int i = voices.Count - 1; i >= 0; i--)
        {
            if (!voices[i].IsOver) continue;
            voices[i].Dispose();
            voices.RemoveAt(i);
        }
        for (int i = 0; i < AudioSource.All.Count; i++)
            if (AudioSource.All[i] is { Audible: true } source && !IsKnown(source)) voices.Add(Start(source));
        foreach (var voice in voices) voice.Follow();
    }

    bool IsKnown(AudioSource source)
    {
        foreach (var voice in voices)
            if (voice.IsOf(source)) return true;
        return false;
    }

    static Voice Start(AudioSource source)
    {
        var file = source.Clip.Wav;
        fixed (byte* kind = ".wav\0"u8, first = file)
        {
            if (!source.Loop)
            {
                var wave = Rl.LoadWaveFromMemory((sbyte*)kind, first, file.Length);
                var sound = Rl.LoadSoundFromWave(wave);
                Rl.UnloadWave(wave);
                return new Once(source, sound).Begin();
            }
            var held = GCHandle.Alloc(file, GCHandleType.Pinned);
            var music = Rl.LoadMusicStreamFromMemory((sbyte*)kind, first, file.Length);
            music.Looping = true;
            return new Endless(source, music, held).Begin();
        }
    }

    public void Close()
    {
        foreach (var voice in voices) voice.Dispose();
        if (Rl.IsAudioDeviceReady()) Rl.CloseAudioDevice();
    }
}
