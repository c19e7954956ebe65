using System.Numerics;

namespace Yunfan.Game;

/// <summary>Where the first finger is, on the screen and in the world that a camera shows.</summary>
public class InputTouchHelper
{
    Camera _targetCamera;

    public void SetTargetCamera(Camera camera) => _targetCamera = camera;

    /// <summary>Pixels from the lower left; (0, 0) when no finger touches the screen.</summary>
    public static Vector2 GetInputPos() => Pointer.TouchCount > 0 ? Pointer.TouchAt(0).Position : default;

    public Vector3 GetWorldPosByTargetCamera() => _targetCamera ? new(_targetCamera.ScreenToWorld(GetInputPos()), 0) : default;
}
