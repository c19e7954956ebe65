namespace Yunfan.Game;

/// <summary>How often the player has touched for gold in one way: ever, and today.</summary>
public record PointGoldVo(int totalCount, int day_buy_count);

public class PointGoldSystem : Proxy<PointGoldSystem>
{
    readonly Dictionary<PointGoldType, PointGoldVo> PointGoldDic = [];

    public override void OnInit()
    {
        Handle<sm_click_gold_info>(GAME.G_SMClickGoldInfo, TakeCounts, "点金数据");
        Handle<sm_click_get_reward>(GAME.G_SMClickGoldGetReward, TakeReward, "点金领奖返回");
    }

    public override void OnReset() => PointGoldDic.Clear();

    /// <summary>Before the server has spoken, as if he never had.</summary>
    public PointGoldVo GetPointVo(PointGoldType type) => PointGoldDic.GetValueOrDefault(type) ?? new(0, 0);

    public void SendPointGold(PointGoldType type) => Send(GAME.G_CMClickGoldGetReward, new cm_click_get_reward { Index = (int)type });

    void Keep(click_info info) => PointGoldDic[(PointGoldType)info.Index] = new(info.Count, info.DayBuyCount);

    void TakeCounts(sm_click_gold_info counts)
    {
        foreach (var info in counts.Infos) Keep(info);
    }

    void TakeReward(sm_click_get_reward reply)
    {
        Keep(reply.Info);
        EventManager.TriggerEvent(EventName.EVENT_UPDATE_REWARDlIST, (PointGoldType)reply.Info.Index);
    }
}

public class PointGoldUIView : UIViewBase
{
    public ButtonScaler bg_return, btnClose;
}

/// <summary>Gold coins for sea coins or for diamonds. Its two cells look after themselves.</summary>
public class PointGoldUI : UIPageRelateView<PointGoldUIView>
{
    public override void OnShow(object[] args) => CloseBy(view.bg_return, view.btnClose);
}

public sealed class PointGoldItem : PageWidget
{
    public PointGoldType _type;
    public Label _CanGetMoney, _CostMoney, _DayNum;
    public ButtonScaler _btnBuy;

    PointGoldVo _vo;

    protected override void OnCreated() => listeners.On(EventName.EVENT_UPDATE_REWARDlIST, type =>
    {
        if (type == _type) UIItemFlyManager.FlyWind(MoneyItems.Gold, type == PointGoldType.MoneyPoint ? 10 : 15, Node.Middle);
    });

    protected override void OnActivated() => SetData();

    /// <summary>A touch replaces the record, and so does midnight.</summary>
    protected override void OnFrame()
    {
        if (_vo != PointGoldSystem.Instance.GetPointVo(_type)) SetData();
    }

    void SetData()
    {
        _vo = PointGoldSystem.Instance.GetPointVo(_type);
        var (item, price, coins) = PointGoldRules.Next(_type, _vo.totalCount, _vo.day_buy_count);
        (_CanGetMoney.Text, _CostMoney.Text) = ($"{coins}", NumberUtil.Short(price));
        _DayNum.Text = $"今日还剩{PointGoldRules.PerDay - _vo.day_buy_count}次";
        _btnBuy.Enabled = _vo.day_buy_count < PointGoldRules.PerDay;
        _btnBuy.AvailableAtPrice(_btnBuy.Enabled, (item, price));
        _btnBuy.onClick = () =>
        {
            if (OwnedPrice.CanPayOrShowSource((item, price))) PointGoldSystem.Instance.SendPointGold(_type);
        };
    }
}
