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

    /// <summary>The components of a kind that lie under the pointer, the topmost first.</summary>
    public static List<T> GetTListByMousePoint<T>() where T : class =>
        [.. Pointer.Picture.At(Pointer.Position).Select(graphic => graphic.Get<T>()).OfType<T>()];

    public static T GetTByMousePoint<T>() where T : class => GetTListByMousePoint<T>().FirstOrDefault();
}
