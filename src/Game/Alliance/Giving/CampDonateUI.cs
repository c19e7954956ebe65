namespace Yunfan.Game;

public class CampDonateUIView : UIViewBase
{
    public ButtonScaler bg_return, btn_Close;
    public Label ExpRate;
    public Node boxes;
    public ExpandTipsCircularScrollView ScrollList, LogScrollList;
}

/// <summary>The ways to donate, the boxes that the day's donations of all members open, and who has given lately.</summary>
public class CampDonateUI : UIPageRelateView<CampDonateUIView>
{
    const int DonationLineWord = 30800052, FirstKindWord = 30800053;

    static CampModel Model => CampModel.Instance;
    static List<TableCampDonate> Kinds => TableDataManager.GetAll<TableCampDonate>();

    protected override void BindView()
    {
        base.BindView();
        CloseBy(view.bg_return, view.btn_Close);
        view.ScrollList.Init(static (cell, index) => cell.View<CampDonateItem>().SetData(Kinds[index - 1]));
        view.LogScrollList.Init(static (cell, index) => cell.Get<Label>().Text = LineOf(Model.CampLogInfoList[index - 1]));
        Listen(EventName.EVENT_CAMP_DONATEINFO_UPDATE, OnUnionDonateInfoUpdate);
        Listen(EventName.EVENT_CAMP_INFO_UPDATE, OnUnionDonateInfoUpdate);
        Listen(EventName.EVENT_CAMP_LOG_UPDATE, OnLogListUpdate);
        Listen(EventName.EVENT_MONEY_UPDATE, _ => view.ScrollList.ShowList(Kinds.Count));
    }

    public override void OnShow(object[] args)
    {
        OnUnionDonateInfoUpdate();
        OnLogListUpdate();
        AddScrollRectPreventSlippery(view.ScrollList.ScrollRectView);
        CampSystem.Instance.SendCampLogList();
    }

    public override void OnClose() => CampSystem.UpdateRedPoints();

    void OnUnionDonateInfoUpdate()
    {
        view.ExpRate.Text = $"{Model.CampInfo.pDayGuildExp}/{TableUnionConfig.ZiJinDayLimit}";
        view.boxes.ShowCopies<CampDonateBox>(AllianceRules.Boxes.Count, static (box, index) => box.SetData(index));
        view.ScrollList.ShowList(Kinds.Count);
    }

    void OnLogListUpdate()
    {
        view.LogScrollList.ShowList(Model.CampLogInfoList.Count);
        view.LogScrollList.JumpToTop();
    }

    /// <summary>A donation's type in the log is the number of its row.</summary>
    static string LineOf(CampLogInfoVo line)
    {
        if (!line.IsDonation) return $"{line.Time} {line.Sentence}";
        var kind = TableDataManager.GetById<TableCampDonate>((int)line.logType);
        string grade = WordConfig.GetText(FirstKindWord + kind.id - 1);
        string fund = line.Fund.Length > 0 ? line.Fund : $"{kind.unionFund}";
        return WordConfig.GetText(DonationLineWord, line.Time, line.Name, grade, fund, kind.devoteValue);
    }
}

public class CampDonateBoxView : UIViewBase
{
    public ButtonScaler box;
    public Image icon, node;
    public Label boxScore;
    public ProgressBar progressDailyExp;
    public Node RedPoint;
}

/// <summary>A box, with the stretch of the bar that leads to it from the box before.</summary>
public sealed class CampDonateBox : PageWidget<CampDonateBoxView>
{
    const int ScoreWord = 30800050, ContentsWord = 30800051;

    int index;

    static CampModel Model => CampModel.Instance;
    TableCampDonateGifts Row => AllianceRules.Boxes[index];
    bool IsTaken => Model.CampUserInfo.GetBoxStage(index);

    public void SetData(int box)
    {
        index = box;
        int fund = Model.CampInfo.pDayGuildExp, needed = Row.needDonateValue;
        int before = box == 0 ? 0 : AllianceRules.Boxes[box - 1].needDonateValue;
        view.progressDailyExp.SetPercentage((float)(fund - before) / (needed - before));
        view.node.Sprite = SpriteManager.GetCampSprite(fund >= needed ? "donate_node_1" : "donate_node_0");
        view.boxScore.Text = WordConfig.GetText(ScoreWord, needed);
        view.icon.Sprite = SpriteManager.GetCampSprite(IsTaken ? "box_1" : "box_0");
        view.box.onClick = OnClickBox;

        var icon = view.icon.Node;
        icon.KillTweens();
        icon.LocalRotation = 0;
        view.RedPoint.Active = Model.IsBoxWaiting(box);
        if (view.RedPoint.Active) icon.ShakeTurn(1).SetLoops(-1);
    }

    void OnClickBox()
    {
        if (IsTaken) return;
        if (Model.IsBoxWaiting(index)) CampSystem.Instance.SendCampGetDonateReward(index);
        else UIManager.Instance.OpenPage(nameof(CommonItemListUI), WordConfig.GetText(ContentsWord), StrParser.ItemsOf(Row.gifts));
    }
}

public class CampDonateItem : UIViewBase
{
    const int UsedUpWord = 30800010, ThanksWord = 31100021;

    public Label txt_name, txt_getUnionScore, txt_costNum, txt_count, num;
    public ButtonScaler btn_donate, itemBtn;
    public Image img_costIcon, frame;

    public void SetData(TableCampDonate kind)
    {
        int left = LeftToday(kind);
        txt_name.Text = kind.name;
        frame.Sprite = SpriteManager.GetItemRank(kind.quality);
        num.Text = $"{kind.devoteValue}";
        txt_getUnionScore.Text = $"{AllianceRules.FundOf(kind, CampModel.Instance.CampInfo.pDayGuildExp)}";
        img_costIcon.Sprite = SpriteManager.GetItem(kind.cost[0]);
        txt_costNum.Text = NumberUtil.Short(kind.cost[1]);
        txt_costNum.Color = OwnedPrice.CanPay((kind.cost[0], kind.cost[1])) ? UIColors.Text : UIColors.Loss;
        txt_count.Text = left < 1 ? $"<color=#ff0000>{left}/{kind.count}</color>" : $"{left}/{kind.count}";
        btn_donate.AvailableAtPrice(left > 0, (kind.cost[0], kind.cost[1]));
        btn_donate.onClick = () => OnClickDonate(kind);
        itemBtn.onClick = static () => ItemTipsUIManager.Instance.Show(AllianceRules.ContributionItem);
    }

    static int LeftToday(TableCampDonate kind) => kind.count - (CampModel.Instance.CampUserInfo.GetCampDonateInfoById(kind.id)?.day_count ?? 0);

    static void OnClickDonate(TableCampDonate kind)
    {
        var tips = TipsUIManager.Instance;
        var (item, price) = (kind.cost[0], kind.cost[1]);
        if (LeftToday(kind) < 1) tips.ShowWordsById(UsedUpWord);
        else if (item == MoneyItems.Diamonds && UserDataModel.Instance.Gold < price) tips.ShowWordsById(WordIds.TooFewDiamonds);
        else if (OwnedPrice.CanPayOrShowSource((item, price)))
        {
            tips.ShowWordsById(ThanksWord, kind.devoteValue);
            CampSystem.Instance.SendCampDoate(kind.id);
        }
    }
}
