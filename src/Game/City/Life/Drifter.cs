using System.Numerics;

namespace Yunfan.Game;

/// <summary>A ship or a cloud by the player's island. It goes a straight way, fades at its end and begins again.</summary>
public sealed class Drifter : Component
{
    /// <summary>The ends of its way, seen from the island's middle; the coast is at 1.</summary>
    public Vector2 From, To;
    /// <summary>Seconds for the way, and what part of it is done at the start.</summary>
    public float Time = 60, Start;
    /// <summary>How high it bobs.</summary>
    public float Bob;

    const float Fade = .06f, BobTime = 3;

    SpriteRenderer picture;

    protected override void OnCreated()
    {
        picture = Get<SpriteRenderer>();
        picture.FlipX = To.X < From.X;
    }

    protected override void OnFrame()
    {
        var island = LCMgr.Instance.GetMainCitySize() / 2;
        float way = (Start + (float)(Clock.Now / Time)) % 1, turn = (float)(Clock.Now / BobTime % 1) * MathF.Tau;
        Node.Position = new(LCMgr.Instance.GetMainCityPos() + Vector2.Lerp(From, To, way) * island + new Vector2(0, MathF.Sin(turn) * Bob), 0);
        // At sea the island is the one that moves.
        picture.Color = picture.Color.Alpha(LCMgr.IsSeaStage(LCMgr.Instance.pLCStage) ? 0 : Math.Clamp(MathF.Min(way, 1 - way) / Fade, 0, 1));
    }
}
