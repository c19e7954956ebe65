namespace Yunfan.Game;

/// <summary>Shows on a button whether something waits behind it.</summary>
public abstract class MainUIRedPointButton : HudWidget
{
    public Node _RedPoint;

    protected abstract bool IsWaiting { get; }

    protected void Refresh()
    {
        if (_RedPoint) _RedPoint.Active = IsWaiting;
    }

    protected void RefreshWhenOpen(TableOpenFuncEnum function) =>
        listeners.On(EventName.EVENT_OPEN_FUNC, id => { if (id == (int)function) Refresh(); });

    protected override void OnActivated() => Refresh();
}

/// <summary>Things in the bag that want to be used.</summary>
public sealed class MainUIBtnBag : MainUIRedPointButton
{
    static BagConfig Bag => BagConfig.Instance;

    protected override bool IsWaiting => Bag.IsCarHaveCanUse() || Bag.IsPersonHaveCanUse() || Bag.IsGoodsHaveCanUse() || Bag.IsAllItemHaveCanUse();

    protected override void OnCreated() =>
        listeners.On(EventName.EVENT_CHARACTER_BAG, _ => Refresh()).On<bool>(EventName.EVENT_ITEM_USE, _ => Refresh())
            .On(EventName.EVENT_CITY_LEVEL_CHANGE, (_, _) => Refresh());      // some gifts open at a level

    protected override void OnActivated()
    {
        base.OnActivated();
        BagSystem.Instance.RequestBag((int)STORAGE.TypeMain);
    }
}

/// <summary>The rankings.</summary>
public sealed class MainUIBtnRank : MainUIRedPointButton
{
    protected override bool IsWaiting => IsOpen(TableOpenFuncEnum.RankList) && RankListModel.Instance.IsShowRankRedPoint();

    protected override void OnCreated()
    {
        listeners.On(EventName.EVENT_MOBAI_UPDATE, Refresh);
        RefreshWhenOpen(TableOpenFuncEnum.RankList);
    }
}

/// <summary>The rewards of the first seven days.</summary>
public sealed class MainBtnLoginActivity : MainUIRedPointButton
{
    protected override bool IsWaiting => IsOpen(TableOpenFuncEnum.SevenLogin) && ActivityModel.Instance.isHavaRecive();

    protected override void OnCreated()
    {
        listeners.On(EventName.EVENT_UPDATE_SEVENDAYSDATA, Refresh);
        RefreshWhenOpen(TableOpenFuncEnum.SevenLogin);
    }
}

/// <summary>The jigsaw is complete.</summary>
public sealed class MainBtnPintu : MainUIRedPointButton
{
    protected override bool IsWaiting => IsOpen(TableOpenFuncEnum.PinTu) && CollectChipModel.Instance.isCanGetReward();

    protected override void OnCreated()
    {
        listeners.On(EventName.EVENT_UPDATE_CHIP_PUT, Refresh);
        RefreshWhenOpen(TableOpenFuncEnum.PinTu);
    }
}
