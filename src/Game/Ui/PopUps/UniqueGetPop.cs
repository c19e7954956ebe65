namespace Yunfan.Game;

public class UniqueGetPopView : UIViewBase
{
    public ButtonScaler bg_return;
    public Label itemName, descTitle, desc;
    public Image itemIcon;
    public Animator animator;
    public AnimationDelegate animationDelegate;
}

/// <summary>A rare thing, shown by itself with its story. A tap hurries it, the next one lets it go.</summary>
public class UniqueGetPop : UIPageRelateView<UniqueGetPopView>
{
    const float Hurry = 10;

    bool _showed;

    public override void OnShow(object[] args)
    {
        (_showed, view.animator.Speed) = (false, 1);
        view.bg_return.onClick = OnTap;
        view.animationDelegate.animationDelegateEnum = OnAnimation;
        if (args.Arg<ItemInfo>(0) is not { } item) return;
        var config = BagConfig.Instance.GetConfig(item.id);
        BagConfig.Instance.pBasicConfigVo.pUniqueGetPopVoDic.TryGetValue(item.id, out var story);
        view.itemName.Text = $"{story?.itemName ?? config.name}x{item.num}";
        view.descTitle.Text = story?.title ?? config.tableData.itemTypeText;
        view.desc.Text = story?.Text ?? config.des;
        view.itemIcon.Sprite = config.GetSprite();
        view.animator.Play("UniqueGetPop_show");
    }

    void OnTap()
    {
        if (!_showed) view.animator.Speed = Hurry;
        else view.animator.Enter("UniqueGetPop_hide");
    }

    void OnAnimation(AnimationDelegate.AnimationType type)
    {
        if (type == AnimationDelegate.AnimationType.UniqueGetPop_show) _showed = true;
        if (type == AnimationDelegate.AnimationType.UniqueGetPop_hide) UIManager.Instance.ClosePage(ID);
    }
}
