using System.Numerics;

namespace Yunfan.Game;

/// <summary>A plain zoom by pinch and wheel for a camera without a <see cref="MapDragCtrl"/>. It works in the city's stage only.</summary>
public sealed class CameraScale : Component, IWheel
{
    const float SizePerPixel = .01f;

    public Camera camera;
    public float zoomSpeed = 1;
    /// <summary>Each limit is (least, most): of the camera's size, and of the node's place across and along the map.</summary>
    public Vector2 zoomLimit, widthLimit, lenghtLimit;
    public bool enableMovementLimits;

    float turned;

    void IWheel.OnWheel(PointerEvent e) => turned += e.Wheel;

    protected override void OnFrame()
    {
        float closer = Spread() * SizePerPixel + turned * zoomSpeed * Clock.Delta;
        turned = 0;
        if (!GameStageManager.CheckStage(EGameState.MainCity)) return;
        camera.OrthographicSize = Math.Clamp(camera.OrthographicSize - closer, zoomLimit.X, zoomLimit.Y);
        if (enableMovementLimits)
            Node.Position = new(Vector2.Clamp(Node.ToWorld(default), new(widthLimit.X, lenghtLimit.X), new(widthLimit.Y, lenghtLimit.Y)), 0);
    }

    /// <summary>By how many pixels two fingers have moved apart in this frame.</summary>
    static float Spread()
    {
        if (Pointer.TouchCount != 2) return 0;
        var (a, b) = (Pointer.TouchAt(0), Pointer.TouchAt(1));
        return Vector2.Distance(a.Position, b.Position) - Vector2.Distance(a.Position - a.Delta, b.Position - b.Delta);
    }
}
