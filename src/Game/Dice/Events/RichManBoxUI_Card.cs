namespace Yunfan.Game;

/// <summary>An item on a card in the colour of its rank. The card has a back, and can be turned over.</summary>
public sealed class RichManBoxUI_Card : Component
{
    public Image back, face, glow;
    public PropItem item;

    public void SetData(ItemInfo reward, bool isFaceUp = true)
    {
        int rank = TableDataManager.GetById<TableItems>(reward.id).rank;
        (back.Sprite, face.Sprite) = (SpriteManager.GetRichManBoxCardB(rank), SpriteManager.GetRichManBoxCardF(rank));
        glow.Color = Color.Parse($"rank{rank}");
        item.SetData(reward.id, reward.num);
        ShowFace(isFaceUp);
    }

    void ShowFace(bool up) => (back.Node.Active, face.Node.Active, glow.Node.Active) = (!up, up, up);

    public Tween TurnUp(float seconds) => Node.TurnOver(seconds, () => ShowFace(true));
}

/// <summary>A hero on a treasure's card; without one, its back.</summary>
public sealed class RichManBoxUI_Person : BasePersonItem
{
    public Node _Mask, _Info;

    public override void SetData(PersonVo hero, int depth = 0, bool smallModel = true)
    {
        base.SetData(hero, depth, smallModel);
        (_Info.Active, _Mask.Active) = (hero != null, hero == null);
    }
}

static class CardTurning
{
    /// <summary>Narrows a card to its edge, lets it change its side there, and widens it again.</summary>
    public static Tween TurnOver(this Node card, float seconds, Action changeSide) => Tween.Sequence()
        .Append(card.ScaleTo(new System.Numerics.Vector3(0, 1, 1), seconds / 2, Ease.InQuad))
        .Then(changeSide)
        .Append(card.ScaleTo(1, seconds / 2, Ease.OutQuad));
}
