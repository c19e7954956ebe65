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

    /// <summary>What is said about an item: its name, a heading and its story.</summary>
    public record Story(string ItemName, string Title, string Text);

    /// <summary>Finds the story of an item; none for things that have no page of their own.</summary>
    public static Func<int, Story> StoryOf = _ => null;

    bool _showed, _hided;

    public override void OnShow(object[] args)
    {
        (_showed, _hided, view.animator.Speed) = (false, false, 1);
        view.bg_return.onClick = OnTap;
        view.animationDelegate.animationDelegateEnum = OnAnimation;
        if (args.Arg<ItemInfo>(0) is not { } item) return;
        var config = BagConfig.Instance.GetConfig(item.id);
        var story = StoryOf(item.id) ?? new(config.name, config.tableData?.itemTypeText ?? "", config.des);
        view.itemName.Text = $"{story.ItemName}x{item.num}";
        view.descTitle.Text = story.Title;
        view.desc.Text = story.Text;
        view.itemIcon.Sprite = config.GetSprite();
        view.animator.Play("UniqueGetPop_show");
    }

    void OnTap()
    {
        if (!_showed) view.animator.Speed = Hurry;
        else if (!_hided) view.animator.Play("UniqueGetPop_hide");
    }

    void OnAnimation(AnimationDelegate.AnimationType type)
    {
        if (type == AnimationDelegate.AnimationType.UniqueGetPop_show) (_showed, view.animator.Speed) = (true, 1);
        if (type != AnimationDelegate.AnimationType.UniqueGetPop_hide) return;
        _hided = true;
        UIManager.Instance.ClosePage(ID);
    }
}
