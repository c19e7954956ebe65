namespace Yunfan.Engine;

/// <summary>A switch with a mark. Of those that share a group, at most one is on.</summary>
public sealed class Toggle : Pressable, IPointerClick
{
    bool on;

    /// <summary>Shown while it is on.</summary>
    public Node Mark;
    /// <summary>The node under which all toggles exclude one another; null for a switch of its own.</summary>
    public Node Group;
    /// <summary>Lets the last one of a group be switched off by a click.</summary>
    public bool AllowNone;

    public Action<bool> ValueChanged;
    /// <summary>After each click that has changed it.</summary>
    public Action Clicked;

    public bool IsOn
    {
        get => on;
        set
        {
            if (on == value) return;
            Show(value);
            if (on && Group)
                foreach (var other in Group.GetAllInChildren<Toggle>(inactive: true))
                    if (other != this) other.IsOn = false;
            ValueChanged.Raise(this, on);
        }
    }

    /// <summary>Changes the switch without telling anybody.</summary>
    public void Show(bool value)
    {
        on = value;
        if (Mark) Mark.Active = value;
    }

    protected override void OnCreated() => Show(on);

    public void OnPointerClick(PointerEvent e)
    {
        if (!Interactable || (on && Group && !AllowNone)) return;
        IsOn = !on;
        Clicked.Raise(this);
    }
}
