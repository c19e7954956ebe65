namespace Yunfan.Game;

/// <summary>The amount of one currency or item, or a price against it; it stays right while it is in sight.</summary>
public sealed class CurrencyItem : Component
{
    public enum DisplayType { Currency = 0, Consume = 1, All = 2, Energy = 3, COUNT = 4 }

    public record DataVo(CurrencyType currencyType, long id = 0, DisplayType displayType = DisplayType.Currency, long consumeNum = 0,
        string format = "f2", string greenColor = "3C9A45", string redColor = "F4625C", string normalColor = "4A3B52");

    public Label _textVal;
    /// <summary>Follows the player's money and bag.</summary>
    public bool bAutoUpdate;
    public ButtonScaler btnAdd, btnTips;
    public string _tipsContent = "";
    /// <summary>Shows this one from the start.</summary>
    public CurrencyType currency = CurrencyType.COUNT;

    DataVo _data;
    readonly EventListeners listeners = new();

    public Action onBtnAdd;

    public DataVo GetData() => _data;
    public void SetCallBack(Action callback) => onBtnAdd = callback;

    protected override void OnCreated()
    {
        if (btnAdd) btnAdd.onClick = () => onBtnAdd?.Invoke();
        if (btnTips) btnTips.onPointerClickEvent += e => TipsUIManager.Instance.ShowPanel(_tipsContent, e.Position);
        if (currency != CurrencyType.COUNT) _data ??= new(currency);
    }

    protected override void OnActivated()
    {
        Write();
        if (bAutoUpdate) listeners.On(EventName.EVENT_MONEY_UPDATE, OnCurrencyUpdate).On(EventName.EVENT_CHARACTER_BAG, OnItemUpdate);
    }

    protected override void OnDeactivated() => listeners.Clear();

    /// <summary>True when the player has enough for the price.</summary>
    public bool SetData(DataVo data)
    {
        _data = data;
        return Write();
    }

    public void SetType(CurrencyType type) => SetData((_data ?? new(type)) with { currencyType = type });

    void OnCurrencyUpdate(MoneyInfoVo money) => Write();
    void OnItemUpdate(bool changed) => Write();

    bool Write()
    {
        if (_data == null || !_textVal) return false;
        long have = Have();
        switch (_data.displayType)
        {
            case DisplayType.Currency:
                _textVal.Text = NumberUtil.NumberToString(have, -1, _data.format);
                return true;
            case DisplayType.Consume:
                _textVal.Text = NumberUtil.NumberToString(_data.consumeNum, -1, _data.format);
                return have >= _data.consumeNum;
            case DisplayType.All:
                bool enough = TextUtil.consumeToDisplay(
                    out var text, have, _data.consumeNum, _data.format, _data.greenColor, _data.redColor, _data.normalColor);
                _textVal.Text = text;
                return enough;
            default: return false;
        }
    }

    long Have() => _data.currencyType == CurrencyType.Item ? BagConfig.Instance.GetItemNum(_data.id)
        : UserDataModel.Instance.GetMoneyCountByType(MoneyOf(_data.currencyType));

    /// <summary>The client's currencies, in the words of the server.</summary>
    public static MONEY_TYPE MoneyOf(CurrencyType type) => type switch
    {
        CurrencyType.RideCoin => MONEY_TYPE.InvestCoin,
        _ => (MONEY_TYPE)(int)type,
    };
}
