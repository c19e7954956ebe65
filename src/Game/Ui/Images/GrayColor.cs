namespace Yunfan.Game;

/// <summary>Greys its picture while it is switched on.</summary>
public sealed class GrayColor : Component
{
    protected override void OnActivated() => Set(Material.Grayed);
    protected override void OnDeactivated() => Set(null);

    void Set(Material material)
    {
        if (Get<Graphic>() is { } graphic) graphic.Material = material;
    }
}
