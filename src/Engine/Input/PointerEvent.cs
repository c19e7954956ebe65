using System.Numerics;

namespace Yunfan.Engine;

/// <summary>What happened with one finger (or the mouse, which is finger 0). It is reused: listeners read it and don't keep it.</summary>
public sealed class PointerEvent
{
    public int Finger;
    /// <summary>Screen pixels from the lower left.</summary>
    public Vector2 Position, PressPosition, Delta;
    /// <summary>Moved beyond the threshold since the press.</summary>
    public bool Dragging;
    /// <summary>The topmost graphic under the finger; null over the bare ground.</summary>
    public Graphic Hit;
    /// <summary>The node that took the press; the release goes to it wherever the finger is.</summary>
    public Node Pressed;
    /// <summary>
    /// The press was not meant for what it meets: it is the second half of a double tap, whose first half has opened or brought that there,
    /// it stops a gliding list, or that has come there only just now.
    /// </summary>
    public bool IsStray;
    /// <summary>The press before it met the same node. Soon after a click this one is the second half of a double tap.</summary>
    public bool IsAgain;
    /// <summary>The node that takes the drags of this press.</summary>
    public Node Dragged;
    /// <summary>Notches of the wheel, forward positive.</summary>
    public float Wheel;

    /// <summary>The place under the finger in the world that shows this node.</summary>
    public Vector2 In(Node node) => Camera.Of(node)?.ScreenToWorld(Position) ?? Position;
}

public interface IPointerDown { void OnPointerDown(PointerEvent e); }
/// <summary>The finger was lifted, or a drag began that another node takes.</summary>
public interface IPointerUp { void OnPointerUp(PointerEvent e); }
/// <summary>The release came over the node that took the press, and no drag began.</summary>
public interface IPointerClick { void OnPointerClick(PointerEvent e); }
public interface IPointerEnter { void OnPointerEnter(PointerEvent e); }
public interface IPointerExit { void OnPointerExit(PointerEvent e); }
public interface IBeginDrag { void OnBeginDrag(PointerEvent e); }
public interface IDrag { void OnDrag(PointerEvent e); }
/// <summary>The end of a drag. The last movement comes with it and not as a drag of its own.</summary>
public interface IEndDrag { void OnEndDrag(PointerEvent e); }
public interface IWheel { void OnWheel(PointerEvent e); }

/// <summary>Hears of every press on its branch, whoever takes it.</summary>
public interface IPressWatch { void OnPressBelow(PointerEvent e); }

/// <summary>Can refuse that a graphic on its node or below it is hit.</summary>
public interface IRaycastFilter { bool TakesPointer(Vector2 pixel); }
