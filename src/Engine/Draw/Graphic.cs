using System.Numerics;

namespace Yunfan.Engine;

/// <summary>Anything that is drawn and can be touched.</summary>
public abstract class Graphic : Component
{
    /// <summary>Itself when it has its own place in the order; asked once, for every frame would be dear.</summary>
    internal readonly ISorted Sorted;
    internal bool Failed;

    protected Graphic() => Sorted = this as ISorted;

    public Color Color = Color.White;
    /// <summary>Whether it can be hit by the pointer.</summary>
    public bool RaycastTarget = true;
    /// <summary>Null is the ordinary look.</summary>
    public Material Material;

    /// <summary>Adds the quads, in the node's own units.</summary>
    public abstract void Draw(Brush brush);

    /// <summary>Whether a point in the node's own units touches it.</summary>
    public virtual bool Hit(Vector2 local) => Box is null || Box.Contains(local);

    /// <summary>What sorts things of the world with equal layer and order: the smaller, the nearer.</summary>
    public virtual float Depth => 0;
}

/// <summary>Gives the branch below a place of its own in the order of drawing. Without its own sorting it draws with its parent.</summary>
public sealed class Canvas : Component
{
    public bool OverrideSorting;
    public string SortingLayer = "";
    public int SortingOrder;
}

/// <summary>Fades a branch and takes it from the pointer as one.</summary>
public sealed class CanvasGroup : Component
{
    public float Alpha = 1;
    public bool Interactable = true;
    public bool BlocksRaycasts = true;
    public bool IgnoreParentGroups;
}

/// <summary>Hides all that its branch draws outside of its rectangle.</summary>
public sealed class Mask : Component
{
    public bool ShowMaskGraphic = true;
}

/// <summary>The names of the sorting layers, the farthest first.</summary>
public static class SortingLayers
{
    /// <summary>Unknown names mean the farthest.</summary>
    public static int IndexOf(string name) => name switch { "dector" => 1, "UI" => 2, _ => 0 };
}
