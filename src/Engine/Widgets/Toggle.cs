namespace Yunfan.Engine;

/// <summary>A switch with a mark.</summary>
public sealed class Toggle : Pressable, IPointerClick
{
    bool on;

    /// <summary>Shown while it is on.</summary>
    public Node Mark;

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
        if (!Interactable) return;
        IsOn = !on;
        Clicked.Raise(this);
    }
}
