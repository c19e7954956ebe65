namespace Yunfan.Game;

/// <summary>An item that an action needs: how many the player has, how many it takes, and the action's word.</summary>
public sealed class NeedItemButton : Component
{
    const int ActivateWord = 10000024, RaiseWord = 10000025;

    public Image imgBg, imgItem;
    public Text_12 textNum;
    public Label textName, textButton;

    public bool IsClickable { get; private set; }

    public int GetNeedNum() => textNum.m_max_num;

    public void SetItem(string name, int itemId, int level, int have, int need, bool clickable)
    {
        (textName.Text, IsClickable) = (name, clickable);
        (imgBg.Sprite, imgItem.Sprite) = (SpriteManager.GetItemCommon(level - 1), SpriteManager.GetItem(itemId));
        textNum.SetNum(have, need);
    }

    public void SetButtonText(int level) => textButton.Text = WordConfig.GetText(level == 0 ? ActivateWord : RaiseWord);
}

/// <summary>A price as a strip of items with their counts.</summary>
public sealed class SellPricePanelCtrl : Component
{
    public ExpandTipsCircularScrollView scrollList;

    public void SetData(List<ItemInfo> price)
    {
        scrollList.Init((cell, index) =>
        {
            var (line, item) = (cell.Get<TipKeyHelper>(), price[index - 1]);
            line.img.Sprite = SpriteManager.GetItem(item.id);
            line.SetKeyData(item.num.ToString());
        });
        scrollList.ShowList(price?.Count ?? 0);
    }
}
