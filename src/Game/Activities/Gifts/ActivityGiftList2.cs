namespace Yunfan.Game;

public class ActivityGiftList2View : UIViewBase
{
    public ButtonScaler btn_close, bg_return, btn_left, btn_Right, btn_buy;
    public ExpandTipsCircularScrollView ItemsScrollist;
    public Image bg;
    public ItemCellRow ItemsPopUp;
    public Label giftName, buyPrice, TipText;
    public Node img_ylq, pack, nothing;
    public CountdownLabel RemainTime;
}

/// <summary>The single packs that run now, one at a time.</summary>
public class ActivityGiftList2 : UIPageRelateView<ActivityGiftList2View>
{
    const int TabsInView = 3;
    const float ScrollTime = .2f;

    List<PreferentialVo> _voLis = [];

    /// <summary>The chosen pack stays chosen when the order changes.</summary>
    ActivityId chosen;

    /// <summary>The first tab in view.</summary>
    int _TabIndex;

    Tween over;

    public override void OnShow(object[] args)
    {
        CloseBy(view.btn_close, view.bg_return);
        view.btn_left.onClick = () => Scroll(-1);
        view.btn_Right.onClick = () => Scroll(1);
        view.ItemsScrollist.onScrolled = StandAt;
        Listen(EventName.EVNET_UPDATE_ACTIVITY_INFO, _ => SetData());
        SetData();
    }

    void SetData()
    {
        _voLis = [.. ActivityModel.Instance.GetGiftLis2Lis().OrderBy(record => record.CountAt(0) > 0)];
        (view.pack.Active, view.nothing.Active) = (_voLis.Count > 0, _voLis.Count == 0);
        if (_voLis.Count == 0) return;
        SelectGift(_voLis.Find(record => record.Id == chosen) ?? _voLis[0]);
        StandAt(_TabIndex);
    }

    void SelectGift(PreferentialVo record)
    {
        chosen = record.Id;
        var pack = record.Packs[0];
        var row = TableDataManager.GetById<TableActivityGiftList2>(record.main_id);
        view.ItemsScrollist.ShowRows<GiftList2Item, PreferentialVo>(_voLis, (tab, gift) => tab.SetData(gift, gift == record, SelectGift));
        view.bg.Sprite = SpriteManager.GetActivityGiftList2Icon(row.BgName);
        (view.giftName.Text, view.buyPrice.Text) = (pack.Name, $"￥{pack.Yuan}");
        view.TipText.Text = row.isHaveOtherReward ? $"<color={row.TipColor}>其他奖励</color>" : "";
        view.ItemsPopUp.Show(pack.Rewards);
        view.img_ylq.Active = record.IsSoldOut(pack);
        view.btn_buy.Node.Active = !record.IsSoldOut(pack);
        view.btn_buy.onClick = pack.Buy;
        view.RemainTime.Follow(record.Id);
        over?.Kill();
        over = Tween.Call(ActivityModel.Instance.SecondsLeft(record.Id) + 2, SetData).SetOwner(view.RemainTime);
        view.RemainTime.Node.Parent.Box.AnchoredPosition = new(row.TimeAreaPos[0], row.TimeAreaPos[1]);
        new Event_SalePkg_Icon_Type(record.main_id).Track();
    }

    void Scroll(int step)
    {
        StandAt(_TabIndex + step);
        view.ItemsScrollist.JumpToIndex(_TabIndex, ScrollTime);
    }

    void StandAt(int first)
    {
        int last = Math.Max(0, _voLis.Count - TabsInView);
        _TabIndex = Math.Clamp(first, 0, last);
        (view.btn_left.Node.Active, view.btn_Right.Node.Active) = (_TabIndex > 0, _TabIndex < last);
    }
}

/// <summary>The tab of a single pack.</summary>
public sealed class GiftList2Item : Component
{
    public void SetData(PreferentialVo gift, bool isSelect, Action<PreferentialVo> select)
    {
        var tab = Get<TabHelper>();
        tab.SetText(gift.Packs[0].Name);
        tab.SetSelect(isSelect);
        tab.Button.OnClickInList(() => select(gift));
    }
}
