namespace Yunfan.Game;

/// <summary>Something that goes on with time, for whoever tunes a look.</summary>
public abstract class DemoEffect : Component
{
    float time;

    protected abstract void Show(float time);

    protected override void OnFrame()
    {
        Show(time);
        time += Clock.Delta;
    }

    /// <summary>From 0 to 1 and back, so many half waves a second.</summary>
    protected static float Wave(float halfWaves) => (float.SinPi(halfWaves) + 1) / 2;
}

/// <summary>Lets the picture above its node fade to black and back, glow blue, and tremble in every other second.</summary>
public sealed class DemoAttackedEffect : DemoEffect
{
    Graphic body;
    System.Numerics.Vector3 size;

    protected override void OnFirstFrame()
    {
        body = Node.Parent.GetInParents<Graphic>();
        body.Material = new();
        size = body.Node.LocalScale;
    }

    protected override void Show(float time)
    {
        body.Color = Color.Lerp(Color.Black, Color.White, Wave(time / 4));
        body.Material.Flash = new Color(64, 128, 255).Alpha(Wave(time + .5f) / 2);
        body.Node.LocalScale = float.CosPi(time) > 0 ? size * float.Lerp(.95f, 1.05f, Wave(5 * time)) : size;
    }
}

/// <summary>Dissolves its picture and brings it back.</summary>
public sealed class DemoDissolveTick : DemoEffect
{
    protected override void OnFirstFrame() => Get<Graphic>().Material = new();
    protected override void Show(float time) => Get<Graphic>().Material.Alpha = Math.Clamp(1.25f - 1.5f * Wave(time / 4), 0, 1);
}

/// <summary>Hands the colours of the pictures below its node on from one to the next, ten times a second.</summary>
public sealed class DemoTeamColor : DemoEffect
{
    const float Turn = .1f;

    float next = Turn;

    protected override void Show(float time)
    {
        if (time <= next) return;
        next = time + Turn;
        var parts = Node.Children.Select(static child => child.Get<Graphic>()).ToArray();
        var colors = Array.ConvertAll(parts, static part => part.Color);
        for (int i = 0; i < parts.Length; i++) parts[i].Color = colors[(i + parts.Length - 1) % parts.Length];
    }
}
