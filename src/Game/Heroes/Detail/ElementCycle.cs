namespace Yunfan.Game;

/// <summary>Signs in a row of which each colour beats the next.</summary>
public sealed class ElementCycle : Component
{
    public List<Image> signs = [];

    protected override void OnCreated()
    {
        int element = 1;
        foreach (var sign in signs)
        {
            sign.Sprite = SpriteManager.GetPersonType(element);
            element = TableDataManager.GetById<TableMTElement>(element).edgeToID;
        }
    }
}
