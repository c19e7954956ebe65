namespace Yunfan.Game;

public class GuideTaskModel : Proxy<GuideTaskModel>
{
    /// <summary>What explains the sea to somebody who taps its task there.</summary>
    public int SeaMainClickGuide => 0;

    public void TryPlayChapterGuide() { }
}
