namespace Yunfan.Game;

public class ActivityIntegralView : ActivityTabPageView
{
    public CountdownLabel RemainTime;
    public Node digits;
}

/// <summary>The points activity: tasks that give points, packs with more of them, and what they buy.</summary>
public class ActivityIntegral : ActivityTabPage<ActivityIntegralView>
{
    const int MostShown = 99_999;

    public override void OnShow(object[] args)
    {
        base.OnShow(args);
        view.RemainTime.Follow(ActivityId.IntegralTarget3);
        Listen(EventName.EVNET_UPDATE_ACTIVITY_INFO, _ => SetScoreNum());
        SetScoreNum();
        // Points also come by mail, and its record does not follow the bag.
        ActivitySystem.Instance.SendActivityInfo((int)ActivityId.IntegralExchange3);
    }

    void SetScoreNum()
    {
        string score = $"{Math.Clamp(ActivityModel.Instance._IntegralExchange?.ScoreNum ?? 0, 0, MostShown)}";
        view.digits.ShowCopies<Image>(score.Length, (digit, i) => digit.Sprite = SpriteManager.GetActivityIntegralIcon($"Num_{score[i]}"));
    }
}

/// <summary>The packs of the points activity, or its exchange.</summary>
public sealed class IntegralShopArea : ActivityArea<ListAreaView>
{
    public ActivityId activity;

    ActivityRecord Record => Model.Find<ActivityRecord>(activity);

    public override string Refusal => Record != null && Model.isOpenActivity(Record.Id) ? null : NoRecord;

    public override void Show()
    {
        var packs = GiftPacks.Of(Record.Id);
        view.list.Init((cell, number) => Fill(cell, packs[number - 1]));
        view.list.ShowList(packs.Count);
    }

    void Fill(Node cell, GiftPack pack)
    {
        var list = view.list.ScrollRectView;
        if (Record is CollectRewardVo exchange) cell.View<ActivityIntegralExchangeItem>().SetData(pack, exchange.GetBuyCount(pack.Position), list);
        if (Record is PreferentialVo gifts) cell.View<ActivityIntegralGiftItem>().SetData(pack, gifts.CountAt(pack.Position), list);
    }
}

public class ActivityIntegralGiftItem : OfferRow
{
    protected override string PriceText(GiftPack pack) => $"￥ {pack.Yuan}";
    protected override string RemarkText(GiftPack pack) => $"限购{pack.Limit}次";
}

public class ActivityIntegralExchangeItem : OfferRow
{
    public override void SetData(GiftPack pack, int bought, ScrollRect list)
    {
        base.SetData(pack with { Name = BagConfig.Instance.GetConfig(StrParser.ItemsOf(pack.Rewards)[0].id).name }, bought, list);
        Remark.Text = $"还可兑换{Math.Max(0, pack.Limit - bought)}次";
    }

    protected override void Buy(GiftPack pack)
    {
        if (ActivityModel.Instance._IntegralExchange.ScoreNum < pack.Price.Count) TipsUIManager.Instance.Show("积分不足");
        else base.Buy(pack);
    }
}
