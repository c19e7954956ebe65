using System.Numerics;

namespace Yunfan.Engine;

/// <summary>What happened with one finger (or the mouse, which is finger 0).</summary>
public sealed class PointerEvent
{
    public int Finger;
    /// <summary>Screen pixels from the lower left.</summary>
    public Vector2 Position, PressPosition, Delta;
    /// <summary>Moved beyond the threshold since the press.</summary>
    public bool Dragging;
    /// <summary>The topmost graphic under the finger; none over the bare ground.</summary>
    public Graphic Hit;
    /// <summary>The node that took the press; drags and the release go to it wherever the finger is.</summary>
    public Node Pressed;
    /// <summary>Notches of the wheel, forward positive.</summary>
    public float Wheel;

    /// <summary>The place under the finger in the world that shows this node.</summary>
    public Vector2 In(Node node) => Camera.Of(node)?.ScreenToWorld(Position) ?? Position;
}

public interface IPointerDown { void OnPointerDown(PointerEvent e); }
public interface IPointerUp { void OnPointerUp(PointerEvent e); }
/// <summary>The release came over the node that took the press, and no drag began.</summary>
public interface IPointerClick { void OnPointerClick(PointerEvent e); }
public interface IPointerEnter { void OnPointerEnter(PointerEvent e); }
public interface IPointerExit { void OnPointerExit(PointerEvent e); }
public interface IBeginDrag { void OnBeginDrag(PointerEvent e); }
public interface IDrag { void OnDrag(PointerEvent e); }
public interface IEndDrag { void OnEndDrag(PointerEvent e); }
public interface IWheel { void OnWheel(PointerEvent e); }

/// <summary>Can refuse that a graphic on its node or below it is hit.</summary>
public interface IRaycastFilter { bool TakesPointer(Vector2 pixel); }
