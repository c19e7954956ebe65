namespace Yunfan.Game;

/// <summary>Lets every touch through to what lies below.</summary>
public sealed class RaycastIgnore : Component, IRaycastFilter
{
    public bool TakesPointer(System.Numerics.Vector2 pixel) => false;
}
