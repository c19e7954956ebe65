using System.Globalization;

namespace Yunfan.Game;

/// <summary>Chooses how many: one less, one more, as many as possible.</summary>
public sealed class NumADM : Component
{
    const int LastMoneyType = 99, LastMoneyItem = 99_999, Free = 100_000;

    public ButtonScaler btnD, btnA, btnM;
    public Label txtNum;

    int _propId;
    long _maxNum = 5;

    public long Num { get; private set; } = 1;

    protected override void OnCreated()
    {
        if (btnD) btnD.onClick = () => Set(Math.Max(Num - 1, 1));
        // Without a limit of its own it counts up to what the player has.
        if (btnA) btnA.onClick = () => Set(Num < (_maxNum > 0 ? _maxNum : MaxNum()) ? Num + 1 : Num);
        if (btnM) btnM.onClick = () => Set(MaxNum());
        Set(Num);
    }

    void Set(long num)
    {
        Num = num;
        if (txtNum) txtNum.Text = num.ToString(CultureInfo.InvariantCulture);
    }

    /// <summary>Counts a kind of money, or an item; a limit of 0 is none. With the last one it begins with as many as possible.</summary>
    public void Init(int propId, int maxNum, bool defaultMax)
    {
        (_propId, _maxNum) = (propId, maxNum);
        if (Holdings() == null && propId != Free) Log.Error("没有这种道具，propId=" + propId);
        else if (defaultMax && propId != Free) Num = MaxNum();
        Set(Num);
    }

    /// <summary>What the player has of it; null when there is no such thing.</summary>
    long? Holdings() => _propId switch
    {
        <= 0 or Free => null,
        <= LastMoneyType => UserDataModel.Instance.GetMoneyCountByType((MONEY_TYPE)_propId),
        <= LastMoneyItem => GlobalConst.IsMoney(_propId, out var money) ? UserDataModel.Instance.GetMoneyCountByType(money) : null,
        _ => TableDataManager.GetById<TableItems>(_propId, false) == null ? null : BagConfig.Instance.GetItemNum(_propId),
    };

    public long MaxNum() => Holdings() is not { } have ? 1 : _maxNum == 0 ? have : Math.Min(have, _maxNum);
}
