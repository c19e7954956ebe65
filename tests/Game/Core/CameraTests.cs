using System.Numerics;

namespace Yunfan.Game.Tests;

public sealed class CameraTests : IDisposable
{
    readonly RootFixture game = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_following_camera_stays_in_its_room_and_comes_to_rest_after_a_shake()
    {
        var camera = new Node("camera", game.Root).Add<CameraControlM>();
        (camera.target, camera.room) = (new("hero", game.Root) { Position = new(50, 5, 0) }, new(-10, 10, -10, 10));
        game.Run(.1f);
        Assert.InRange(camera.Node.Position.X, .1f, 9);

        camera.Shake(3, .5f);
        game.Run(3);
        Assert.Equal(new Vector3(10, 5, 0), camera.Node.Position);
    }

    [Fact]
    public void One_finger_pans_and_two_zoom_within_the_range()
    {
        var camera = new Node("camera", game.Root).Add<Camera>();
        camera.Node.Add<CameraController>();
        void Slide(int finger, float from, float to)
        {
            Pointer.Press(new(from, 0), finger);
            game.Run(.1f);
            Pointer.Move(new(to, 0), finger);
            game.Run(.1f);
        }

        Slide(0, 300, 200);
        Slide(1, 400, 600);
        Assert.Equal((5, 635), (camera.Node.Position.X, camera.OrthographicSize));
    }

    [Fact]
    public void A_curve_is_drawn_between_its_nodes()
    {
        var node = new Node("curve", game.Root);
        var (line, curve) = (node.Add<Line>(), node.Add<Bezier>());
        (curve.pControlPos, curve.pEndPos, curve._segmentNum) = (new(10, 20, 0), new(20, 0, 0), 2);
        game.Run(.1f);
        Assert.Equal([new(10, 10), new(20, 0)], line.Points);
    }
}
