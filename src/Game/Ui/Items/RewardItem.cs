namespace Yunfan.Game;

public class RewardItemView : UIViewBase
{
    public Image bg, Icon;
    public Label num;
    public ButtonScaler RewardItem;
}

/// <summary>An item cell of a page's own layout.</summary>
public class RewardItem
{
    ItemConfigVo _itemConfigVo;

    public void SetData(RewardItemView view, (long Id, long Num) item)
    {
        _itemConfigVo = BagConfig.Instance.GetConfig(item.Id);
        view.bg.Sprite = SpriteManager.GetItemRank(_itemConfigVo.initRank);
        view.Icon.Sprite = _itemConfigVo.GetSprite();
        view.num.Text = "x" + item.Num;
        view.RewardItem.onClick = OnRewardClick;
    }

    public void OnRewardClick() => UIManager.Instance.OpenPage(nameof(ItemTipPanel), _itemConfigVo);
}
