using System.Numerics;

namespace Yunfan.Game;

/// <summary>A thing on the city's map. It comes from the pool of its city and goes back there.</summary>
public abstract class LCItem : Component
{
    /// <summary>The city's pool; it sets itself when it makes the thing.</summary>
    internal LCPool _lcPool;

    protected static LCBasicConfigVo.SortingOrderInfo Sorting => LCConfig.Instance.pBasicConfig.pSortInfo;

    /// <summary>Where it stands, in the city's own units.</summary>
    public Vector2 LocalPos
    {
        get => new(Node.LocalPosition.X, Node.LocalPosition.Y);
        set => Node.LocalPosition = new(value, 0);
    }

    /// <summary>Once, when it was made.</summary>
    public virtual void OnInit() { }
    /// <summary>Whenever the pool hands it out.</summary>
    public virtual void Reset() { }

    public virtual void Release() => _lcPool.Save(this);

    /// <summary>Draws a picture on the city's layer, this far above the city's own order.</summary>
    internal static void Sort(ISorted picture, int basicSortingOrder, int offset) =>
        (picture.SortingLayer, picture.SortingOrder) = (Sorting.pBasicSortingLayerName, basicSortingOrder + offset);
}
