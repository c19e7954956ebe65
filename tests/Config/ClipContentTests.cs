using Yunfan.ContentBuild;

namespace Yunfan.Tests;

public class ClipContentTests
{
    [Fact]
    public void Clips_report_what_the_game_waits_for()
    {
        var problems = new List<Problem>();
        ClipCheck.Run(Folders.Find().Sources, problems);
        Assert.Empty(problems);
    }

    [Fact]
    public void A_clip_without_its_event_is_named_with_its_line()
    {
        var sources = Directory.CreateTempSubdirectory();
        try
        {
            var clips = sources.CreateSubdirectory("clips").FullName;
            File.WriteAllText(Path.Combine(clips, "a.clips"), "table A\nclip out 1\n  event -2 1\n");
            File.WriteAllText(Path.Combine(clips, "awaited.txt"), "# who waits\nout -1\nin -2\n");
            var problems = new List<Problem>();
            ClipCheck.Run(sources.FullName, problems);
            Assert.Equal(["clips/awaited.txt:2: out never reports -1", "clips/awaited.txt:3: there is no clip in"],
                problems.Select(p => p.ToString()));
        }
        finally { sources.Delete(recursive: true); }
    }
}
