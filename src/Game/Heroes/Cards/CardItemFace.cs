namespace Yunfan.Game;

/// <summary>An item in the shape of a hero's card, where it lies among such cards.</summary>
public sealed class CardItemFace : Component
{
    public Image frame, icon;
    public Label itemName, itemNum;
    public MiscStars stars;

    /// <summary>A count of 1 is not written.</summary>
    public void SetData(int itemId, long count = 1)
    {
        var item = BagConfig.Instance.GetConfig(itemId);
        frame.Sprite = SpriteManager.GetPersonRank(item.initRank);
        icon.Sprite = item.GetSprite();
        itemName.Text = item.name;
        itemNum.Text = count > 1 ? $"×{TextUtil.numberToString(count, "f2")}" : "";
        stars.Node.Active = item.type == TableItemTypeEnum.PersonUpStarMaterial;
        if (stars.Node.Active) stars.SetPersonStar(item.pConfigStarNum);
    }

    /// <summary>Stands for whichever hero of this colour and star; pale while he is missing.</summary>
    public void SetAnyHero(int rank, int star, bool half)
    {
        (frame.Sprite, icon.Sprite) = (SpriteManager.GetPersonRank(rank), SpriteManager.GetPersonUpStarMaterial(rank));
        frame.Color = icon.Color = Color.White.Alpha(half ? .5f : 1);
        (itemName.Text, itemNum.Text, stars.Node.Active) = ($"任意{Person_Rank_Text[rank]}", "", true);
        stars.SetPersonStar(star);
    }
}
