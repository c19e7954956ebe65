namespace Yunfan.Tests;

/// <summary>What is heard on the way through the game. There is no sound device here, and nothing minds.</summary>
public sealed class SoundTests : PlayTest
{
    [Fact]
    public void The_city_has_its_music_and_buttons_click()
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
    }
}
