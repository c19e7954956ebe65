namespace Yunfan.Game;

public class RoleTaskLevelDetailsUIView : UIViewBase
{
    public ButtonScaler btn_return, btn_Close;
    public ExpandTipsCircularScrollView LevelItemScrollList;
    public Label LevelName, DayDiamondValue;
    public ItemsPopUp ItemsPopUp;
    public Image PersonIcon;
    public Emitter stars;
}

public class RoleLevelDetailItem : UIViewBase
{
    public Image PersonIcon;
    public Node Select, Complete;
    public Label Name, Level;
}

/// <summary>All ranks of the city, the highest on top, and what the chosen one brings.</summary>
public class RoleTaskLevelDetailsUI : UIPageRelateView<RoleTaskLevelDetailsUIView>
{
    const int RowsAbove = 2;
    const float JumpTime = .15f;

    int selected;

    static List<TableUserLevelName> Ranks => TableDataManager.GetAll<TableUserLevelName>();
    static int Level => UserDataModel.Instance.Level;

    public override void OnShow(object[] args)
    {
        CloseBy(view.btn_return, view.btn_Close);
        view.LevelItemScrollList.Init(Fill, (_, index) => Select(RankAt(index).id));
        selected = Math.Min(Level, Ranks.Count);
        view.LevelItemScrollList.ShowList(Ranks.Count);
        Select(selected);
    }

    static TableUserLevelName RankAt(int index) => Ranks[^index];

    void Fill(Node cell, int index)
    {
        var (parts, rank) = (cell.View<RoleLevelDetailItem>(), RankAt(index));
        parts.PersonIcon.Sprite = SpriteManager.GetLevelTaskIcon($"LevelSmallIcon_{rank.IconId}");
        UIGray.SetGray(parts.PersonIcon.Node, Level < rank.id);
        (parts.Name.Text, parts.Level.Text) = (rank.LevelName, $"{rank.id}级");
        parts.Complete.Active = Level >= rank.id;
        parts.Select.Active = rank.id == selected;
    }

    void Select(int level)
    {
        selected = level;
        view.LevelItemScrollList.UpdateList();
        view.LevelItemScrollList.JumpToIndex(Math.Max(0, Ranks.Count - level - RowsAbove), JumpTime);
        var rank = Ranks[level - 1];
        view.LevelName.Text = rank.LevelName;
        view.PersonIcon.Sprite = SpriteManager.GetLevelTaskIcon($"LevelBigIcon_{rank.IconId}");
        UIGray.SetGray(view.PersonIcon.Node, Level < level);
        view.stars.Restart();
        view.DayDiamondValue.Text = (RoleDetailsVo.DayReward(UserDataModel.Instance.GetExpTab(level)).FirstOrDefault()?.num ?? 0).ToString();
        // The row before says what reaching this rank gives; every city begins with the first.
        view.ItemsPopUp.InitData(level > 1 ? StrParser.ItemsOf(Ranks[level - 2].RewardItems) : []);
    }
}
