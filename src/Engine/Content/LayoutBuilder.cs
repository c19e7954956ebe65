using System.Numerics;
using System.Text.RegularExpressions;

namespace Yunfan.Engine;

/// <summary>Turns the lines of one template into nodes.</summary>
sealed partial class LayoutBuilder(LayoutLibrary library)
{
    static readonly Dictionary<string, Vector2> points = new()
    {
        ["left"] = new(0, .5f), ["right"] = new(1, .5f), ["top"] = new(.5f, 1), ["bottom"] = new(.5f, 0), ["center"] = new(.5f),
        ["left-top"] = new(0, 1), ["right-top"] = new(1, 1), ["left-bottom"] = new(0, 0), ["right-bottom"] = new(1, 0),
    };

    // References may name nodes that come later, so they are filled in at the end.
    readonly List<(Component Part, LayoutLine Line, LayoutValue Value, Names Names)> references = [];

    /// <summary>Node names as one kind sees them: its own first, then those of the layout that uses it.</summary>
    public sealed class Names(Names outer)
    {
        readonly Dictionary<string, Node> own = [];

        public void Add(string name, Node node)
        {
            own[name] = node;
            for (var n = outer; n != null; n = n.Outer) n.own.TryAdd(name, node);
        }

        Names Outer => outer;
        public Node Find(string name) => own.GetValueOrDefault(name) ?? outer?.Find(name);
    }

    /// <summary>What a line is read with: the settings of the kind it stands in, and the lines that fill this kind's slot.</summary>
    sealed record Context(Dictionary<string, string> Settings, Names Names, List<LayoutLine> Slot = null, Context Outer = null);

    public Node Build(LayoutLine template)
    {
        var root = new Node(template.Name);
        if (template.Kind != "thing") root.AddBox().Stretch();
        Apply(root, template, new([], new(null)));
        foreach (var (part, line, value, names) in references) Set(part, line, value, names, resolve: true);
        return root;
    }

    Node Make(LayoutLine line, Context context, Node parent)
    {
        if (line.Kind == "slot")
        {
            foreach (var child in context.Slot ?? []) Make(child, context.Outer, parent);
            return null;
        }
        Node node;
        if (line.Kind == "node")
        {
            node = new Node("node", parent);
            if (parent.Box is not null) node.AddBox();
            Apply(node, line, context);
            return node;
        }
        var kind = library.KindOf(line.Kind) ?? throw line.Error($"there is no kind '{line.Kind}'");
        if (kind.Children.Count != 1) throw kind.Error("a kind is made of exactly one node with its children");
        // The use gives the kind's settings their values; what the kind does not know belongs to its node.
        var own = kind.Values.ToDictionary(v => v.Name, v => v.Text);
        var rest = new LayoutLine(line.Kind, line.File, line.Line) { Name = line.Name, IsKey = line.IsKey };
        foreach (var v in line.Values)
            if (own.ContainsKey(v.Name)) own[v.Name] = Fill(v.Text, context);
            else rest.Values.Add(v);
        rest.Parts.AddRange(line.Parts);
        var inside = new Context(own, new(context.Names), line.Children, context);
        // A default may follow another setting: "ink=${tone}Ink".
        foreach (var v in kind.Values)
            if (own[v.Name] == v.Text) own[v.Name] = Fill(v.Text, inside);
        try { node = Make(kind.Children[0], inside, parent); }
        catch (ContentException e) when (context.Outer is null && e.File != line.File)
        {
            // Mostly the kind is sound, and this line gave it a value that is not.
            throw line.Error($"{e.Problem} (in {e.File}:{e.Line})");
        }
        // Without a slot the lines below a use stand on the kind's node.
        if (!HasSlot(kind)) rest.Children.AddRange(line.Children);
        Apply(node, rest, context);
        return node;
    }

    static bool HasSlot(LayoutLine line) => line.Kind == "slot" || line.Children.Exists(HasSlot);

    void Apply(Node node, LayoutLine line, Context context)
    {
        if (line.Name != "")
        {
            // "@animator,events" answers to both keys: for code that wants several components of one node.
            var names = Fill(line.Name, context);
            foreach (var name in names.Split(',')) context.Names.Add(name, node);
            node.Name = names.Split(',')[0];
            if (line.IsKey) node.GetOrAdd<LayoutKey>().Key = names;
        }
        // Things of the world have no rectangle, unless a line gives them one: there a page begins.
        if (line.Values.Exists(static v => v.Name is "size" or "width" or "height" or "hang" or "anchor" or "anchors" or "pivot" or "stretch"))
            node.AddBox();
        foreach (var v in line.Values) Place(node, line, v with { Text = Fill(v.Text, context) });
        foreach (var p in line.Parts)
        {
            var type = ComponentTypes.Find(p.Type) ?? throw line.Error($"there is no component '{p.Type}'", p.Line);
            var part = node.Components.FirstOrDefault(c => c.GetType() == type) ?? node.Add((Component)Activator.CreateInstance(type));
            foreach (var v in p.Values) Set(part, line, v with { Text = Fill(v.Text, context) }, context.Names, resolve: false);
        }
        foreach (var child in line.Children) Make(child, context, node);
    }

    static string Fill(string text, Context context) => !text.Contains('$') ? text
        : SettingMark().Replace(text, m => context.Settings.TryGetValue(m.Groups[1].Value, out var v) ? v : m.Value);

    [GeneratedRegex(@"\$\{?(\w+)\}?")]
    private static partial Regex SettingMark();

    // ---- The node's own settings ----

    static void Place(Node node, LayoutLine line, LayoutValue v)
    {
        var box = node.Box;
        switch (v.Name)
        {
            case "at" when box is null: node.LocalPosition = new(Pair(), node.LocalPosition.Z); break;
            case "at": box.AnchoredPosition = Pair(); break;
            case "size": box.Size = Pair(); break;
            case "width": box.Width = Number(); break;
            case "height": box.Height = Number(); break;
            case "hang": box.AnchorMin = box.AnchorMax = box.Pivot = Point(); break;
            case "anchor": box.AnchorMin = box.AnchorMax = Point(); break;
            case "pivot": box.Pivot = Point(); break;
            case "anchors":
                // The part of the parent that it fills; along an axis where both are equal it keeps a size of its own.
                var a = Numbers(4);
                (box.AnchorMin, box.AnchorMax) = (new(a[0], a[1]), new(a[2], a[3]));
                box.SizeDelta = new(a[0] == a[2] ? box.SizeDelta.X : 0, a[1] == a[3] ? box.SizeDelta.Y : 0);
                break;
            // One margin for all sides, or left, bottom, right, top.
            case "stretch":
                var m = Numbers(0);
                if (m.Length == 1) box.Stretch(m[0], m[0], m[0], m[0]);
                else if (m.Length == 4) box.Stretch(m[0], m[1], m[2], m[3]);
                else throw Bad("one or four margins");
                break;
            case "scale":
                var s = Numbers(0);
                node.LocalScale = new(s[0], s.Length > 1 ? s[1] : s[0], 1);
                break;
            case "turn": node.LocalRotation = Number(); break;
            case "z": node.LocalPosition = node.LocalPosition with { Z = Number() }; break;
            case "active": node.Active = LayoutValues.Flag(v.Text) ?? throw Bad("yes or no"); break;
            case "tag": node.Tag = v.Text; break;
            case "layer": node.Layer = v.Text; break;
            default: throw line.Error($"a node has no setting '{v.Name}'", v.Line);
        }

        ContentException Bad(string wanted) => line.Error($"{v.Name}={v.Text} should be {wanted}", v.Line);
        Vector2 Point() => points.TryGetValue(v.Text, out var p) ? p : Pair();
        Vector2 Pair() => Numbers(2) is var n ? new(n[0], n[1]) : default;
        float Number() => Numbers(1)[0];
        float[] Numbers(int count)
        {
            if (LayoutValues.Numbers(v.Text) is not { } n || (count > 0 && n.Length != count))
                throw Bad(count switch { 0 => "numbers", 1 => "a number", _ => count + " numbers" });
            return n;
        }
    }

    // ---- Settings of components ----

    void Set(Component part, LayoutLine line, LayoutValue v, Names names, bool resolve)
    {
        if (!Settings.Of(part.GetType()).TryGetValue(v.Name, out var setting))
            throw line.Error($"{part.GetType().Name} has no setting '{v.Name}'", v.Line);
        if (!resolve && LayoutValues.IsReference(setting.Type))
        {
            references.Add((part, line, v, names));
            return;
        }
        try { setting.Set(part, LayoutValues.Read(v.Text, setting.Type, names.Find)); }
        catch (Exception e) when (e is FormatException or OverflowException) { throw line.Error($"{v.Name}={v.Text}: {e.Message}", v.Line); }
    }
}

/// <summary>The key under which code finds this node; several are parted by commas.</summary>
public sealed class LayoutKey : Component
{
    public string Key = "";
}
