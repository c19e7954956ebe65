using System.Numerics;

namespace Yunfan.Game;

/// <summary>Where pictures of the world reach, and whether a camera sees them. Ranges are (left, right, bottom, top) around the pivot.</summary>
public static class SpriteRendererHelper
{
    /// <summary>From the place where one point of the picture should stand to the place of its pivot.</summary>
    public static Vector2 CalSpritePivotOffsetByPivot(Sprite sprite, Vector2 pivot) =>
        sprite == null ? default : sprite.Size * (sprite.Pivot - pivot);

    public static Vector4 CalSpriteRange(SpriteRenderer renderer)
    {
        if (renderer?.Sprite is not { } s) return default;
        return new(-s.Pivot.X * s.Size.X, (1 - s.Pivot.X) * s.Size.X, -s.Pivot.Y * s.Size.Y, (1 - s.Pivot.Y) * s.Size.Y);
    }

    public static bool IsOutCameraViewportXY(SpriteRenderer renderer, Camera camera) =>
        !renderer || IsOutCameraViewportXY(renderer.Node.Position, CalSpriteRange(renderer), camera);

    /// <summary>True when nothing of the range can be seen; a range that touches the edge counts as seen.</summary>
    public static bool IsOutCameraViewportXY(Vector3 position, Vector4 range, Camera camera)
    {
        if (!camera) return true;
        var a = camera.WorldToViewport(new(position.X + range.X, position.Y + range.Z));
        var b = camera.WorldToViewport(new(position.X + range.Y, position.Y + range.W));
        return b.X < 0 || a.X > 1 || b.Y < 0 || a.Y > 1;
    }
}

/// <summary>Shows pictures of any size at about the same size, by the node's scale.</summary>
public sealed class SpriteRendererExtraCtrl : Component
{
    /// <summary>The size to fit into, compared with the picture's pixels, and which sides count.</summary>
    public Vector2 ExpectSize;
    public bool ControlX, ControlY;

    public void SetSprite(Sprite sprite)
    {
        if (Get<SpriteRenderer>() is not { } renderer) return;
        renderer.Sprite = sprite;
        if (sprite == null || !(ControlX || ControlY)) return;
        float x = ExpectSize.X / sprite.Width, y = ExpectSize.Y / sprite.Height;
        float fit = ControlX && ControlY ? MathF.Min(x, y) : ControlX ? x : y;
        Node.LocalScale = new(fit, fit, Node.LocalScale.Z);
    }
}
