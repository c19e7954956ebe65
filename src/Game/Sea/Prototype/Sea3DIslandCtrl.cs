using System.Collections;
using System.Numerics;

namespace Yunfan.Game;

/// <summary>An island of the prototype: its cells, and its weight.</summary>
public sealed partial class Sea3DIslandCtrl : Component
{
    readonly AssetPoolHelper assetPool = new();

    public Sea3DIslandVo data { get; private set; }
    public List<Sea3DCellItem> itemList { get; } = [];

    Vector2 Step => data.Info.pCellSize + data.Info.pCellSpace;

    public void SetData(Sea3DIslandVo island)
    {
        (data, Node.LocalPosition) = (island, island.tendPos.AsVector3());
        foreach (var coord in island.dataList)
        {
            assetPool.GetObjFromPool(island.Info.pCellResID, Node, Node, out Sea3DCellItem cell);
            (cell.pCellCoord, cell.Info, cell.Node.LocalPosition) = (coord, island.Info, (Step * (coord - island.centerPos)).AsVector3());
            itemList.Add(cell);
        }
    }

    public void OnContact(Sea3DIslandCtrl other)
    {
        var way = (other.Node.Position - Node.Position).AsVector2();
        Bounce(way);
        Get<Sea3DEngine>()?.Rebound(way);
    }

    /// <summary>Its cells hop, first those on the side that faces this direction of the sea, however the island has turned.</summary>
    public void Bounce(Vector2 toward) => StartRoutine(
        Sea3DBounceHelper.Wave(itemList, Node.ToLocal(Node.ToWorld(default) + toward), data.Info.pTransmitIntervalTime));
}

/// <summary>Steers the island on its node.</summary>
public sealed class Sea3DEngine : Component
{
    const float ZoomOutTime = 1, ZoomInTime = 5;
    /// <summary>How long the force of a throw-back acts.</summary>
    const float ReboundTime = .02f;

    UIJoy uiJoy;
    Vector2 accS;
    double steersAgainAt;

    Sea3DIslandCtrl Body => Get<Sea3DIslandCtrl>();

    public void BindUIJoy(UIJoy joy)
    {
        var info = Body.data.Info;
        uiJoy = joy;
        joy.onTouchBegin = _ => Rest(info.pZoomRange.Y, ZoomOutTime);
        joy.onTouching = touch => accS = touch.pDirection * touch.pStrength * info.pMaxAcc;
        joy.onTouchEnd = _ => Rest(info.pZoomRange.X, ZoomInTime);
    }

    void Rest(float distance, float zoomTime)
    {
        accS = default;
        Sea3DMgr.Instance?.sea3DCameraMgr.ZoomToTarget(distance, zoomTime);
    }

    public void Rebound(Vector2 toOther)
    {
        if (uiJoy) uiJoy.ForceEnd();
        Body.AddForce(-toOther * Body.data.Info.pReboundStrength, ReboundTime);
        steersAgainAt = Clock.RealNow + Body.data.Info.pReboundLoseCtrlTime;
    }

    protected override void OnFrame()
    {
        if (Clock.RealNow >= steersAgainAt) Body.AddForce(accS, Clock.Delta);
    }
}

/// <summary>A block of an island.</summary>
public sealed class Sea3DCellItem : Component
{
    public Color Top, Side;

    Tween seqBounce;

    public Vector2Int pCellCoord { get; set; }
    public Sea3DBasicConfigVo.IslandInfo Info { get; set; }
    public float Height { get; private set; }

    public void PlayBounce()
    {
        seqBounce?.Kill();
        seqBounce = Tween.Sequence().Append(Move(Info.pJumpHeight, Info.pJumpUpTime)).Append(Move(0, Info.pJumpDownTime))
            .SetUnscaled().SetOwner(this);

        Tween Move(float to, float seconds) => Tween.To(() => Height, height => Height = height, to, seconds);
    }
}

/// <summary>Lets cells hop line by line, beginning on the side that was struck.</summary>
public static class Sea3DBounceHelper
{
    /// <summary>Lines lie across the nearest of eight directions.</summary>
    public static IEnumerable<IGrouping<int, Sea3DCellItem>> Lines(List<Sea3DCellItem> cells, Vector2 toward)
    {
        float eighth = MathF.Floor(MathF.Atan2(toward.Y, toward.X) / MathF.PI * 4 + .5f) * MathF.PI / 4;
        var (x, y) = ((int)MathF.Round(MathF.Cos(eighth)), (int)MathF.Round(MathF.Sin(eighth)));
        return cells.GroupBy(cell => cell.pCellCoord.x * x + cell.pCellCoord.y * y).OrderByDescending(static line => line.Key);
    }

    public static IEnumerator Wave(List<Sea3DCellItem> cells, Vector2 toward, float interval)
    {
        foreach (var line in Lines(cells, toward))
        {
            foreach (var cell in line) cell.PlayBounce();
            yield return new Seconds(interval);
        }
    }
}
