namespace Yunfan.Game;

public class PersonRewardUIView : UIViewBase
{
    public ButtonScaler Bg_return;
    public PersonRewardItem PersonTenLuckItem;
    public Node PersonRewardObj, root;
    public ExpandTipsCircularScrollView scrollRewardList;
}

/// <summary>
/// Shows heroes that the player got: one turns large, two or three grow side by side, more grow in a list. Only testers open it: the game has
/// <see cref="PersonNewPersonUI"/>.
/// </summary>
public class PersonRewardUI : UIPageRelateView<PersonRewardUIView>
{
    const int MostInARow = 3;
    const float RowTime = .3f, ListDelay = .5f, ListTime = .2f;

    Sequence growing;

    public override bool IsCanOpen(object[] args) => args is [List<ItemInfo> { Count: > 0 }, ..];

    public override void OnShow(object[] args)
    {
        var rewards = args.Arg<List<ItemInfo>>(0);
        growing?.Kill();
        growing = Tween.Sequence();
        view.root.DestroyChildren();
        view.PersonTenLuckItem.Node.Active = rewards.Count == 1;
        view.scrollRewardList.Node.Active = rewards.Count > MostInARow;
        CloseBy(view.Bg_return);
        if (rewards.Count > MostInARow) ShowList(rewards);
        else if (rewards.Count > 1) ShowRow(rewards);
        else
        {
            view.PersonTenLuckItem.SetDataTenCard(rewards[0]);
            view.PersonTenLuckItem.SetDoAnim();
        }
    }

    public override void OnClose() => growing?.Kill();

    /// <summary>The page cannot be left before the last card stands.</summary>
    void ShowRow(List<ItemInfo> rewards)
    {
        view.Bg_return.onClick = null;
        foreach (var reward in rewards)
        {
            var card = view.PersonRewardObj.Copy(view.root);
            card.Active = true;
            Show(card, reward);
            Grow(card, RowTime);
        }
        growing.Then(() => CloseBy(view.Bg_return));
    }

    void ShowList(List<ItemInfo> rewards)
    {
        view.scrollRewardList.Init((cell, index) => Show(cell, rewards[index - 1]));
        view.scrollRewardList.ShowList(rewards.Count);
        growing.Wait(ListDelay);
        for (int index = 0; index < rewards.Count; index++)
            if (view.scrollRewardList.GetCell(index) is { } cell) Grow(cell, ListTime);
    }

    static void Show(Node card, ItemInfo reward)
    {
        card.Get<PersonRewardItem>().SetDataTenCard(reward);
        card.Get<PersonRewardItem>().HideMask();
    }

    void Grow(Node card, float seconds)
    {
        card.LocalScale = default;
        growing.Append(card.ScaleTo(1, seconds, Ease.OutBack));
    }
}
