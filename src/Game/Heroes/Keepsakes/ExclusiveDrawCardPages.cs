namespace Yunfan.Game;

public enum E_exclusiveItemAnimStage { inPackage = 0, OpenIng = 1, End = 2 }

/// <summary>A drawn item inside an egg of its rank's colour. A tap cracks it.</summary>
public sealed class ExclusiveDrawCardOneItem : PropItem
{
    const string OpenState = "ExclusiveOneAnim";

    public ButtonScaler btn;
    public Animator anim;
    public Image down;

    /// <summary>The light behind the item, in the colour of its rank.</summary>
    public Image rankEffect;

    Tween turn;

    public E_exclusiveItemAnimStage animStage { get; private set; }

    public bool GetInPageState() => animStage == E_exclusiveItemAnimStage.inPackage;
    public bool GetEndState() => animStage == E_exclusiveItemAnimStage.End;

    public void SetData(ItemInfo item)
    {
        SetData(item.id, item.num, bEnableOpenTips: false);
        SetEquipInfoByItemId(item.id);
        down.Sprite = SpriteManager.GetExclusiveDrawCardIcon(config.initRank);
        btn.onClick = Open;
    }

    /// <summary>Cracks the egg after so many seconds, unless it is opening already.</summary>
    public void FlipCard(float delay)
    {
        if (!GetInPageState()) return;
        animStage = E_exclusiveItemAnimStage.OpenIng;
        if (delay > 0) turn = Tween.Call(delay, Open, unscaled: true).SetOwner(Node);
        else Open();
    }

    void Open()
    {
        turn?.Kill();
        animStage = E_exclusiveItemAnimStage.OpenIng;
        anim.Play(OpenState);
        rankEffect.Node.Active = config.initRank <= (int)TableItemRankEnum.red;
        rankEffect.Color = UIColors.Rank(config.initRank);
    }

    protected override void OnFrame()
    {
        if (anim.State == OpenState && anim.NormalizedTime >= 1) animStage = E_exclusiveItemAnimStage.End;
    }
}

public class ExclusiveDrawCardView : UIViewBase
{
    public ButtonScaler BgReturn;
    public Node Cards, textHint, CloseHint;
}

/// <summary>The eggs of a keepsake draw. It can be left once all are open. Opened with the list of what was drawn.</summary>
public abstract class ExclusiveDrawCardPage<TView> : UIPageRelateView<TView> where TView : ExclusiveDrawCardView, new()
{
    /// <summary>Only the cards that hold something.</summary>
    protected List<ExclusiveDrawCardOneItem> itemList = [];

    bool AreAllOpen => itemList.TrueForAll(static card => card.GetEndState());

    public override bool IsCanOpen(object[] args) => args is [List<ItemInfo> { Count: > 0 }, ..];

    public override void OnShow(object[] args)
    {
        var items = args.Arg<List<ItemInfo>>(0);
        var cards = view.Cards.GetAllInChildren<ExclusiveDrawCardOneItem>(inactive: true);
        for (int i = 0; i < cards.Count; i++)
        {
            cards[i].Node.Active = i < items.Count;
            if (i < items.Count) cards[i].SetData(items[i]);
        }
        itemList = [.. cards.Take(items.Count)];
        view.BgReturn.onClick = TryClose;
    }

    public override void OnFrame()
    {
        view.textHint.Active = !AreAllOpen;
        view.CloseHint.Active = AreAllOpen;
    }

    void TryClose()
    {
        if (AreAllOpen) UIManager.Instance.ClosePage(ID);
    }
}

public class ExclusiveOneDrawCardUI : ExclusiveDrawCardPage<ExclusiveDrawCardView>;

public class ExclusiveTenDrawCardUIView : ExclusiveDrawCardView
{
    public ButtonScaler btnFlipAll;
}

public class ExclusiveTenDrawCardUI : ExclusiveDrawCardPage<ExclusiveTenDrawCardUIView>
{
    const float SecondsApart = .2f;

    public override void OnShow(object[] args)
    {
        base.OnShow(args);
        view.btnFlipAll.onClick = FlipAll;
    }

    public override void OnFrame()
    {
        base.OnFrame();
        view.btnFlipAll.Node.Active = itemList.Exists(static card => card.GetInPageState());
    }

    void FlipAll()
    {
        var closed = itemList.FindAll(static card => card.GetInPageState());
        for (int i = 0; i < closed.Count; i++) closed[i].FlipCard(i * SecondsApart);
    }
}
