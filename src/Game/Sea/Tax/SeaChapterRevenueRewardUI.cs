namespace Yunfan.Game;

public class SeaChapterRevenueRewardUIView : UIViewBase
{
    public ButtonScaler bg_return, btn_Close, btnReward, btnFree, btnBoxReward;
    public Label totleTime, freeTime, costNum, textConsumeValue;
    public ExpandTipsCircularScrollView fixAwardList, totalAwardList;
    public Node costInfo, noReward;
    public Image costIcon;
}

/// <summary>The income that has come in by itself: what a minute brings, what waits, and the button to fetch it.</summary>
public class SeaChapterRevenueRewardUI : UIPageRelateView<SeaChapterRevenueRewardUIView>
{
    const int LeastTime = 600, AskAgain = 600, FirstIncome = 60;

    List<ItemInfo> RevenueItemList = [];
    Routine clock;

    static SeaModel Model => SeaModel.Instance;

    public override void OnShow(object[] args)
    {
        CloseBy(view.bg_return, view.btn_Close);
        view.btnReward.onClick = Collect;
        view.btnFree.onClick = static () => UIManager.Instance.OpenPage(nameof(SeaChapterRevenueQuickFightUI));
        Listen(EventName.EVENT_SEA_CHAPTER_REVENUE_AWARD_UPDATE, Refresh);
        view.btnBoxReward.onClick = static () => UIManager.Instance.OpenPage(nameof(SeaChapterPreviewRewardUI));
        MunicipaHallHangUpItem.ShowAll(view.fixAwardList, UserDataModel.Instance.hangUpItemList);
        view.totalAwardList.Init((cell, index) =>
        {
            var item = RevenueItemList[index - 1];
            cell.Get<PropItem>().SetData(item.id, item.num);
        });
        Refresh();
        clock?.Stop();
        clock = Routines.Start(uiBinder, Watch());
    }

    public override void OnClose() => clock?.Stop();

    /// <summary>Counts the time, and asks now and then what has come in since.</summary>
    System.Collections.IEnumerator Watch()
    {
        for (float asked = float.MinValue; ;)
        {
            float now = TimeHelper.Instance.GetTime();
            if (now - asked >= AskAgain)
            {
                asked = now;
                SeaSystem.Instance.cm_tower_seek_box_reward();
            }
            int seconds = Model.IdleSeconds;
            view.totleTime.Text = TimeHelper.FormatTimeDurationBySecond(seconds);
            view.btnReward.Available = seconds >= LeastTime;
            yield return null;
        }
    }

    void Refresh()
    {
        RevenueItemList = SeaModel.Merge(Model.RevenueItemList);
        view.totalAwardList.ShowList(RevenueItemList.Count);
        // What has come in is known only after the server's answer.
        view.noReward.Active = RevenueItemList.Count == 0 && Model.IdleSeconds < FirstIncome;
        view.freeTime.Text = $"今天剩余次数：<color=gain>{Model.QuickTaxesLeft}</color>";
        QuickTaxPrice.Show(view.costInfo, view.costIcon, view.costNum, view.textConsumeValue);
    }

    void Collect()
    {
        if (Model.IdleSeconds < LeastTime)
        {
            TipsUIManager.Instance.ShowWordsById("SeaChapterRevenueNoReward");
            return;
        }
        if (HangUpRewardTipsUI.Warns(HangUpRewardTipsUI.TaxBox)) return;
        SeaSystem.Instance.cm_tower_box_reward();
        UIManager.Instance.ClosePage(ID);
    }

    public override GuideTargetInfo GetGuideTargetByGuideName(E_GuideEnum guideEnum) => guideEnum switch
    {
        E_GuideEnum.SeaChapterRevenueRewardUIReward => new(view.btnReward.Node),
        E_GuideEnum.SeaChapterRevenueRewardUIReturn => new(view.btn_Close.Node),
        E_GuideEnum.SeaChapterRevenueRewardUIFree => new(view.btnFree.Node),
        _ => base.GetGuideTargetByGuideName(guideEnum),
    };
}

/// <summary>An item with its count.</summary>
public class MunicipaHallHangUpItem : UIViewBase
{
    public Image itemIcon;
    public Label itemValue;

    public void SetData(ItemInfo item) => (itemIcon.Sprite, itemValue.Text) = (SpriteManager.GetItem(item.id), item.num.ToString());

    public static void ShowAll(ExpandTipsCircularScrollView list, List<ItemInfo> items)
    {
        list.Init((cell, index) => cell.View<MunicipaHallHangUpItem>().SetData(items[index - 1]));
        list.ShowList(items.Count);
    }
}

/// <summary>What the next quick income costs: an amount, nothing, or there is none left today.</summary>
static class QuickTaxPrice
{
    public static (int Item, long Count) Now =>
        ItemList.Parse(SeaModel.Instance.NextQuickTax?.price) is [var price, ..] ? price : default;

    public static void Show(Node costInfo, Image costIcon, Label costNum, Label textConsumeValue)
    {
        var (item, count) = Now;
        costInfo.Active = count > 0;
        textConsumeValue.Node.Active = count < 1;
        textConsumeValue.Text = SeaModel.Instance.NextQuickTax == null ? "次数用尽" : "免费";
        if (count < 1) return;
        costIcon.Sprite = SpriteManager.GetItem(item);
        costNum.Text = count.ToString();
    }
}
