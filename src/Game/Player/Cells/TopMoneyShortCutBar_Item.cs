namespace Yunfan.Game;

/// <summary>
/// One kind of money. Its number rolls to every new amount, with the difference rising or falling beside it; coins that fly in aim at its
/// icon, and a touch leads to where more of it comes from.
/// </summary>
public sealed class TopMoneyShortCutBar_Item : Component
{
    const float Pause = .2f, RollTime = 1, RiseTime = .5f, RiseHeight = 35, FadeDelay = .3f;

    /// <summary>How the common moneys look, and by which tag flying coins find them.</summary>
    static readonly Dictionary<MONEY_TYPE, (string Tag, string Look)> styles = new()
    {
        [MONEY_TYPE.Gold] = ("Diamond", "Diamond"),
        [MONEY_TYPE.Coin] = ("MeiYuan", "MeiYuan"),
        [MONEY_TYPE.WaiterUpCoin] = ("Gold", "Coin"),
        [MONEY_TYPE.Arenacoin] = ("PvpCoin", "Coin"),
        [MONEY_TYPE.CampMoney] = ("PvpCoin", "Coin"),
        [MONEY_TYPE.SkillFolderCoin] = ("PvpCoin", "Coin"),
        [MONEY_TYPE.EggCoin] = (null, "Coin"),
        [MONEY_TYPE.BuildingIron] = (null, "Iron"),
    };

    public Image bg, icon, add;
    public TextDance textDance;
    public ButtonScaler btn;
    public Label changeEff;

    readonly Queue<long> steps = [];
    readonly EventListeners listeners = new();
    MONEY_TYPE type;
    bool isFirst = true;
    Tween refresh;

    static UserDataModel User => UserDataModel.Instance;

    protected override void OnCreated()
    {
        listeners.On(EventName.EVENT_MONEY_UPDATE, OnMoney);
        listeners.On(EventName.EVENT_MONEY_UPDATE_DELAY_COUNT, OnSteps);
        listeners.On(EventName.EVENT_MONEY_UPDATE_DELAY_END, OnStep);
    }

    protected override void OnDisposed()
    {
        listeners.Clear();
        refresh?.Kill();
        Trace("Destroy：");
    }

    void Trace(string line) => TopMoneyShortCutBar.Trace($"({GetHashCode()}) {line}");

    public void SetType(MONEY_TYPE moneyType)
    {
        type = moneyType;
        changeEff.Node.Active = false;
        btn.onClick = OnClick;
        if (BagConfig.Instance.GetItemConfigByMoneyType((int)type) is not { } item) return;
        Node.Name = $"{nameof(TopMoneyShortCutBar_Item)}_{type}";
        icon.Sprite = item.GetSprite();
        var (tag, look) = styles.GetValueOrDefault(type);
        if (tag != null) icon.Node.Tag = tag;
        add.Node.Active = look != null;
        if (look != null) add.Sprite = SpriteManager.GetMainUIIcon($"Money_{look}Add");
        bg.Sprite = SpriteManager.GetMainUIIcon($"Money_{look ?? "Coin"}Bottom");
        Show(User.GetMoneyCountByType(type));
    }

    /// <summary>Several changes at once show as one.</summary>
    void OnMoney(MoneyInfoVo money)
    {
        Trace($"OnUpdateMoneyInfo：m_moneyType:{type}, inMoneyType: {money.moneyType}, inMoneyVal: {money.Count}");
        if (money.moneyType != type) return;
        refresh?.Kill();
        refresh = Tween.Call(Pause, () => { if (steps.Count == 0) Show(User.GetMoneyCountByType(type)); });
    }

    /// <summary>A gain that is going to be counted up in so many steps.</summary>
    void OnSteps(MONEY_TYPE moneyType, int count)
    {
        if (moneyType != type) return;
        steps.Clear();
        long part = count > 0 ? (User.GetMoneyCountByType(type) - textDance.Value) / count : 0;
        for (int i = 0; i < count; i++) steps.Enqueue(part);
    }

    void OnStep(MONEY_TYPE moneyType)
    {
        if (moneyType != type || !steps.TryDequeue(out long part)) return;
        // The last step also brings what the division left over, and what has changed meanwhile.
        Show(steps.Count == 0 ? User.GetMoneyCountByType(type) : textDance.Value + part);
    }

    void Show(long amount)
    {
        long change = amount - textDance.Value;
        Trace($"UpdateMoneyInfoExecute：m_moneyType:{type}, {(isFirst ? "first " : "")}setTextDance: {amount}");
        textDance.SetNum(amount, isFirst ? 0 : RollTime);
        if (!isFirst && change != 0) ShowChange(change);
        isFirst = false;
    }

    void ShowChange(long change)
    {
        var label = changeEff.Node.Copy(textDance.Node).Get<Label>();
        label.Node.Active = true;
        label.Text = (change > 0 ? "+" : "-") + NumberUtil.Short(Math.Abs(change));
        label.Box.AnchoredPosition = default;
        label.Box.SlideTo(new(0, change > 0 ? RiseHeight : -RiseHeight), RiseTime, Ease.OutQuad);
        Tween.Sequence().Wait(FadeDelay).Append(label.FadeTo(0, RiseTime)).OnComplete(label.Node.Destroy);
    }

    void OnClick()
    {
        if (type == MONEY_TYPE.Gold)
        {
            UIManager.Instance.OpenPage(nameof(ActivityGiftList2022), 2);      // open on its packs or shops, it turns to the diamonds
            new Event_Pay_Icon().Track();
        }
        else if (type == MONEY_TYPE.EggCoin) MarketProxy.Instance.OpenItemBuyData(MarketItemIds.EggCoins, false);
        else if (BagConfig.Instance.GetItemConfigByMoneyType((int)type) is { } item) UIManager.Instance.OpenPage(nameof(AccessUI), item);
    }
}
