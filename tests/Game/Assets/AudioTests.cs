using System.Buffers.Binary;
using Table;

namespace Yunfan.Game.Tests;

public class AudioTests : IDisposable
{
    readonly RootFixture game = new();
    readonly AudioManager audio = AudioManager.Instance;

    public AudioTests()
    {
        audio.OnInit();
        Sound(1, EAudioType.background, 10, r => (r.loop, r.enterOut, r.volume) = (1, 1, .5f));
        Sound(2, EAudioType.background, 10, r => (r.loop, r.enterIn) = (1, .5f));
        Sound(3, EAudioType.Effect, .5f);
        Sound(4, EAudioType.UI, 1);
    }

    public void Dispose() => game.Dispose();

    static void Sound(int id, EAudioType type, float seconds, Action<TableSoundRes> set = null)
    {
        var row = new TableSoundRes { id = id, resourceID = 1000 + id, type = (int)type, volume = 1 };
        set?.Invoke(row);
        StaticTableDao<TableSoundRes>.dicKeyInt[id] = row;
        AssetSystem.Instance.AddMemAudio(row.resourceID, new(Silence(seconds)));
    }

    static byte[] Silence(float seconds)
    {
        int size = (int)(seconds * 8000);
        var file = new byte[44 + size];
        "RIFF"u8.CopyTo(file);
        "WAVEfmt "u8.CopyTo(file.AsSpan(8));
        BinaryPrimitives.WriteInt32LittleEndian(file.AsSpan(16), 16);
        BinaryPrimitives.WriteInt32LittleEndian(file.AsSpan(28), 8000);
        "data"u8.CopyTo(file.AsSpan(36));
        BinaryPrimitives.WriteInt32LittleEndian(file.AsSpan(40), size);
        return file;
    }

    [Fact]
    public void Music_fades_over_and_what_plays_already_goes_on()
    {
        var channel = audio.PlaySound(1);
        game.Run(1);
        Assert.Equal((true, .5f), (channel.audioSource.IsPlaying, channel.audioSource.Volume));
        audio.PlaySound(1);
        Assert.True(channel.audioSource.Position > .9f);
        audio.PlaySound(2);
        game.Run(.5f);
        Assert.Equal(1, channel.pSoundID);
        Assert.InRange(channel.audioSource.Volume, .01f, .4f);
        game.Run(1.1f);
        Assert.Equal((2, 1f), (channel.pSoundID, channel.audioSource.Volume));
        audio.StopBGMusic();
        game.Run(.1f);
        Assert.False(channel.audioSource.IsPlaying);
        audio.PlayBGMusic();
        Assert.True(channel.audioSource.IsPlaying);
    }

    [Fact]
    public void Music_that_was_chosen_while_the_old_one_stood_still_begins_without_it()
    {
        audio.PlaySound(1);
        game.Run(2);
        audio.PlayBGMusic();
        Assert.InRange(audio.bgdChannel.audioSource.Position, 1.9f, 2.1f);
        audio.StopBGMusic();
        audio.PlaySound(2);
        audio.PlayBGMusic();
        Assert.Equal((2, true), (audio.bgdChannel.pSoundID, audio.bgdChannel.audioSource.IsPlaying));
    }

    [Fact]
    public void A_storm_of_effects_stays_a_few_voices()
    {
        for (int id = 100; id < 120; id++) Sound(id, EAudioType.Effect, 1);
        float[] Heard() => [.. Enumerable.Range(100, 20).Select(id => audio.PlaySoundWithTimeScale(id, 1)).Where(static c => c)
            .Select(static c => c.audioSource.Volume)];
        var volumes = Heard();
        Assert.Equal((12, 1f), (volumes.Length, volumes[0]));
        Assert.InRange(volumes[^1], .1f, .5f);
        Assert.Empty(Heard());
        game.Run(1.1f);
        Assert.Equal(12, Heard().Length);
        Assert.Null(audio.PlaySoundWithTimeScale(100, 1));
    }

    [Fact]
    public void Effects_use_their_channels_again()
    {
        var first = audio.PlaySound(3);
        var second = audio.PlaySound(3);
        Assert.NotSame(first, second);
        game.Run(2);
        Assert.Same(second, audio.PlaySound(3));
        var node = new Node("ship", game.Root);
        var bound = audio.PlaySound(3, node);
        Assert.Same(first, bound);
        audio.StopSound(3);
        Assert.True(bound.audioSource.IsPlaying);
        game.Run(.05f);
        Assert.False(bound.audioSource.IsPlaying);
    }

    [Fact]
    public void Muted_sounds_stay_muted_after_a_restart()
    {
        PrefsManager.Instance.SaveInt(PrefsType.Voice, 0);
        try
        {
            audio.OnInit();
            Assert.Equal((0f, 1f), (audio.PlaySound(4).audioSource.Volume, audio.PlaySound(2).param.volume));
            audio.SetSoundEffectVolume(1);
            Assert.Equal(1, audio.uiChannel.audioSource.Volume);
        }
        finally { PrefsManager.Instance.DeleteKey(PrefsType.Voice); }
        Assert.Null(audio.PlaySound(99));
    }

    [Fact]
    public void Sounds_of_a_clip_start_one_at_a_time_and_the_newest_first()
    {
        Sound(5, EAudioType.UI, 1);
        var player = game.Root.Add<SimplePlaySoundCtrl>();
        (player._soundList, player._eventList) = ([4, 5], [-2, 70]);
        foreach (int number in new[] { -2, 70, 80 }) player.OnAnimation(number);
        game.Run(.15f);
        Assert.Equal(5, audio.uiChannel.pSoundID);
        game.Run(.1f);
        Assert.Equal(4, audio.uiChannel.pSoundID);
    }
}
