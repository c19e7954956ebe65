namespace Yunfan.Tests;

/// <summary>What is heard on the way through the game. There is no sound device here, and nothing minds.</summary>
public sealed class SoundTests : PlayTest
{
    [Fact]
    public void City_and_sea_have_their_music_and_buttons_click()
    {
        var audio = AudioManager.Instance;
        game.EnterCity();
        game.Until(() => audio.bgdChannel.pSoundID == 57 && audio.bgdChannel.audioSource.IsPlaying, "the music of the city plays");
        game.Do("""
            open BagUI
            sleep 1
            click BagUI/btn_close
            """);
        game.Until(() => audio.uiChannel.pSoundID == 73, "the click is heard");
        game.Do("wait MainUI\nclick tabSea\nwait SeaMainUI");
        game.Until(() => audio.bgdChannel.pSoundID == 61 && audio.bgdChannel.audioSource.IsPlaying, "the sea has music of its own");
        game.Do("sleep 2\nclick SeaMainUI/btnReturn\nwait MainUI");
        game.Until(() => audio.bgdChannel.pSoundID == 57, "the city has its own again");
    }

    [Fact]
    public void An_effect_sounds_at_its_first_use_and_who_switches_the_sounds_on_hears_it()
    {
        var audio = AudioManager.Instance;
        game.EnterCity();
        Assert.True(audio.PlaySound(69).audioSource.IsPlaying);
        game.Do("open SetUI\nclick SetUI/voice\nsleep 1");
        Assert.Equal(0, audio.uiChannel.audioSource.Volume);
        game.Do("click SetUI/voice");
        Assert.Equal((73, true, 1f), (audio.uiChannel.pSoundID, audio.uiChannel.audioSource.IsPlaying, audio.uiChannel.audioSource.Volume));
    }

    [Fact]
    public void A_hero_greets_whoever_opens_his_page()
    {
        var speech = AudioManager.Instance.talkChannel;
        game.EnterCity();
        game.Do("""
            gm hero add 1003
            sleep 1
            click MainUI/Off#1
            wait PersonUI
            sleep .5
            click PersonUI/PersonList/0
            wait PersonFunctionUI2022
            """);
        game.Until(() => speech.pSoundID is 93 or 96 && speech.audioSource.IsPlaying, "the farmer speaks with her bright voice");
    }
}
