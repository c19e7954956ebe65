namespace Yunfan.Game;

public class AchievementUIView : UIViewBase
{
    public ButtonScaler btn_close, btn_AddExp, btn_search, btn_UpLevel;
    public Label LevelName, CompleteValue, PersonDamageValue, XinWuDamageValue, CoinValue, ExpValue;
    public ExpandTipsCircularScrollView TaskAreaItemScrollList;
    public ItemsPopUp ItemsPopUp;
    public ProgressBar ExpProgress;
    public Image PersonIcon;
    public Node LevelUnLockArea, BadgeCount;
}

/// <summary>The city's rank: its badges, what they add, and what the next rank wants and gives.</summary>
public class AchievementUI : UIPageRelateView<AchievementUIView>
{
    const int LeastAreas = 3;

    TableUserLevelName rank;

    static UserDataModel User => UserDataModel.Instance;

    public override void OnShow(object[] args)
    {
        CloseBy(view.btn_close);
        view.btn_UpLevel.onClick = RoleInfoNewUI.RaiseLevel;
        view.btn_AddExp.onClick = () => UIManager.Instance.OpenPage(nameof(UpExpAccessUI), BagConfig.Instance.GetConfig(EXP_ITEM_ID));
        view.btn_search.onClick = () => UIManager.Instance.OpenPage(nameof(RoleTaskLevelDetailsUI));
        view.TaskAreaItemScrollList.Init(FillBadge);
        Listen(EventName.EVENT_ACH_GET_BADGE_ANIM_COMPLETE, Draw);
        Listen(EventName.EVENT_TASK_UPDATE, Draw);      // a new rank's tasks come after it
        Listen(EventName.EVENT_USERDATA_EXP, Draw);
        Listen(EventName.EVENT_CITY_LEVEL_CHANGE, OnLevel);
        Draw();
    }

    void OnLevel(int from, int to)
    {
        UIManager.Instance.OpenPage(nameof(CityLevelUI));
        Draw();
    }

    void Draw()
    {
        var ranks = TableDataManager.GetAll<TableUserLevelName>();
        bool isTop = User.Level >= ranks.Count;
        rank = ranks[Math.Clamp(User.Level, 1, ranks.Count) - 1];
        int badges = (rank.TaskGroup ?? []).Count(TaskModel.Instance.GetLevelTaskGroupGetState);
        bool ready = !isTop && User.Exp >= rank.MaxExp && badges >= rank.NeedBadgeNum;

        view.PersonIcon.Sprite = SpriteManager.GetLevelTaskIcon($"LevelBigIcon_{rank.IconId}");
        view.LevelName.Text = rank.LevelName;
        view.CompleteValue.Text = $"{badges}/{rank.NeedBadgeNum}";
        view.ExpProgress.SetPercentage(isTop ? 1 : (float)User.Exp / rank.MaxExp);
        view.ExpValue.Text = isTop ? "已满级" : $"{User.Exp}/{rank.MaxExp}";
        foreach (var (label, kind) in new[] { (view.PersonDamageValue, 1), (view.XinWuDamageValue, 2), (view.CoinValue, 3) })
            label.Text = $"+{User.CaluNameLevelAddValue(kind)}%";

        view.btn_UpLevel.Node.Active = ready;
        view.LevelUnLockArea.Active = !isTop && !ready;
        if (!isTop && !ready) view.ItemsPopUp.InitData(StrParser.ItemsOf(rank.RewardItems));
        view.TaskAreaItemScrollList.ShowList(Math.Max(rank.NeedBadgeNum, LeastAreas));
    }

    void FillBadge(Node cell, int index)
    {
        var area = cell.Get<LevelTaskAreaItem>();
        (area._EndPos, area._ParentObj) = (view.BadgeCount, sceneNode);
        area.SetData(index, rank);
    }

    // ---- For guides ----

    /// <summary>Bit 0, or else bit 2, asks whether a badge can be collected; the bit above it is the answer that counts.</summary>
    public override bool GetInsideLogicalState(int state) =>
        (state & 5) == 0 || User.IsHaveCanGetBadge() == ((state & ((state & 1) != 0 ? 2 : 8)) != 0);

    public override GuideTargetInfo GetGuideTargetByGuideName(E_GuideEnum guideEnum) => guideEnum switch
    {
        E_GuideEnum.AchievementIconBtn => new(view.btn_UpLevel.Node),
        E_GuideEnum.AchievementFirstItemIcon when view.TaskAreaItemScrollList.GetCell(0) is { Alive: true } first =>
            new(first.Get<LevelTaskAreaItem>().GetLeftBtnRect()),
        _ => base.GetGuideTargetByGuideName(guideEnum),
    };
}
