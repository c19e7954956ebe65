namespace Yunfan.Game;

public class AchievementUIView : UIViewBase
{
    public ButtonScaler btn_close, btn_AddExp, btn_search, btn_UpLevel;
    public Label LevelName, CompleteValue, PersonDamageValue, XinWuDamageValue, CoinValue, ExpValue;
    public ExpandTipsCircularScrollView TaskAreaItemScrollList;
    public ItemsPopUp ItemsPopUp;
    public ProgressBar ExpProgress;
    public Image PersonIcon;
    public Node LevelUnLockArea;
}

public class BadgeCellView : UIViewBase
{
    public Label name, tasks;
    public Node done;
}

/// <summary>The city's rank: its badges, what they add, and what the next rank wants and gives.</summary>
public class AchievementUI : UIPageRelateView<AchievementUIView>
{
    static readonly string[] badgeBonuses = ["", "收益", "勇士攻击", "勇士生命", "钢铁产量"];

    TableUserLevelName rank;

    static UserDataModel User => UserDataModel.Instance;

    public static List<ItemInfo> RewardsOf(TableUserLevelName row)
    {
        var items = new List<ItemInfo>();
        StrParser.ParseStrToItemInfoList(row.RewardItems, items);
        return items;
    }

    public override void OnShow(object[] args)
    {
        CloseBy(view.btn_close);
        view.btn_UpLevel.onClick = UserSystem.Instance.SendRequestUpLevel;
        view.btn_AddExp.onClick = () => UIManager.Instance.OpenPage(nameof(UpExpAccessUI));
        view.btn_search.onClick = () => UIManager.Instance.OpenPage(nameof(RoleTaskLevelDetailsUI));
        view.TaskAreaItemScrollList.Init(FillBadge);
        Listen(EventName.EVENT_ACH_GET_BADGE_ANIM_COMPLETE, Draw);
        Listen(EventName.EVENT_CITY_LEVEL_CHANGE, OnLevel);
        Draw();
    }

    void OnLevel(int from, int to)
    {
        UIManager.Instance.OpenPage("CityLevelUI");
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
        if (!isTop && !ready) view.ItemsPopUp.InitData(RewardsOf(rank));
        view.TaskAreaItemScrollList.ShowList(rank.NeedBadgeNum);
    }

    void FillBadge(Node cell, int index)
    {
        var parts = cell.View<BadgeCellView>();
        int group = rank.TaskGroup[index - 1];
        parts.name.Text = badgeBonuses.ElementAtOrDefault(UserDataModel.BadgesOf(rank)[index - 1].Type) ?? "";
        parts.tasks.Text = string.Join('\n', (User.GetLevelTaskLis(rank.id, group) ?? []).Select(t => t.TaskDesc));
        parts.done.Active = TaskModel.Instance.GetLevelTaskGroupGetState(group);
    }
}
