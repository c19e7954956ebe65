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

    public void DoScaleDown() => Scale(Pressed);
    public void DoScaleUp() => Scale(1);

    void Scale(float scale)
    {
        _seqClick?.Kill();
        _seqClick = item.Node.ScaleTo(scale, Time).SetUnscaled();
        effects?.DoEffectScaleAnim(scale, Time);
    }
}
