namespace Yunfan.Game;

/// <summary>Gives the parts of an effect one place in the order of drawing.</summary>
public sealed class EffictsOrder : Component
{
    public List<Node> pianList = [];
    public int order;

    protected override void OnCreated()
    {
        foreach (var node in pianList)
            if (node && node.Get<ISorted>() is { } part) part.SortingOrder = order;
    }
}
