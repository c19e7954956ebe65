using Yunfan.ContentBuild;
using Yunfan.Engine;

namespace Yunfan.Tests;

public class PopUpCheckTests
{
    [Theory]
    [InlineData(640, 0)]
    [InlineData(660, 1)]
    [InlineData(700, 2)]    // and the edge cuts its knob
    public void Wide_pop_ups_are_refused(int width, int problems)
    {
        var layouts = new LayoutLibrary();
        layouts.Add($"""
            page Wide
              node Mask stretch=0 +Image
              node Window size={width},400 +Image
                node Close hang=right-top at=18,20 size=60,64 +Image
            """, "test");
        var page = layouts.Build("Wide");
        page.FindDeep("Window").Get<Image>().Sprite = new() { Name = "Common/panel" };
        page.FindDeep("Close").Get<Image>().Sprite = new() { Name = "Common/knob_close" };
        Assert.Equal(problems, PopUpCheck.ProblemsOf(page).Count());
    }
}
