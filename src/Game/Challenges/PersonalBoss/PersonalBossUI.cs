namespace Yunfan.Game;

public class PersonalBossUIView : UIViewBase
{
    public ButtonScaler BtnReturn, btnTips, btnMarket, btnAdd, challengeTimes;
    public Label name, freeTimes, itemNum, BuffTip;
    public Image scene, challengeItemIcon;
    public FigureStand bossImg;
    public ExpandTipsCircularScrollView ScrollList, CampItemsScrollist;
    public Node challengeTips;
}

/// <summary>The lairs of the personal bosses, and the stages of the selected one. Its argument is the lair to select.</summary>
public class PersonalBossUI : UIPageRelateView<PersonalBossUIView>
{
    const int RulesWord = 13700001, PriceWord = 13700002, SoldOutWord = 13700003;
    const int ShopTab = 5;
    const float TipTime = 1.5f, ScrollTime = .5f;

    List<TableBossPersonCamp> campTabLis = [];
    List<TablePersonalBoss> tablePersonBossList = [];
    TableBossPersonCamp curCamp;
    TablePersonalBoss curSelectedItem;

    static PersonalBossModel Model => PersonalBossModel.Instance;

    public override bool IsCanOpen(object[] args) => Model.pPersonalBossDataVo != null;

    public override void OnShow(object[] args)
    {
        CloseBy(view.BtnReturn);
        view.btnTips.onClick = static () => UIManager.Instance.OpenPage(nameof(KillsCityTipsUI), RulesWord);
        view.btnMarket.onClick = static () => JumpManager.Instance.Jump(JumpManager.LowestOf(BuildingID_203), ShopTab);
        view.btnAdd.onClick = OnClickAdd;
        view.challengeTimes.onClick = ShowChallengeTip;
        view.challengeTips.Active = false;
        view.challengeItemIcon.Sprite = SpriteManager.GetItem(BossRules.Ticket);
        Listen(EventName.EVENT_PERSONALBOSS_STAGE_UPDATE, () => SelectCamp(curCamp));
        Listen(EventName.EVENT_PERSONALBOSS_CHALLENGETIMES_UPDATE, OnChallengeTimesUpdate);
        Listen(EventName.EVENT_CHARACTER_BAG, _ => OnChallengeTimesUpdate());

        campTabLis = [.. TableDataManager.GetAll<TableBossPersonCamp>().OrderByDescending(PersonalBossModel.IsOpenToday)];
        view.CampItemsScrollist.Init(FillCamp, (_, index) => OnCampClick(campTabLis[index - 1]));
        view.ScrollList.Init(FillStage, (_, index) => SelectStage(tablePersonBossList[index - 1]));
        view.CampItemsScrollist.ShowList(campTabLis.Count);
        SelectCamp(campTabLis.Find(camp => camp.id == args.Arg<int>(0)) ?? campTabLis[0]);
        // After a fight the lairs lie where they lay before, so that the next tap is not on another one.
        if (args.Arg<int>(0) == Model.pLairs.Chosen) view.CampItemsScrollist.ScrollRectView.HorizontalNormalizedPosition = Model.pLairs.Place;
        else view.CampItemsScrollist.JumpToIndex(campTabLis.IndexOf(curCamp));
        OnChallengeTimesUpdate();
    }

    public override void OnClose() => Model.pLairs = (curCamp.id, view.CampItemsScrollist.ScrollRectView.HorizontalNormalizedPosition);

    // ---- Lairs and stages ----

    void FillCamp(Node cell, int index) => cell.View<PersonalBossCampItem>().SetData(campTabLis[index - 1], campTabLis[index - 1] == curCamp);

    void FillStage(Node cell, int index)
    {
        var stage = tablePersonBossList[index - 1];
        cell.View<PersonalBossItem>().SetData(stage, stage == curSelectedItem, view.ScrollList.ScrollRectView);
    }

    void OnCampClick(TableBossPersonCamp camp)
    {
        if (PersonalBossModel.IsOpenToday(camp)) SelectCamp(camp);
        else TipsUIManager.Instance.Show("未开启");
    }

    /// <summary>The list goes to the highest stage that is open.</summary>
    void SelectCamp(TableBossPersonCamp camp)
    {
        curCamp = camp;
        view.CampItemsScrollist.UpdateList();
        view.BuffTip.Text = camp.buffTip;
        view.scene.Sprite = SpriteManager.GetPersonalBossUI($"Lair_{camp.Bg_FrameID}");
        tablePersonBossList = Model.GetTabLisByCampId(camp.id);
        view.ScrollList.ShowList(tablePersonBossList.Count);
        int highest = Math.Max(tablePersonBossList.FindLastIndex(static stage => Model.LockOf(stage) == StageLock.None), 0);
        view.ScrollList.JumpToIndex(highest, ScrollTime);
        SelectStage(tablePersonBossList[highest]);
    }

    void SelectStage(TablePersonalBoss stage)
    {
        curSelectedItem = stage;
        view.ScrollList.UpdateList();
        view.bossImg.ShowBoss(stage.dungeonID);
        view.name.Text = Foes.Monster(stage.dungeonID)?.name ?? "";
        EventManager.TriggerEvent(EventName.EVENT_PERSONALBOSS_ITEM_CLICK, stage.Id);
    }

    // ---- Challenges ----

    void OnChallengeTimesUpdate()
    {
        view.freeTimes.Text = $"{Model.pPersonalBossDataVo.FreeChallenges}/{TablePersonalBossConfig.ChallengeMaxTimes}";
        view.itemNum.Text = $"{PersonalBossModel.Tickets}";
        view.ScrollList.UpdateList();
    }

    void ShowChallengeTip()
    {
        var tip = view.challengeTips;
        tip.Active = true;
        tip.KillTweens();
        Tween.Call(TipTime, () => tip.Active = false).SetOwner(tip);
    }

    /// <summary>It rises with each purchase and falls back at midnight. Null when the day's tickets are sold out.</summary>
    static int? TicketPrice => BossRules.TicketPrice(Model.pPersonalBossDataVo.buy_challenge_times);

    static void OnClickAdd()
    {
        if (TicketPrice is not { } price) TipsUIManager.Instance.ShowWordsById(SoldOutWord);
        else MsgBoxUI.Ask(WordConfig.GetText(PriceWord, price), () => Buy(price), () => TicketPrice == price ? null : "价格已经变了");
    }

    static void Buy(int price)
    {
        if (UserDataModel.Instance.Gold >= price) PersonalBossSystem.Instance.cm_personal_boss_buy_challenge_times();
        else
        {
            TipsUIManager.Instance.ShowWordsById(WordIds.TooFewDiamonds);
            AccessUI.Open(MoneyItems.Diamonds);
        }
    }

    public override GuideTargetInfo GetGuideTargetByGuideName(E_GuideEnum guideEnum) =>
        guideEnum == E_GuideEnum.WaiTan_PersonBossUI_BtnCollege && view.ScrollList.GetCell(0) is { Alive: true } first
            ? new(first.View<PersonalBossItem>().btnCollege.Node) : base.GetGuideTargetByGuideName(guideEnum);
}
