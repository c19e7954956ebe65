using System.Numerics;

namespace Yunfan.Game.Tests;

public class MotionTests : IDisposable
{
    readonly RootFixture game = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_motion_can_forbid_others_for_the_next_call()
    {
        var node = new Node("panel");
        var a = node.Add<XAnimation>();
        (a.AnimationId, a.m_type, a.end_scale, a.delay, a.total_time, a.NextBanList, a.EndAnimation)
            = (1, XAnimation.Type.Scale, new(3), .5f, 1, [2], true);
        var b = node.Add<XAnimation>();
        (b.AnimationId, b.m_type, b.end_pos) = (2, XAnimation.Type.Translation, new(.5f, 0));
        var animator = node.Add<XAnimator>();
        animator.m_List = [a, b];
        node.SetParent(game.Root);
        Assert.Equal((true, false, true), (animator.PlayAndRelated(1, true), animator.PlayAndRelated(2, true), animator.PlayAndRelated(2, false)));
        game.Run(.5f);
        Assert.Equal(1, node.LocalScale.X, .1f);
        game.Run(.5f);
        Assert.Equal(2, node.LocalScale.X, .1f);
        game.Run(1);
        Assert.Equal((3f, 360f), (node.LocalScale.X, node.LocalPosition.X));
    }

    [Fact]
    public void A_motion_without_length_is_at_its_end_at_once()
    {
        var node = new Node("panel", game.Root);
        var jump = node.Add<XAnimation>();
        (jump.AnimationId, jump.end_pos, jump.total_time) = (1, new(.5f, 0), 0);
        var animator = node.Add<XAnimator>();
        animator.m_List = [jump];
        animator.PlayAndRelated(1, false);
        game.Run(.1f);
        Assert.Equal(360, node.LocalPosition.X);
    }

    [Fact]
    public void A_picture_is_out_of_view_when_nothing_of_it_can_be_seen()
    {
        var renderer = new Node("ship", game.Root).Add<SpriteRenderer>();
        renderer.Sprite = Sprite.Of(new Texture(200, 100), 100);
        Assert.Equal(new Vector4(-1, 1, -.5f, .5f), SpriteRendererHelper.CalSpriteRange(renderer));
        Assert.Equal(new Vector2(0, .5f), SpriteRendererHelper.CalSpritePivotOffsetByPivot(renderer.Sprite, new(.5f, 0)));
        var camera = Camera.Of(game.Root);
        float edge = camera.ViewportToWorld(Vector2.One).X;
        renderer.Node.LocalPosition = new(edge + .9f, 0, 0);
        Assert.False(SpriteRendererHelper.IsOutCameraViewportXY(renderer, camera));
        renderer.Node.LocalPosition = new(edge + 1.1f, 0, 0);
        Assert.True(SpriteRendererHelper.IsOutCameraViewportXY(renderer, camera));
        var fit = renderer.Node.Add<SpriteRendererExtraCtrl>();
        (fit.ExpectSize, fit.ControlX, fit.ControlY) = (new(100), true, true);
        fit.SetSprite(Sprite.Of(new Texture(50, 200)));
        Assert.Equal(.5f, renderer.Node.LocalScale.X);
    }
}
