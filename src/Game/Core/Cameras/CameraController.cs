using System.Numerics;

namespace Yunfan.Game;

/// <summary>A plain camera for trying a scene out: one finger pans, two zoom, each within a range around where it began.</summary>
public sealed class CameraController : Component
{
    public float panSpeed = .5f, zoomSpeed = .5f, range = 5;

    Vector3 home;
    float homeSize, zoom;
    Vector2 pan;

    Camera Camera => Get<Camera>();

    protected override void OnFirstFrame() => (home, homeSize) = (Node.Position, Camera.OrthographicSize);

    protected override void OnFrame()
    {
        var (first, second) = (Pointer.TouchAt(0), Pointer.TouchAt(1));
        if (Pointer.TouchCount == 1) pan = Vector2.Clamp(pan - first.Delta * panSpeed * Camera.UnitsPerPixel, new(-range), new(range));
        else if (Pointer.TouchCount == 2)
        {
            var apart = first.Position - second.Position;
            float spread = apart.Length() - (apart - first.Delta + second.Delta).Length();
            zoom = Math.Clamp(zoom + spread * zoomSpeed * Camera.UnitsPerPixel, -range, range);
        }
        Node.Position = home + new Vector3(pan, 0);
        Camera.OrthographicSize = MathF.Max(homeSize - zoom, 1);
    }
}
