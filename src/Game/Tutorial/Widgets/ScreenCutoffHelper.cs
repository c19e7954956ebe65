using System.Numerics;

namespace Yunfan.Game;

/// <summary>Unseen, it takes every touch but those on one or two rectangles. Who turns it on owns it; COUNT stands for anybody.</summary>
public sealed class ScreenCutoffHelper : Graphic
{
    E_SystemID _systemID;
    Node _tsfTarget, _tsfTarget2;

    public static ScreenCutoffHelper Instance => GuideManager.Instance.Overlay.cutoff;

    public bool IsEnable => Node.Active;
    public Node Target => _tsfTarget;

    public void SetSortingOrder(int order) => Node.SortAt(order);

    public void TurnOn(E_SystemID systemID, Node tsfTarget, Node tsfTarget2 = null) =>
        (_systemID, _tsfTarget, _tsfTarget2, Node.Active) = (systemID, tsfTarget, tsfTarget2, true);

    public void TurnOff(E_SystemID systemID)
    {
        if (systemID == _systemID || systemID == E_SystemID.COUNT) (_tsfTarget, _tsfTarget2, Node.Active) = (null, null, false);
    }

    public bool LetsThrough(Vector2 world) => Holds(_tsfTarget, world) || Holds(_tsfTarget2, world);

    static bool Holds(Node target, Vector2 world) => target && target.Box?.Contains(target.ToLocal(world)) == true;

    public override bool Hit(Vector2 local) => !LetsThrough(Node.ToWorld(local));
    public override void Draw(Brush brush) { }
}

/// <summary>A dark veil whose hole closes in on one or two rectangles. Who turns it on owns it; COUNT stands for anybody.</summary>
public sealed class ScreenHighlightHelper : Graphic
{
    const float Padding = 6, AutoOffTime = .2f;

    E_SystemID _systemID;
    Vector2 centre, size;
    /// <summary>1 while the hole is larger than the screen, 0 when it fits its target.</summary>
    float wide = 1;

    public static ScreenHighlightHelper Instance => GuideManager.Instance.Overlay.highlight;

    public void SetSortingOrder(int order) => Node.SortAt(order);

    /// <summary>Does nothing without a first target.</summary>
    public void TurnOn(E_SystemID systemID, Node tsfTarget, Node tsfTarget2, float blackAlpha, float alphaTime, float scaleTime,
        float delayAutoTurnOff = 0)
    {
        if (!tsfTarget) return;
        var corners = new[] { tsfTarget, tsfTarget2 }.Where(node => node)
            .SelectMany(node => new[] { node.ToWorld(node.Box?.Min ?? new(-50)), node.ToWorld(node.Box?.Max ?? new(50)) }).ToList();
        var (min, max) = (corners.Aggregate(Vector2.Min), corners.Aggregate(Vector2.Max));
        TurnOn(systemID, (min + max) / 2, max - min, blackAlpha, alphaTime, scaleTime, delayAutoTurnOff);
    }

    public void TurnOn(E_SystemID systemID, Vector2 pos, Vector2 holeSize, float blackAlpha, float alphaTime, float scaleTime,
        float delayAutoTurnOff = 0)
    {
        if (GMVerboseLog.IsVerboseLog(E_SystemID.Guide))
            ZOLogger.Log(E_ZOLogType.guide, "引导Verbose: 启动高亮：pos: {0}, size: {1}, blackAlpha: {2}", pos, holeSize, blackAlpha);
        (_systemID, centre, size) = (systemID, pos, holeSize + new Vector2(2 * Padding));
        Change(blackAlpha, alphaTime, 0, scaleTime);
        if (delayAutoTurnOff > 0) Tween.Call(delayAutoTurnOff, () => TurnOff(systemID, AutoOffTime, AutoOffTime)).SetOwner(this);
    }

    public void TurnOff(E_SystemID systemID, float alphaTime, float scaleTime)
    {
        if (systemID != _systemID && systemID != E_SystemID.COUNT) return;
        if (GMVerboseLog.IsVerboseLog(E_SystemID.Guide)) ZOLogger.Log(E_ZOLogType.guide, "引导Verbose: 关闭高亮");
        Change(0, alphaTime, 1, scaleTime);
    }

    void Change(float alpha, float alphaTime, float toWide, float scaleTime)
    {
        this.KillTweens();
        this.FadeTo(alpha, alphaTime).SetUnscaled();
        Tween.To(() => wide, value => wide = value, toWide, scaleTime).SetUnscaled().SetOwner(this);
    }

    public override void Draw(Brush brush)
    {
        if (Color.A == 0) return;
        var half = Vector2.Lerp(size / 2, new(MathF.Max(Box.Width, Box.Height)), wide);
        HighLightMask.DrawAround(brush, this, Node.ToLocal(centre) - half, Node.ToLocal(centre) + half);
    }
}
