namespace Yunfan.Game;

/// <summary>The slot of a hero's mount or keepsake.</summary>
public sealed class WornSlot : Component
{
    public ButtonScaler btn;
    public Image frame, icon, owner;
    public Label level;
    public Node empty, add, locked, point;

    public void SetEmpty(bool isOpen, bool hasBetter)
    {
        frame.Sprite = SpriteManager.GetPersonFunctionUI2022Icon("SpecialEquipBG_0");
        (empty.Active, icon.Node.Active) = (true, false);
        (add.Active, locked.Active, point.Active) = (isOpen, !isOpen, hasBetter);
    }

    /// <param name="madeFor">The template of the hero whose own it is; 0 for none.</param>
    public void SetWorn(Sprite picture, int rank, int itemLevel, int madeFor = 0)
    {
        frame.Sprite = SpriteManager.GetPersonFunctionUI2022Icon($"SpecialEquipBG_{rank}");
        (empty.Active, icon.Node.Active, icon.Sprite) = (false, true, picture);
        level.Text = itemLevel > 0 ? $"lv.{itemLevel}" : "";
        var hero = TableDataManager.GetById<TablePerson>(madeFor, false);
        owner.Node.Active = hero != null;
        if (hero != null) owner.Sprite = SpriteManager.GetPersonIcon(hero.iconId);
    }
}
