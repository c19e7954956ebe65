namespace Yunfan.Game;

/// <summary>The render layers by name.</summary>
public static class LayerManager
{
    public const string UI = "UI", WorldMap = "WorldMap", Player = "Player", Floor = "Floor", Ground = "Ground", Map = "Map", Hide = "Hide";

    /// <summary>Moves the node and everything below it to a layer.</summary>
    public static void ChangeChildLayer(Node node, string layer) => node?.SetLayer(layer);
}
