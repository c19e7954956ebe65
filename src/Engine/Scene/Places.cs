using System.Globalization;

namespace Yunfan.Engine;

/// <summary>
/// A place is the names of nodes, with steps left out at will: "BagUI/btnSell" is any btnSell below any BagUI. "#2" after a name takes
/// the second of them, "=出售" is the label that says so, and ".." the parent.
/// </summary>
public static class Places
{
    /// <summary>The first visible node below these that the place leads to; null for none.</summary>
    public static Node Find(IEnumerable<Node> roots, string place) => FindAll(roots, place).FirstOrDefault();

    public static IEnumerable<Node> FindAll(IEnumerable<Node> roots, string place)
    {
        var found = roots;
        foreach (var (name, count) in Steps(place))
        {
            var named = name == ".." ? found.Select(n => n.Parent)
                : found.SelectMany(r => r.Branch(inactive: false).Skip(1)).Where(n => IsCalled(n, name) && n.ActiveInScene);
            found = named.Skip(count - 1).ToArray();
        }
        return found;
    }

    static bool IsCalled(Node node, string name) => name is ['=', .. var words] ? node.Get<Label>()?.Text == words : node.Name == name;

    public static IEnumerable<(string Name, int Count)> Steps(string place) => place.Split('/')
        .Select(step => step.Split('#') is [var name, var count] ? (name, int.Parse(count, CultureInfo.InvariantCulture)) : (step, 1));
}
