using System.Numerics;

namespace Yunfan.Game;

/// <summary>
/// The part of the screen in which buildings can be placed. Near its edge the map moves on by itself, the faster the nearer.
/// </summary>
public sealed class LCBuildingEditAreaCtrl : Component
{
    const float MaxSpeed = 8;

    /// <summary>The area, the one inside it in which the map rests, and the middle from which it moves away.</summary>
    public Node _tsfCityBuildingArea, _tsfCameraDontAutoMoveArea, _tsfCityCenter;

    float stayed;

    public bool IsInBuildingArea(Vector2 uiPos) => IsIn(_tsfCityBuildingArea, uiPos);

    /// <summary>The nearest place at which something of this size lies wholly in the area.</summary>
    public Vector2 NearestInside(Vector2 uiPos, Vector2 size)
    {
        var area = _tsfCityBuildingArea;
        return Vector2.Clamp(uiPos, area.ToWorld(area.Box.Min) + size / 2, area.ToWorld(area.Box.Max) - size / 2);
    }

    static bool IsIn(Node area, Vector2 uiPos) => area.Box.Contains(area.ToLocal(uiPos));

    /// <summary>The building was taken up.</summary>
    public void Reset() => stayed = 0;

    /// <summary>From 0 at the inner edge to 1 at the outer one, slowly at first.</summary>
    public float GetStrength(Vector2 uiPos)
    {
        var (inner, outer) = (BoundsOf(_tsfCameraDontAutoMoveArea), BoundsOf(_tsfCityBuildingArea));
        float part = MathF.Max(
            MathF.Max(Part(uiPos.Y, inner.W, outer.W), Part(-uiPos.Y, -inner.Y, -outer.Y)),
            MathF.Max(Part(uiPos.X, inner.Z, outer.Z), Part(-uiPos.X, -inner.X, -outer.X)));
        return 1 - MathF.Cos(part * MathF.PI / 2);

        static float Part(float at, float from, float to) => Math.Clamp((at - from) / MathF.Max(to - from, 1), 0, 1);
    }

    static Vector4 BoundsOf(Node area) => new(area.ToWorld(area.Box.Min), area.ToWorld(area.Box.Max) is var max ? max.X : 0, max.Y);

    /// <summary>Once a frame while the building is held there.</summary>
    public void TryContineMove(Vector2 uiPos, MapDragCtrl map)
    {
        stayed += Clock.RealDelta;
        float strength = IsIn(_tsfCameraDontAutoMoveArea, uiPos) || !IsInBuildingArea(uiPos) ? 0 : GetStrength(uiPos);
        bool waits = stayed < LCConfig.Instance.pBasicConfig.pBuildingCreateInfo.pStayTimeCanAutoMoveCamera;
        map.ContinueMoveBegin(uiPos - _tsfCityCenter.ToWorld(default), waits ? 0 : strength * MaxSpeed);
    }
}
