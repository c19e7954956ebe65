using System.Numerics;

namespace Yunfan.Game;

/// <summary>A building under a finger: it gives way while it is pressed, and its effects with it.</summary>
public sealed class LCBuildingTouchHelper(LCBuildingBasicItem item, LCBuildingEffectGroupHelper effects)
{
    const float Pressed = .85f, Time = .1f;
    Tween _seqClick;

    public LCBuildingBasicItem pBuildingBasicItem => item;
    public LCCityBuildingVo GetCityBuildingVo() => item.IsBuildingVoValid() ? item.GetData() : null;

    /// <summary>Whether the building's picture can be seen at this place of the map.</summary>
    public static bool IsPosHasColor(LCBuildingBasicItem item, Vector2 worldPos) =>
        item.Node.ActiveInScene && item._spriteRenderer.Hit(item.pTsfBuilding.ToLocal(worldPos));

    /// <summary>Whether a place lies in the rectangle of the picture, seen or not.</summary>
    public bool IsPosInRect(Vector2 worldPos)
    {
        item.GetSpriteLeftBottomRightTop(out var lb, out var rt);
        return item.pSprite != null && worldPos == Vector2.Clamp(worldPos, lb, rt);
    }

    /// <summary>Whether a place lies on the ground that the building stands on.</summary>
    public bool IsPosInDiamond(Vector2 worldPos)
    {
        if (item.pSprite is not { } sprite) return false;
        var ground = new GeoDiamondHelper();
        ground.Init(sprite.Size.X, 2 * sprite.Pivot.Y * sprite.Size.Y);
        return ground.IsInDiamond(worldPos - item.Node.ToWorld(default));
    }

    /// <summary>Back to its full size at once.</summary>
    public void Clear()
    {
        _seqClick?.Kill();
        item.Node.LocalScale = Vector3.One;
        effects?.ResetEffectScale();
    }

    public void DoScaleDown() => Scale(Pressed);
    public void DoScaleUp() => Scale(1);

    void Scale(float scale)
    {
        _seqClick?.Kill();
        _seqClick = item.Node.ScaleTo(scale, Time).SetUnscaled();
        effects?.DoEffectScaleAnim(scale, Time);
    }
}
