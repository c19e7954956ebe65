using Yunfan.Engine;


namespace Yunfan.Tests;

public class SceneTests : IDisposable
{
    public void Dispose() => Loop.Reset();

    sealed class Diary : Component
    {
        public readonly List<string> Lines = [];
        public Diary Friend { get; set; }
        protected override void OnCreated() => Lines.Add("created");
        protected override void OnActivated() => Lines.Add("on");
        protected override void OnFirstFrame() => Lines.Add("first");
        protected override void OnFrame() => Lines.Add("frame");
        protected override void OnDeactivated() => Lines.Add("off");
        protected override void OnDisposed() => Lines.Add("gone");
    }

    [Fact]
    public void A_node_lives_only_while_it_is_active_in_the_scene()
    {
        var node = new Node("a") { Active = false };
        var diary = node.Add<Diary>();
        node.SetParent(Scene.Keep);
        Loop.Step(.1f);
        Assert.Empty(diary.Lines);
        node.Active = true;
        Loop.Step(.1f);
        node.Destroy();
        Assert.True(node, "it leaves at the frame's end");
        Loop.Step(.1f);
        Assert.Equal("created on first frame frame off gone", string.Join(' ', diary.Lines));
    }

    [Fact]
    public void A_destroyed_node_is_missing_everywhere_and_harmless()
    {
        var node = new Node("a", Scene.Keep);
        var diary = node.Add<Diary>();
        node.MoveTo(new(100, 0, 0), 1);
        node.Destroy();
        Loop.Step(.1f);
        Assert.True(node == null && diary == null && !diary);
        node.Active = true;
        node.SetParent(Scene.Keep);
        node.LocalPosition = new(1, 2, 3);
        diary.StartRoutine(Enumerable.Empty<object>().GetEnumerator());
        Loop.Step(.1f);
        Assert.Equal(0, Scene.Keep.ChildCount);
    }

    [Fact]
    public void A_copy_refers_to_its_own_parts()
    {
        var node = new Node("a");
        var child = new Node("b", node).Add<Diary>();
        node.Add<Diary>().Friend = child;
        var copy = node.Copy(Scene.Keep);
        Assert.Same(copy.Find("b").Get<Diary>(), copy.Get<Diary>().Friend);
    }

    [Fact]
    public void An_error_in_one_component_is_logged_and_the_frame_goes_on()
    {
        var errors = new List<string>();
        void Take(string message, string stack, LogLevel level) => errors.Add(message);
        Log.Written += Take;
        var node = new Node("a", Scene.Keep);
        node.Add<Broken>();
        var diary = node.Add<Diary>();
        Loop.Step(.1f);
        Log.Written -= Take;
        Assert.Contains("frame", diary.Lines);
        Assert.Contains("Broken.OnFrame on a", Assert.Single(errors));
    }

    sealed class Broken : Component
    {
        protected override void OnFrame() => throw new InvalidOperationException("no");
    }
}
