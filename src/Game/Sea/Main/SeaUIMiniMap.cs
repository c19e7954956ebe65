using System.Numerics;

namespace Yunfan.Game;

/// <summary>The whole sea in small: a point for each island that is left, and one for the player, with an arrow while he steers.</summary>
public sealed class SeaUIMiniMap : Component
{
    /// <summary>Holds the points; its size is the sea's.</summary>
    public Node tsfParent;
    public Node tsfPlayer, tsfArrow, tsfPortal;

    readonly AssetPoolHelper assetPool = new();
    readonly List<(Node Point, LCCityCtrl Island, SeaIslandVo Data)> itemList = [];

    public void SetData()
    {
        foreach (var item in itemList) assetPool.SaveObjToPool(item.Point);
        itemList.Clear();
        foreach (var island in LCMgr.Instance.GetAllNPCIslandList())
        {
            var data = island.pSeaIslandVo;
            if (data.pIsFinish) continue;
            assetPool.GetObjFromPool(SeaConfig.Basic.pMiniMapInfo.pItemResID, tsfParent, tsfParent, out Image point);
            point.Sprite = SpriteManager.GetSeaMiniMapSprite(PictureOf(data));
            itemList.Add((point.Node, island, data));
        }
        tsfPlayer.SetLast();
        OnFrame();
    }

    static string PictureOf(SeaIslandVo island) => island.pEventVo.pEventType switch
    {
        IslandEventType.IslandDrift => "point_drift",
        IslandEventType.IslandTreasure => "point_treasure",
        IslandEventType.IslandHelper => "point_helper",
        _ => island.pIsBossIsland ? "point_boss" : "point_enemy",
    };

    protected override void OnFrame()
    {
        var sea = LCMgr.Instance;
        if (!sea.pMainCityCtrl) return;
        Place(tsfPlayer, sea.pMainCityCtrl.Node);
        Place(tsfPortal, sea.pPortal);
        foreach (var (point, island, data) in itemList) Place(point, island && !data.pIsFinish ? island.Node : null);
        var engine = sea.pMainCityCtrl.pMoveEngine;
        tsfArrow.Active = engine.pEngineMoving;
        tsfArrow.LocalRotation = float.RadiansToDegrees(MathF.Atan2(engine.pEngineMovingDir.Y, engine.pEngineMovingDir.X));
    }

    void Place(Node point, Node thing)
    {
        point.Active = thing && thing.Active;
        if (point.Active) point.Box.AnchoredPosition = GetUILocalPosFromWorldLocalPos(thing.ToWorld(default));
    }

    public Vector2 GetUILocalPosFromWorldLocalPos(Vector2 world)
    {
        var range = SeaConfig.Basic.pSeaRangeInfo.pMaxMapRange;
        Vector2 corner = new(range.X, range.Z), mapLength = new Vector2(range.Y, range.W) - corner;
        return ((world - corner) / mapLength - new Vector2(.5f)) * tsfParent.Box.Size;
    }
}
