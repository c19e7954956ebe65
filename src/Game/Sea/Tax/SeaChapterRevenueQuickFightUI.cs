namespace Yunfan.Game;

public class SeaChapterRevenueQuickFightUIView : UIViewBase
{
    public ButtonScaler bg_return, btnReturn, btnQuickFight, btnPool;
    public Label textRemainTime, textRemainCount, textFree, costNum;
    public Node costInfo;
    public Image costIcon;
}

/// <summary>Some hours' income at once, a few times a day.</summary>
public class SeaChapterRevenueQuickFightUI : UIPageRelateView<SeaChapterRevenueQuickFightUIView>
{
    const int Patience = 11;

    int poolClickCount;
    Routine clock;

    public override void OnShow(object[] args)
    {
        CloseBy(view.bg_return, view.btnReturn);
        view.btnQuickFight.onClick = Take;
        view.btnPool.onClick = Refuse;
        // The page below has asked what waits, and that answer may come only now.
        int left = SeaModel.Instance.QuickTaxesLeft;
        Listen(EventName.EVENT_SEA_CHAPTER_REVENUE_AWARD_UPDATE, () =>
        {
            if (SeaModel.Instance.QuickTaxesLeft != left) UIManager.Instance.ClosePage(ID);
        });
        poolClickCount = 0;
        bool any = SeaModel.Instance.NextQuickTax != null;
        view.btnQuickFight.Node.Active = any;
        view.btnPool.Node.Active = !any;
        view.btnQuickFight.AvailableAtPrice(QuickTaxPrice.Now);
        view.btnPool.Available = false;
        view.textRemainCount.Text = $"{SeaModel.Instance.QuickTaxesLeft} 次";
        QuickTaxPrice.Show(view.costInfo, view.costIcon, view.costNum, view.textFree);
        clock?.Stop();
        clock = Routines.Start(uiBinder, Watch());
    }

    public override void OnClose() => clock?.Stop();

    System.Collections.IEnumerator Watch()
    {
        while (true)
        {
            view.textRemainTime.Text = TimeHelper.Instance.GetRemainDurTimeByTime(SeaModel.Instance.pTowerQuickFightCountResetTime);
            yield return null;
        }
    }

    /// <summary>Whoever keeps asking gets another answer in the end.</summary>
    void Refuse() => TipsUIManager.Instance.ShowWordsById(
        ++poolClickCount < Patience ? "SeaChapterRevenueQuickFightUIPool" : "SeaChapterRevenueQuickFightUIExhaust");

    void Take()
    {
        var (item, count) = QuickTaxPrice.Now;
        var (activity, activities) = (SeaModel.Instance.NextQuickTax.activityLimit, ActivityModel.Instance);
        bool lacksCard = activity > 0 && !(activities.isOpenActivity((ActivityId)activity) && activities._WeekCard is { buyCount: > 0 });
        if (lacksCard) TipsUIManager.Instance.Show("激活超值月卡可继续快速征税");
        else if (count > 0 && BagConfig.Instance.GetItemNum(item) < count) TipsUIManager.Instance.ShowWordsById(WordIds.TooFewDiamonds);
        else if (!HangUpRewardTipsUI.Warns(HangUpRewardTipsUI.QuickTax)) SeaSystem.Instance.SendTowerQuickFight();
    }

    public override GuideTargetInfo GetGuideTargetByGuideName(E_GuideEnum guideEnum) =>
        guideEnum == E_GuideEnum.SeaChapterRevenueQuickFightUI_BtnQuickFight
            ? new(view.btnQuickFight.Node) : base.GetGuideTargetByGuideName(guideEnum);
}
