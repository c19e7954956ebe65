namespace Yunfan.Game;

/// <summary>Lets the letters of its label lean while it is switched on.</summary>
public sealed class Italic : Component
{
    /// <summary>How far their heads move to the right.</summary>
    public float slope { get; set { field = value; Apply(); } }

    protected override void OnActivated() => Apply();
    protected override void OnDeactivated() => Apply();

    void Apply()
    {
        if (Get<Label>() is { } label) label.Lean = Running ? slope : 0;
    }
}
