namespace Yunfan.Game;

/// <summary>Keeps the object that leads a list cell with the cell's node, for as long as the node lives.</summary>
public sealed class UIItemCtrl : Component
{
    public UIItemHelper pItemHelper { get; set; }
}

/// <summary>What leads one list cell.</summary>
public class UIItemHelper;
