namespace Yunfan.Game;

/// <summary>What the scenes are made of: a template of the scene's name, or code that a feature adds.</summary>
public static class GameScenes
{
    static readonly Dictionary<string, Action<Node>> builders = [];

    public static void Add(string name, Action<Node> build) => builders[name] = build;

    public static bool Build(string name, Node root)
    {
        if (builders.TryGetValue(name, out var build)) build(root);
        else if (AssetSystem.Layouts.Build(name) is { } node) node.SetParent(root);
        else return false;
        return true;
    }
}
