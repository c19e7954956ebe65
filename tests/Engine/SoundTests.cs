using System.Runtime.InteropServices;
using Yunfan.Engine;

namespace Yunfan.Tests;

public class SoundTests : IDisposable
{
    readonly AudioSource source = new Node("music", Scene.Keep).Add<AudioSource>();

    public SoundTests() => source.Clip = Tone(1);

    public void Dispose() => Loop.Reset();

    [Fact]
    public void Squeezed_music_sounds_as_before_and_damaged_music_is_silent()
    {
        const int Rate = 24000, Count = Rate + 7;
        var samples = Enumerable.Range(0, Count).Select(i => (short)(9000 * MathF.Sin(i * .05f) + 3000 * MathF.Sin(i * .31f))).ToArray();
        var file = Qoa.Write(samples, Rate);
        Assert.InRange(file.Length, 1, Count * 2 / 4);
        Assert.Equal(Count / (float)Rate, new AudioClip(file).Length);
        var heard = MemoryMarshal.Cast<byte, short>(Qoa.Read(file).AsSpan(44));
        double missed = 0;
        for (int i = 0; i < Count; i++) missed += Math.Pow(samples[i] - heard[i], 2);
        Assert.InRange(Math.Sqrt(missed / Count), 0, 60);
        Assert.Equal(0, new AudioClip(file[..^1]).Length);
    }

    /// <summary>A WAV file of silence, or of one loud level; an odd part stands before the sound, as some programs write it.</summary>
    internal static AudioClip Tone(float seconds, byte level = 0)
    {
        var data = new byte[(int)(22050 * seconds) * 2];
        data.AsSpan().Fill(level);
        var file = new MemoryStream();
        using var w = new BinaryWriter(file);
        w.Write("RIFF"u8); w.Write(data.Length + 48); w.Write("WAVE"u8);
        w.Write("junk"u8); w.Write(3); w.Write([1, 2, 3, 0]);
        w.Write("fmt "u8); w.Write(16); w.Write((short)1); w.Write((short)1); w.Write(22050); w.Write(44100); w.Write((short)2); w.Write((short)16);
        w.Write("data"u8); w.Write(data.Length); w.Write(data);
        return new(file.ToArray());
    }

    static void Wait(float seconds) { for (int i = 0; i < MathF.Round(seconds * 20); i++) Loop.Step(.05f); }

    [Fact]
    public void A_source_plays_through_its_delay_and_its_clip_and_then_no_more()
    {
        Assert.Equal(1, source.Clip.Length, .001f);
        source.Play(.5f);
        Assert.True(source.IsPlaying);
        Wait(1.4f);
        Assert.True(source.IsPlaying);
        Assert.Equal(.9f, source.Position, .001f);
        Wait(.15f);
        Assert.False(source.IsPlaying);
        source.Pitch = 2;
        source.Play();
        Clock.Scale = 0;   // sounds don't stand still with the game
        Wait(.55f);
        Assert.False(source.IsPlaying);
    }

    [Fact]
    public void A_short_sound_that_starts_in_a_slow_frame_is_heard()
    {
        MainThread.Post(() => source.Play());
        Loop.Step(2);
        Assert.True(source.Audible);
        Loop.Step(2);
        Assert.False(source.IsPlaying);
    }

    [Fact]
    public void A_damaged_file_is_no_sound() =>
        Assert.Equal(0, new AudioClip([.. "RIFF\0\0\0\0WAVEjunk"u8, 0xF8, 0xFF, 0xFF, 0xFF, .. new byte[20]]).Length);

    [Fact]
    public void Loops_pauses_and_stops_are_exact()
    {
        source.Loop = true;
        source.Play();
        Wait(2.5f);
        source.Pause();
        Wait(1);
        Assert.False(source.IsPlaying);
        source.Resume();
        Assert.True(source.IsPlaying);
        Assert.Equal(.5f, source.Position, .001f);
        source.Clip.Destroy();
        Assert.False(source.IsPlaying);
        source.Play();
        Assert.False(source.IsPlaying, "a destroyed clip plays nothing");
        source.Clip = new("RIFF????WAVEdata"u8.ToArray());
        source.Play();
        Assert.False(source.IsPlaying);
        source.Clip = Tone(1);
        source.Play();
        source.Node.Active = false;
        Assert.False(source.IsPlaying);
    }
}
