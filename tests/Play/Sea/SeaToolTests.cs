using System.Numerics;

namespace Yunfan.Tests;

/// <summary>What the sea has for testers and for scenes to come.</summary>
public sealed class SeaToolTests : PlayTest
{
    [Fact]
    public void In_the_prototype_a_struck_island_hops_from_the_struck_side_turns_and_throws_the_player_back()
    {
        game.EnterCity();
        game.Do("sleep 1\nsea3d\nwait Sea3DUI\ngone MapLoadingUI");
        var (own, large) = (Sea3DMgr.Instance.playerIsland, Sea3DMgr.Instance.Islands[1]);
        large.Node.LocalRotation = 90;
        Pointer.Press(new(360, 640));
        game.Pass(.1f);
        Pointer.Move(new(560, 640));
        game.Until(() => large.itemList.Exists(cell => cell.Height > 0), "the large island is struck");
        Assert.All(large.itemList, cell => Assert.Equal(cell.pCellCoord.y == 7, cell.Height > 0));
        Assert.True(own.Velocity.X < 0 && large.Velocity.X > 0);
        game.Pass(.3f);
        game.Shoot("sea-prototype");
        // The blow fell a little below its middle.
        Assert.InRange(large.Node.LocalRotation, 90.1f, 95);
        Pointer.Release(new(560, 640));

        game.Do("click btnReturn\nwait MainUI\nclick btnBag\nwait BagUI");
        Assert.False(Scene.IsLoaded(Sea3DMgr.SceneName));
    }

    [Fact]
    public void A_camera_of_its_own_catches_up_with_two_nodes_and_lets_go_for_a_tween()
    {
        var (rig, a, b) = (new Node("rig", Scene.Keep), new Node("a", Scene.Keep), new Node("b", Scene.Keep) { Position = new(40, 20, 0) });
        new Node("SeaCamera", rig).Add<Camera>();
        var camera = new SeaCameraMgr();
        camera.Init(rig);
        camera.SetFollowTransform([a, b], 0, 5, 10);
        camera.OnTick(1);
        Assert.Equal((SeaCameraMgr.E_FollowState.moveTo, new Vector3(8, 6, 0)), (camera.GetFollowState(), rig.Position));
        camera.OnTick(1);
        camera.OnTick(1);
        Assert.Equal((SeaCameraMgr.E_FollowState.follow, new Vector3(20, 15, 0)), (camera.GetFollowState(), rig.Position));

        camera.SetPosTween(-3, 0, .5f);
        camera.SetSizeTween(9, .5f, () => Assert.Fail("it was replaced"));
        camera.SetSizeTween(7, .5f);
        game.Pass(1);
        camera.OnTick(1);
        Assert.Equal((new Vector3(-3, 0, 0), 7), (rig.Position, camera.GetSize()));
    }

    [Fact]
    public void The_grid_marks_the_cell_below_a_walker()
    {
        var (root, walker) = (new Node("grid", Scene.Keep), new Node("walker", Scene.Keep).Add<MapNPC>());
        new Node("cell", root).Add<SeaGridItemCtrl>();
        root.Add(new SeaGridCtrl { _cellSize = new(2, 1), _xCount = 3, _yCount = 2, _objTestCur = walker.Node });
        walker.SetMapPath((MapGridPath)root.Add(new MapGridPath { _offsets = [0, 0, 1, 1.5f] }));
        walker.Run();
        foreach (string cell in new[] { "0,0", "2,1", "0,0" })
            game.Until(() => root.Children.Where(item => item.LocalScale.X < 1).Select(item => item.Name).SequenceEqual([cell]), $"he is on {cell}");
    }
}
