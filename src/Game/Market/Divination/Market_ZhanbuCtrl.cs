namespace Yunfan.Game;

public class DivinationView : UIViewBase
{
    public Node poolSlots, wishSlots;
    public ButtonScaler btnXuYuan, btnRate, btnZhanbuOne, btnZhanbuTen, btnLongQiu;
    public Image OneIcon, TenIcon;
    public Label OnePrice, TenPrice, RecItem1, RecItem2;
    public Animator anim;

    /// <summary>Covers the draws and points at the wish while there is none.</summary>
    public Node wishHint, wishHand;

    /// <summary>Covers all but the ball during a reveal.</summary>
    public Node revealMask;

    public Node ballHint, ballEffect, ItemFly, RecParent;
}

/// <summary>
/// The crystal ball. When a result has come the slots' lights fly into the ball, the player taps it, items stream out, the rewards are
/// shown, and the scene rewinds.
/// </summary>
public sealed class Market_ZhanbuCtrl : PageWidget<DivinationView>
{
    const string RevealClip = "MarketZhanBu1";
    const float StreamTime = 3.3f;
    const int GatherSound = 71, StreamSound = 113;

    /// <summary>The prizes, until they are shown.</summary>
    List<ItemInfo> _itemLis = [];
    Tween stream;

    static MarketProxy Model => MarketProxy.Instance;

    protected override void OnCreated()
    {
        SetUpDraw(view.btnZhanbuOne, view.OneIcon, view.OnePrice, MarketIds.OneDivination);
        SetUpDraw(view.btnZhanbuTen, view.TenIcon, view.TenPrice, MarketIds.TenDivinations);
        view.btnXuYuan.onClick = static () => UIManager.Instance.OpenPage(nameof(MarketZhanPool), Model._ZhanBuPersonModelid);
        view.btnRate.onClick = static () => UIManager.Instance.OpenPage(nameof(MarketZhanRateUI));
        view.btnLongQiu.onClick = OnLongPress;
        SetBallReady(false);
        listeners.On(EventName.EVENT_ZHANBU_SELECTPERSON, SelectPerson).On(EventName.EVENT_ZHANBU_FRESHDATA, ZhanbuReturn)
            .On(EventName.EVENT_CLOSE_COMMON_REWARDUI, Rewind).On(EventName.EVENT_UPDATE_ZHANBU_REC, UpdateRec);
    }

    static void SetUpDraw(ButtonScaler button, Image icon, Label price, int marketId)
    {
        var row = TableDataManager.GetById<TableMarket>(marketId);
        bool ten = marketId == MarketIds.TenDivinations;
        icon.Sprite = SpriteManager.GetItem(row.costId[0]);
        price.Text = $"x{row.costNum[0]}";
        button.onClick = () =>
        {
            if (!MarketTips.HasOrOfferBulk(row.costId[0], row.costNum[0], ten, sayLacking: true)) return;
            MarketUI.AllowInput(false);
            MarketSystem.Instance.SendZhanBu(ten);
        };
    }

    static List<Marketrt_ZhanbuItem> SlotsIn(Node holder) => holder.GetAllInChildren<Marketrt_ZhanbuItem>(inactive: true);

    public void Init()
    {
        var shown = TableDataManager.GetAll<TableMarketZhanBuPersonPool>().Where(row => row.type == MarketIds.CommonPrize && row.IsShow);
        foreach (var (slot, row) in SlotsIn(view.poolSlots).Zip(shown)) slot.SetData(new(row.id, row.Num));
        SelectPerson();
    }

    void SelectPerson()
    {
        int wish = Model._ZhanBuPersonItemid;
        foreach (var slot in SlotsIn(view.wishSlots)) slot.SetData(wish == 0 ? null : new(wish, 1));
        view.wishHint.Active = Model._ZhanBuPersonModelid == 0;
    }

    // ---- The reveal ----

    void ZhanbuReturn(List<ItemInfo> prizes)
    {
        MarketUI.AllowInput(true);
        _itemLis = prizes;
        if (prizes.Count > 0) Gather();
        else Rewind();
    }

    void Gather()
    {
        view.anim.Speed = 1;
        view.anim.Play(RevealClip);
        view.revealMask.Active = true;
        AudioManager.Instance.PlaySound(GatherSound);
        var slots = SlotsIn(Node);
        foreach (var slot in slots) slot.SetEffectMoveAnim(view.btnLongQiu.Node, slot == slots[0] ? () => SetBallReady(true) : null);
    }

    void SetBallReady(bool ready) => view.btnLongQiu.Enabled = view.ballHint.Active = ready;

    void OnLongPress()
    {
        SetBallReady(false);
        view.ballEffect.Active = view.ItemFly.Active = true;
        AudioManager.Instance.PlaySound(StreamSound);
        stream = Tween.Call(StreamTime, OnLongPressUp).SetOwner(this);
    }

    void OnLongPressUp()
    {
        view.ballEffect.Active = view.ItemFly.Active = false;
        if (_itemLis.Count > 0) ShowPrizes();
        else Rewind();
    }

    /// <summary>Shows the prizes that the player has not seen yet, also when he leaves the ball in the middle of a reveal.</summary>
    public void ShowPrizes()
    {
        var prizes = _itemLis;
        _itemLis = [];
        if (prizes.Count > 0) TaskModel.Instance.OpenRewardWidowHavePersonByItemLis(prizes);
    }

    void Rewind()
    {
        if (!view.revealMask.Active) return;
        EndReveal();
        view.anim.Speed = -1;
        view.anim.Play(RevealClip, 1);
    }

    void EndReveal()
    {
        stream?.Kill();
        SetBallReady(false);
        view.revealMask.Active = view.ballEffect.Active = view.ItemFly.Active = false;
    }

    /// <summary>Another tab or another page hides the scene; it comes back at its start.</summary>
    protected override void OnDeactivated()
    {
        EndReveal();
        view.anim.Play("");
    }

    protected override void OnFrame()
    {
        view.wishHand.Active = !GuideManager.Instance.IsPointing;      // one hand is enough
        if (TesterKeys.Down(Key.S)) Gather();
        if (TesterKeys.Down(Key.M)) Rewind();
    }

    // ---- Who was lucky ----

    void UpdateRec(List<ZhanBuRecVo> records)
    {
        view.RecParent.Active = records.Count > 0;
        foreach (var (line, record) in new[] { view.RecItem1, view.RecItem2 }.Zip(records)) line.Text = $"{record.value1} 占卜到了{PrizeText(record)}";
    }

    static string PrizeText(ZhanBuRecVo record)
    {
        var row = int.TryParse(record.value2, out int id) ? TableDataManager.GetById<TableMarketZhanBuPersonPool>(id, false) : null;
        var hero = row == null ? null : TableDataManager.GetById<TablePerson>(row.PersonId, false);
        return hero == null ? $"【{record.value2}】" : $"<color={row.ColorValue}>【{hero.personName}】</color>";
    }
}
