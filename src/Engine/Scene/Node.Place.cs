using System.Numerics;

namespace Yunfan.Engine;

// Where the node stands, in its parent's units and in the world.
public sealed partial class Node
{
    Vector3 position;
    Vector3 scale = Vector3.One;
    Vector2 tilt;
    float rotation;
    Matrix3x2 matrix = Matrix3x2.Identity;
    bool moved = true;

    /// <summary>The rectangle of interface nodes; it then rules the local position. Null for things of the world.</summary>
    public Box Box { get; private set; }

    public Box AddBox() => Box ??= new Box(this);

    public Vector3 LocalPosition
    {
        get => Box is null ? position : Box.LocalPosition with { Z = position.Z };
        set
        {
            if (Box is not null) Box.LocalPosition = value;
            position = value;
            MarkMoved();
        }
    }

    public Vector3 LocalScale
    {
        get => scale;
        set
        {
            scale = value;
            MarkMoved();
        }
    }

    /// <summary>Degrees, counter-clockwise.</summary>
    public float LocalRotation
    {
        get => rotation;
        set
        {
            rotation = value;
            MarkMoved();
        }
    }

    public Vector3 Position
    {
        get => new(Matrix.Translation, (parent?.Position.Z ?? 0) + position.Z);
        set
        {
            if (parent is null) { LocalPosition = value; return; }
            if (!Matrix3x2.Invert(parent.Matrix, out var back)) return;
            LocalPosition = new(Vector2.Transform(new(value.X, value.Y), back), value.Z - parent.Position.Z);
        }
    }

    /// <summary>The middle of its rectangle: what flies to or from a node means this. The pivot is often a corner.</summary>
    public Vector3 Middle => new(ToWorld(Box?.Center ?? default), Position.Z);

    public Vector3 WorldScale
    {
        get => parent is null ? scale : parent.WorldScale * scale;
        set
        {
            var above = parent?.WorldScale ?? Vector3.One;
            LocalScale = new(Div(value.X, above.X), Div(value.Y, above.Y), Div(value.Z, above.Z));

            static float Div(float a, float b) => b == 0 ? a : a / b;
        }
    }

    public float WorldRotation
    {
        get => (parent?.WorldRotation ?? 0) + rotation;
        set => LocalRotation = value - (parent?.WorldRotation ?? 0);
    }

    /// <summary>
    /// Degrees around each axis. Turned around X or Y, a node leaves the picture: it looks lower or narrower, and past 90 degrees one sees its
    /// back.
    /// </summary>
    public Vector3 LocalEuler
    {
        get => new(tilt, rotation);
        set
        {
            tilt = new(value.X, value.Y);
            LocalRotation = value.Z;
        }
    }

    public Vector3 WorldEuler
    {
        get => new(tilt, WorldRotation);
        set => LocalEuler = value with { Z = value.Z - (parent?.WorldRotation ?? 0) };
    }

    /// <summary>From the node's own units to the world's.</summary>
    public Matrix3x2 Matrix
    {
        get
        {
            if (!moved) return matrix;
            moved = false;
            var p = LocalPosition;
            matrix = Matrix3x2.CreateScale(scale.X, scale.Y);
            if (rotation != 0) matrix *= Matrix3x2.CreateRotation(rotation * MathF.PI / 180);
            if (tilt != default) matrix *= Tilted();
            matrix.Translation = new(p.X, p.Y);
            if (parent is not null) matrix *= parent.Matrix;
            return matrix;
        }
    }

    Matrix3x2 Tilted()
    {
        var ((sinX, cosX), (sinY, cosY)) = (MathF.SinCos(tilt.X * MathF.PI / 180), MathF.SinCos(tilt.Y * MathF.PI / 180));
        return new(cosY, 0, sinX * sinY, cosX, 0, 0);
    }

    public Vector2 ToWorld(Vector2 local) => Vector2.Transform(local, Matrix);
    public Vector2 ToLocal(Vector2 world) => Matrix3x2.Invert(Matrix, out var back) ? Vector2.Transform(world, back) : default;

    internal void MarkMoved()
    {
        if (moved) return;   // then all below are marked already
        moved = true;
        foreach (var c in children) c.MarkMoved();
    }

    internal void CallSizeChanged()
    {
        foreach (var c in new Walk<Component>(components)) c.CallSizeChanged();
    }
}
