using Yunfan.Game;

namespace Yunfan.Tests;

/// <summary>What is heard on the way through the game. There is no sound device here, and nothing minds.</summary>
[Collection(ClientCollection.Name)]
public sealed class SoundTests : IDisposable
{
    readonly GameRun run = new();

    public void Dispose() => run.Dispose();

    [Fact]
    public void The_city_has_its_music_and_buttons_click()
    {
        var audio = AudioManager.Instance;
        run.EnterCity();
        run.Until(() => audio.bgdChannel.pSoundID == 57 && audio.bgdChannel.audioSource.IsPlaying, "the music of the city plays");
        run.Do("""
            open BagUI
            sleep 1
            click BagUI/btn_close
            """);
        run.Until(() => audio.uiChannel.pSoundID == 73, "the click is heard");
        Assert.Equal([], run.Problems);
    }
}
