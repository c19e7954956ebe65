namespace Yunfan.Game;

/// <summary>One tab: its button, and what shows while it is selected and while it is not.</summary>
public sealed class TabHelper : Component
{
    /// <summary>The button on the same node when not set.</summary>
    public ButtonScaler btn;
    /// <summary>Pops when the tab is clicked: the label, or else the icon.</summary>
    public Node rectTransformText, rectTransformIcon;
    public List<Graphic> _unselectionList = [], _selectionList = [];
    public List<Label> _unselectionTextList = [], _selectionTextList = [];
    public List<Node> _NotSelectGameObjList = [], _SelectGameObjList = [];
    /// <summary>Says that something new waits behind the tab.</summary>
    public Node pointRed;
    /// <summary>Shows while the tab is closed.</summary>
    public Node padlock;
    public Label lockedText;
    public Image icon;
    /// <summary>The button hops once when it first shows, as high as these three numbers say.</summary>
    public bool btnIsHaveAnim;
    public List<int> animValue = [];

    public ButtonScaler Button => btn ? btn : btn = Get<ButtonScaler>();

    public void SetSelect(bool selected)
    {
        Show(_unselectionList, !selected);
        Show(_unselectionTextList, !selected);
        Show(_selectionList, selected);
        Show(_selectionTextList, selected);
        foreach (var node in _NotSelectGameObjList)
            if (node) node.Active = !selected;
        foreach (var node in _SelectGameObjList)
            if (node) node.Active = selected;

        static void Show(IEnumerable<Component> parts, bool on)
        {
            foreach (var part in parts)
                if (part) part.Node.Active = on;
        }
    }

    /// <summary>Shows both looks' texts at once.</summary>
    public void SetText(string text)
    {
        foreach (var label in Node.GetAllInChildren<Label>(inactive: true)) label.Text = text;
    }

    protected override void OnFirstFrame()
    {
        if (!btnIsHaveAnim || !Button || animValue.Count < 3) return;
        var box = Button.Box;
        var home = box.AnchoredPosition;
        var hops = Tween.Sequence().Wait(.5f);
        foreach (int height in animValue.Take(3))
            foreach (int y in new[] { height, -height }) hops.Append(box.SlideTo(home with { Y = home.Y + y }, .1f));
        hops.Append(box.SlideTo(home, .1f));
    }
}
