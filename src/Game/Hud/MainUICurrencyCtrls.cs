namespace Yunfan.Game;

/// <summary>One of the player's moneys as a button: it rolls to every new amount, and a tap tells where more comes from.</summary>
public class MainUICurrencyCtrl : HudWidget
{
    const float RollTime = .5f;

    public MONEY_TYPE Type;

    TextDance Value;

    protected virtual void OnClick() => AccessUI.Open(Type);

    protected override void OnCreated()
    {
        Value = Node.GetInChildren<TextDance>();
        var button = Get<ButtonScaler>();
        button.onClick = OnClick;
        button.SetBindMapDragCtrl(MainCityDragCtrl.Instance);
        listeners.On(EventName.EVENT_MONEY_UPDATE, UpdateMoney);
    }

    protected override void OnActivated() => Value.Init(UserDataModel.Instance.GetMoneyCountByType(Type));

    void UpdateMoney(MoneyInfoVo money)
    {
        if (money.moneyType == Type) Value.SetNum(UserDataModel.Instance.GetMoneyCountByType(Type), RollTime);
    }
}

/// <summary>The heroes' gold.</summary>
public sealed class MainUIHoneyInfoCtrl : MainUICurrencyCtrl
{
    public MainUIHoneyInfoCtrl() => Type = MONEY_TYPE.WaiterUpCoin;
    protected override void OnClick() { }
}

/// <summary>The older kind of stamina. Nothing takes it, so no layout shows it.</summary>
public sealed class MainUIEnergyInfoCtrl : MainUICurrencyCtrl
{
    public MainUIEnergyInfoCtrl() => Type = MONEY_TYPE.WorldBattlePower;
    protected override void OnClick() => UIManager.Instance.OpenPage(nameof(PromptUI), Type, "购买提示");
}

/// <summary>What the arena pays, spent on draws.</summary>
public sealed class MainUIPvpCoinInfoCtrl : MainUICurrencyCtrl
{
    public MainUIPvpCoinInfoCtrl() => Type = MONEY_TYPE.Arenacoin;

    protected override void OnClick()
    {
        if (IsOpen(TableOpenFuncEnum.ChouKa_Tab)) GameStageManager.ChangeStage(EGameState.DrawCard, 0);
        else TipsUIManager.Instance.Show("完成主线任务解锁抽卡");
    }
}

/// <summary>The button to the auction's rewards; it shows no amount. No screen may carry it until the page table has that page.</summary>
public sealed class MainUIUpsaleInfoCtrl : Component
{
    protected override void OnCreated() => Get<ButtonScaler>().onClick = static () => UIManager.Instance.OpenPage("AuctionGetRewardUI");
}

/// <summary>An amount that the page itself sets.</summary>
public sealed class MainUIOtherMoneyInfoCtrl : Component
{
    public Label moneyValue;

    public void SetMoneyValue(long value) => moneyValue.Text = NumberUtil.NumberToString(value, -1, "f2", false);
}
