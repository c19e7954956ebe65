namespace Yunfan.Game;

/// <summary>A map that can be moved by fingers which went down on something else.</summary>
public interface IMapDrag
{
    void HandlerPointDown(PointerEvent e);
    void HandlerPointUp(PointerEvent e);
    void HandlerDrag(PointerEvent e);
}
