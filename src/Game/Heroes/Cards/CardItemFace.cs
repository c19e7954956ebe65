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
}
