namespace Yunfan.Game;

/// <summary>A light that comes up when its node is switched on, fades, and switches it off again.</summary>
public sealed class Flash : Component
{
    public float Seconds = .45f;

    protected override void OnActivated()
    {
        if (Get<Graphic>() is not { } light) return;
        light.KillTweens();
        light.Color = light.Color.Alpha(1);
        light.FadeTo(0, Seconds, Ease.InQuad).OnComplete(() => Node.Active = false);
    }
}
