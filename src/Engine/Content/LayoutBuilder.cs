using System.Numerics;

namespace Yunfan.Engine;

/// <summary>Turns the lines of one template into nodes.</summary>
sealed class LayoutBuilder(LayoutLibrary library)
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
        Dictionary<string, Node> own;

        public void Add(string name, Node node)
        {
            (own ??= [])[name] = node;
            for (var n = outer; n != null; n = n.Outer) (n.own ??= []).TryAdd(name, node);
        }

        Names Outer => outer;
        public Node Find(string name) => own?.GetValueOrDefault(name) ?? outer?.Find(name);
    }

    /// <summary>What a line is read with: the settings of the kind it stands in, and the lines that fill this kind's slot.</summary>
    sealed record Context(LayoutValue[] Settings, Names Names, List<LayoutLine> Slot = null, Context Outer = null)
    {
        public int IndexOf(ReadOnlySpan<char> setting)
        {
            for (int i = 0; i < Settings.Length; i++)
                if (setting.SequenceEqual(Settings[i].Name)) return i;
            return -1;
        }

        /// <summary>Puts in the values of the settings that a text names: "$tone", or "${tone}Ink" where more letters follow.</summary>
        public string Fill(string text)
        {
            for (int at = text.IndexOf('$'); at >= 0; at = text.IndexOf('$', at))
            {
                int begin = text.AsSpan(at).StartsWith("${") ? at + 2 : at + 1, end = begin;
                while (end < text.Length && (char.IsLetterOrDigit(text[end]) || text[end] == '_')) end++;
                int setting = IndexOf(text.AsSpan(begin, end - begin)), next = end < text.Length && text[end] == '}' ? end + 1 : end;
                var value = setting < 0 ? text[at..next] : Settings[setting].Text;
                text = text[..at] + value + text[next..];
                at += value.Length;
            }
            return text;
        }
    }

    public Node Build(LayoutLine template)
    {
        var root = new Node(template.Name);
        if (template.Kind != "thing") root.AddBox().Stretch();
        Apply(root, template, template.Values, template.Children, new([], new(null)));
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
            Apply(node, line, line.Values, line.Children, context);
            return node;
        }
        var kind = library.KindOf(line.Kind) ?? throw line.Error($"there is no kind '{line.Kind}'");
        if (kind.Children.Count != 1) throw kind.Error("a kind is made of exactly one node with its children");
        // The use gives the kind's settings their values; what the kind does not know belongs to its node.
        var inside = new Context([.. kind.Values], new(context.Names), line.Children, context);
        List<LayoutValue> rest = [];
        foreach (var v in line.Values)
            if (inside.IndexOf(v.Name) is >= 0 and var setting) inside.Settings[setting].Text = context.Fill(v.Text);
            else rest.Add(v);
        // A default may follow another setting: "ink=${tone}Ink".
        for (int i = 0; i < kind.Values.Count; i++)
            if (inside.Settings[i].Text == kind.Values[i].Text) inside.Settings[i].Text = inside.Fill(kind.Values[i].Text);
        try { node = Make(kind.Children[0], inside, parent); }
        catch (ContentException e) when (context.Outer is null && e.File != line.File)
        {
            // Mostly the kind is sound, and this line gave it a value that is not.
            throw line.Error($"{e.Problem} (in {e.File}:{e.Line})");
        }
        // Without a slot the lines below a use stand on the kind's node.
        Apply(node, line, rest, kind.HasSlot ? [] : line.Children, context);
        return node;
    }

    void Apply(Node node, LayoutLine line, List<LayoutValue> values, List<LayoutLine> children, Context context)
    {
        if (line.Name != "")
        {
            // "@animator,events" answers to both keys: for code that wants several components of one node.
            var key = context.Fill(line.Name);
            var names = key.Split(',');
            foreach (var name in names) context.Names.Add(name, node);
            node.Name = names[0];
            if (line.IsKey) node.GetOrAdd<LayoutKey>().Key = key;
        }
        // Things of the world have no rectangle, unless a line gives them one: there a page begins.
        if (values.Exists(static v => v.Name is "size" or "width" or "height" or "hang" or "anchor" or "anchors" or "pivot" or "stretch"))
            node.AddBox();
        foreach (var v in values) Place(node, line, v with { Text = context.Fill(v.Text) });
        foreach (var p in line.Parts)
        {
            var type = ComponentTypes.Find(p.Type) ?? throw line.Error($"there is no component '{p.Type}'", p.Line);
            var part = PartOf(node, type) ?? node.Add((Component)Activator.CreateInstance(type));
            foreach (var v in p.Values) Set(part, line, v with { Text = context.Fill(v.Text) }, context.Names, resolve: false);
        }
        foreach (var child in children) Make(child, context, node);
    }

    static Component PartOf(Node node, Type type)
    {
        foreach (var part in node.ComponentSpan)
            if (part.GetType() == type) return part;
        return null;
    }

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
        try { setting.Set(part, LayoutValues.Read(v.Text, setting.Type, names)); }
        catch (Exception e) when (e is FormatException or OverflowException) { throw line.Error($"{v.Name}={v.Text}: {e.Message}", v.Line); }
    }
}

/// <summary>The key under which code finds this node; several are parted by commas.</summary>
public sealed class LayoutKey : Component
{
    public string Key = "";
}
