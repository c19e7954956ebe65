using System.Collections;
using System.Numerics;

namespace Yunfan.Game;

/// <summary>
/// What tours can do on a map. With the pointer alone, "seek" drags the map until a thing lies in the middle, and taps it.
/// <code>
/// seek building 201              the player's first building of this kind
/// seek point 101017              a point of the world map, or of the map of all chapters
/// seek item 101068               an item on the first tab of the open bag
/// seek building5                 any node that a map or a wide page holds
/// </code>
/// </summary>
public static class MapTourCommands
{
    const int MostDrags = 40, FramesOfADrag = 3;
    const float Near = .2f, LongestDrag = .4f, Rest = .3f;

    static readonly float[] parts = [.5f, .35f, .65f, .2f, .8f, .9f];

    public static void Add() => Tour.Commands["seek"] = words => words.Split(' ') switch
    {
        ["building", var kind] => Seek(() => PixelOfBuilding(int.Parse(kind))),
        ["point", var id] => Seek(() => PixelOfPoint(int.Parse(id))),
        ["item", var id] => SeekInBag(int.Parse(id)),
        _ => Seek(() => PixelOf(Tour.Find(words))),
    };

    /// <summary>A list makes only the cells that are in sight. The search goes downwards.</summary>
    static IEnumerator SeekInBag(int item)
    {
        string cell = $"BagUI/scrollItemList/{BagConfig.Instance.GetBagItemListByIndex(0).FindIndex(held => held.Config.id == item)}";
        var way = new Vector2(0, Screen.Width * LongestDrag);
        for (int drags = 0; drags < MostDrags && !Tour.Find(cell); drags++) yield return Drag((Screen.Size - way) / 2, way);
        for (var seek = Seek(() => PixelOf(Tour.Find(cell))); seek.MoveNext();) yield return seek.Current;
    }

    static IEnumerator Seek(Func<Vector2> pixel)
    {
        var middle = Screen.Size / 2;
        yield return new Seconds(Rest, real: true);
        for (int drags = 0; drags < MostDrags && (middle - pixel()).Length() > Screen.Width * Near; drags++)
        {
            var (before, way) = (pixel(), middle - pixel());
            way *= MathF.Min(1, Screen.Width * LongestDrag / way.Length());
            yield return Drag(middle - way / 2, way);
            // At the map's edge it comes no nearer.
            if (Vector2.Distance(before, pixel()) < 1) break;
        }
        yield return BattleTourCommands.Swipe(pixel(), default, frames: 0);
    }

    /// <summary>The finger rests before it lets go, so that the map does not glide on.</summary>
    static IEnumerator Drag(Vector2 from, Vector2 way)
    {
        Pointer.Press(from);
        for (int frame = 1; frame <= FramesOfADrag; frame++)
        {
            yield return null;
            Pointer.Move(from + way * frame / FramesOfADrag);
        }
        yield return new Seconds(Rest, real: true);
        Pointer.Release(from + way);
        yield return new Seconds(Rest, real: true);
    }

    static Vector2 PixelOfBuilding(int kind)
    {
        var building = LCModel.Instance.GetPlayerFirstBuildingByBuildingID(kind, false) ?? throw NotThere();
        var item = LCMgr.Instance.GetMainModule<LCModuleBuildingBasic>().GetBuildingBasicItem(building.pObjID);
        item.GetSpriteLeftBottomRightTop(out var low, out var high);
        var (camera, touch) = (MainCityDragCtrl.Instance.pCamera, LCMgr.Instance.GetMainModule<LCModuleBuildingTouchCtrl>());
        // Its neighbours and the bubbles over them hide parts of it.
        foreach (float up in parts)
            foreach (float right in parts)
            {
                var place = low + (high - low) * new Vector2(right, up);
                bool isFree = Pointer.Picture.At(camera.WorldToScreen(place)).FirstOrDefault()?.Node.GetInParents<ButtonScaler>() == null;
                if (isFree && touch.BuildingAt(place) == item) return camera.WorldToScreen(place);
            }
        return camera.WorldToScreen((low + high) / 2);
    }

    static Vector2 PixelOfPoint(int id)
    {
        if (UIManager.Instance.isOpenPage(nameof(SeaChapterMainUI))) return PixelOfChapterPoint(id);
        var map = NWMgr.Instance;
        if (!map.GetCellCoordByWorldPointID(id, out var cell)) throw NotThere();
        return map.GetCamera().WorldToScreen(map.pMapHelper.LocalPosOf(cell) + new Vector2(0, .5f));
    }

    static Vector2 PixelOfChapterPoint(int id)
    {
        var map = SCMgr.Instance;
        if (!map.pMapHelper.GetCellCoordByWorldPointID(id, out var cell)) throw NotThere();
        return map.pMapDragCtrl.pCamera.WorldToScreen(map.pMapHelper.LocalPosOf(cell));
    }

    static Vector2 PixelOf(Node node) => node ? Camera.PixelOf(node) : throw NotThere();

    static InvalidOperationException NotThere() => new("it is not there");
}
