using System.Numerics;

namespace Yunfan.Game;

/// <summary>During the carnival the city's shops hop, and their coins fly to the sum on the page.</summary>
public sealed class CarnivalUI_FlyItems : Component
{
    const float Hop = 50;

    /// <summary>What is copied for each coin, and where the coins go.</summary>
    public Node coin, endPos;

    /// <summary>Seconds between two shops.</summary>
    public float gap = .3f;

    float timeLeft, gapTime;

    public void Play(float totleTime) => (timeLeft, gapTime) = (totleTime, 0);

    protected override void OnFrame()
    {
        if ((timeLeft -= Clock.Delta) <= 0 || (gapTime += Clock.Delta) < gap) return;
        gapTime = 0;
        var shops = LCMgr.Instance.GetMainModule<LCModuleBuildingUI>()?.Shops.ToList() ?? [];
        if (shops.Count == 0) return;
        var random = LCModel.Instance.pRandomHelper;
        Burst(shops[random.RangeInt(0, shops.Count)], coins: shops.Count < 3 ? 1 : random.RangeInt(1, 3));
    }

    void Burst(LCBuildingUIItem shop, int coins)
    {
        var buildings = LCMgr.Instance.GetMainModule<LCModuleBuildingBasic>().pBuildingItemDic;
        if (buildings.GetValueOrDefault(shop.GetBuildingObjID()) is not { } building) return;
        var house = building.Node;
        var start = Utils.LBPixelPosToWorldPosition2(Utils.MainCityWorld2Screen(shop.Node.Position).AsVector2());
        Tween.Sequence().Append(house.ScaleTo(.9f, .15f)).Append(house.ScaleTo(1.2f, .3f)).Append(house.ScaleTo(1, .1f));
        for (int i = 0; i < coins; i++) Tween.Call(.45f + .1f * i, () => Fly(start)).SetOwner(this);
    }

    void Fly(Vector2 start)
    {
        var piece = coin.Copy(Node);
        piece.Active = true;
        (piece.Position, piece.LocalScale) = (new(start, Node.Position.Z), Vector3.Zero);
        var place = piece.Box.AnchoredPosition;
        piece.ScaleTo(1, .5f);
        Tween.Sequence().Append(piece.Box.SlideTo(place with { Y = place.Y + Hop }, .3f)).Append(piece.Box.SlideTo(place, .4f)).Wait(.1f)
            .Append(piece.MoveToWorld(endPos.Middle, 1)).OnComplete(piece.Destroy).SetOwner(this);
    }
}
