using System.Numerics;

namespace Yunfan.Tests;

/// <summary>The base of tests on the world map.</summary>
public abstract class WorldTest : PlayTest
{
    protected const string AllianceTab = "click tabAlliance\nwait CampUI\nclick CampUI/btn_war\ngone CampUI\nsleep .6";

    protected static NWorldModel World => NWorldModel.Instance;
    protected static NWMgr Map => NWMgr.Instance;
    protected static MapDragCtrl Camera => Map.GetMapDragCtrl();
    protected static CampLineVo FirstFleet => World.MeCampQueuePosDataList[0].line_data;

    /// <summary>A member of the first alliance, with a team of this level, looks at his home.</summary>
    protected void EnterWorld(int heroLevel = 60)
    {
        game.EnterCity();
        game.Do($"gm alliance join 1\ngm hero team {heroLevel}\nsleep .3\n{AllianceTab}");
    }

    protected static Vector2 PlaceOf(int point) =>
        Map.GetCellCoordByWorldPointID(point, out var cell) ? Map.pMapHelper.LocalPosOf(cell) : throw new ArgumentException($"no point {point}");

    /// <summary>Brings a point of the map into the middle and taps it.</summary>
    protected void Tap(int point)
    {
        Map.JumpByID(point, 0);
        game.Pass(.2f);
        TapAt(PlaceOf(point) + new Vector2(0, .5f));
    }

    protected void TapAt(Vector2 place)
    {
        var pixel = Map.GetCamera().WorldToScreen(place);
        Pointer.Press(pixel);
        game.Pass(.05f);
        Pointer.Release(pixel);
        game.Pass(.5f);
    }

    /// <summary>A mine of the own alliance that nobody holds or sails to.</summary>
    protected TableNWResPointInfo FreeMine(int type = WorldRules.Oil) => OnServer(player => TableDataManager.GetAll<TableNWResPointInfo>().First(
        mine => mine.type == type && mine.campId == 1 && !player.Realm.AllMarches().Exists(march => march.Target == mine.id)));

    protected void SetOut(int target, int team = 0)
    {
        var type = WorldRules.Mine(target) != null ? Line_move_type.MoveRes : Line_move_type.MoveTrade;
        NWorldSystem.Instance.SendCampStartMoveLine(target, type, team, PersonModel.Instance.GetFightData(team));
        game.Pass(.2f);
    }

    /// <summary>Lets the time pass that the first fleet has left of what it is doing.</summary>
    protected void FinishLeg()
    {
        game.Skip(TimeSpan.FromSeconds(FirstFleet.pEndTime - Deadline.Now - .1));
        game.Pass(.3f);
    }
}
