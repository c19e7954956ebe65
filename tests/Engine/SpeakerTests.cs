using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;
using Yunfan.Engine;

namespace Yunfan.Tests;

public sealed unsafe class SpeakerTests : IDisposable
{
    const string Setting = "ALSA_CONFIG_PATH";
    static readonly TimeSpan patience = TimeSpan.FromSeconds(20);

    /// <summary>So low that the device, which waits for nobody, is not through with the sound while a busy machine holds the test up.</summary>
    const float EndlessPitch = .01f;

    static volatile int mixed, loud, beginnings;
    static bool wasLoud;

    readonly string config = Path.GetTempFileName();

    /// <summary>Linux has a sound device that swallows everything at once.</summary>
    public SpeakerTests()
    {
        File.WriteAllText(config, "pcm.!default { type null }");
        SetDevice(config);
    }

    public void Dispose()
    {
        SetDevice("");
        File.Delete(config);
        Loop.Reset();
    }

    static void SetDevice(string path)
    {
        Environment.SetEnvironmentVariable(Setting, path);
        if (OperatingSystem.IsLinux()) Display.SetVariable(Setting, path);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Listen(void* samples, uint frames)
    {
        for (int i = 0; i < frames; i++)
        {
            bool isLoud = ((float*)samples)[i * 2] > .1f;     // left and right take turns
            if (isLoud) loud++;
            if (isLoud && !wasLoud) beginnings++;
            wasLoud = isLoud;
        }
        mixed += (int)frames;
    }

    [Theory]
    [InlineData(.1f)]
    [InlineData(1.3f)]
    public void A_sound_is_heard_once_and_to_its_end_also_when_the_game_falls_behind(float seconds) => Play(seconds, (source, speaker) =>
    {
        // The device is through with the sound long before the source is.
        for (int frame = 1; frame <= 5; frame++) Mix(speaker);
        Assert.True(source.IsPlaying);
        Assert.Equal(1, beginnings);
        Assert.Equal(seconds, loud / 48000f, .01f);
    });

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_sound_that_is_stopped_or_held_fades_away(bool held) => Play(20, (source, speaker) =>
    {
        Mix(speaker);
        if (held) source.Pause();
        else source.Stop();
        Mix(speaker);
        int before = loud;
        Mix(speaker);
        Assert.True(loud > before, "it was cut off");
        for (int frame = 0; frame < 30; frame++) Mix(speaker);
        before = loud;
        Mix(speaker);
        Assert.Equal(before, loud);
    }, EndlessPitch);

    [Fact]
    public void A_minimised_game_falls_silent_and_comes_back() => Play(20, (_, speaker) =>
    {
        float VolumeAfter(int frames, bool minimized)
        {
            for (int frame = 0; frame < frames; frame++) Mix(speaker, minimized);
            return Raylib.GetMasterVolume();
        }
        Assert.InRange(VolumeAfter(1, minimized: true), .9f, .99f);
        Assert.Equal(0, VolumeAfter(30, minimized: true));
        Assert.Equal(1, VolumeAfter(31, minimized: false));
    });

    static void Play(float seconds, Action<AudioSource, Speaker> test, float pitch = 1)
    {
        Assert.SkipUnless(OperatingSystem.IsLinux(), "only Linux has a device that needs no loudspeaker");
        (mixed, loud, beginnings, wasLoud) = (0, 0, 0, false);
        Raylib.SetTraceLogLevel(TraceLogLevel.Error);
        var speaker = new Speaker();
        try
        {
            Assert.SkipUnless(Raylib.IsAudioDeviceReady(), "no sound library");
            Raylib.AttachAudioMixedProcessor(&Listen);
            var source = new Node("sound", Scene.Keep).Add<AudioSource>();
            source.Clip = SoundTests.Tone(seconds, level: 64);
            source.Pitch = pitch;
            source.Play();
            test(source, speaker);
        }
        finally
        {
            Raylib.DetachAudioMixedProcessor(&Listen);
            speaker.Close();
        }
    }

    /// <summary>A frame, in which the device takes more than it lasts.</summary>
    static void Mix(Speaker speaker, bool minimized = false)
    {
        Loop.Step(.01f);
        speaker.Follow(minimized);
        int before = mixed;
        Assert.True(SpinWait.SpinUntil(() => mixed - before > 15_000, patience), "the device takes nothing");
    }
}
