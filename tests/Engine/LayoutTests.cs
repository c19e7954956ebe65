using System.Numerics;
using Yunfan.Engine;

namespace Yunfan.Tests;

public class LayoutTests : IDisposable
{
    public void Dispose() => Loop.Reset();

    public sealed class Wire : Component
    {
        public Label Target;
        public List<Node> All = [];
        public int Count;
    }

    static LayoutLibrary Library(string text)
    {
        ComponentTypes.Add(typeof(LayoutTests).Assembly);
        var library = new LayoutLibrary();
        library.Add(text, "test.layout");
        return library;
    }

    [Fact]
    public void A_page_is_built_from_shared_kinds_with_slots()
    {
        var page = Library("""
            define Frame(title)
              node Frame size=600,800
                node Title hang=top at=0,-20 size=200,40 +Label text=${title}$5
                node Body stretch=10,10,10,60
                  slot
            define Button(text, width=200)
              node size=$width,60 +Wire target=Text
                node Text stretch=0 +Label text=$text
            page TestUI
              Frame title="背 包"
                Button @btnA text=甲 at=0,100
                Button @btnB text=乙 width=300
                  +Wire count=123456789 all=btnA,btnB
                  node Mark
            """).Build("TestUI");
        page.SetParent(Scene.Keep);
        var body = page.Find("Frame/Body");
        Assert.Equal("背 包$5", page.Find("Frame/Title").Get<Label>().Text);
        Assert.Equal(new Vector2(580, 730), body.Box.Size);
        Assert.Equal(["btnA", "btnB"], body.Children.Select(c => c.Get<LayoutKey>().Key));
        var wire = body.Find("btnB").Get<Wire>();
        Assert.Equal(("乙", 123456789, 2, 300f), (wire.Target.Text, wire.Count, wire.All.Count, body.Find("btnB").Box.Width));
        // A kind without a slot carries what stands below its use.
        Assert.Equal(["Text", "Mark"], body.Find("btnB").Children.Select(c => c.Name));
        Assert.Equal("甲", body.Find("btnA").Get<Wire>().Target.Text);
    }

    [Theory]
    [InlineData("page A\n  node +Nothing", "test.layout(2): there is no component 'Nothing'")]
    [InlineData("page A\n  node\n    +Label colr=#fff", "test.layout(3): Label has no setting 'colr'")]
    [InlineData("page A\n  node size=12", "test.layout(2): size=12 should be 2 numbers")]
    [InlineData("page A\n  node active=none", "test.layout(2): active=none should be yes or no")]
    [InlineData("page A\n  node +Label FontSize=30,5", "test.layout(2): FontSize=30,5: cannot be read as Single")]
    [InlineData("define K(a, a)\n  node", "test.layout(1): two settings of a kind have the same name")]
    [InlineData("page A\n  Box", "test.layout(2): there is no kind 'Box'")]
    [InlineData("page A\n  node +Wire target=x", "test.layout(2): target=x: no node has this name")]
    public void A_mistake_is_named_with_file_and_line(string text, string message) =>
        Assert.Equal(message, Assert.Throws<ContentException>(() => Library(text).Build("A")).Message);
}
