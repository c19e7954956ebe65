namespace Yunfan.Game;

public class RoleDetailsUIView : UIViewBase
{
    public ButtonScaler btn_return;
    public ExpandTipsCircularScrollView RankList;
}

public class RoleDetailsItemView : UIViewBase
{
    public Node MySelf;
    public Label name, rankName;
    public Image rankIcon;
    public ButtonScaler tipsBtn;
    public CanvasGroup bg;
    public ExpandTipsCircularScrollView ItemsReward;
}

/// <summary>What the stages of the city's growth give every day.</summary>
public class RoleDetailsUI : UIPageRelateView<RoleDetailsUIView>
{
    const int StageLevels = 5;
    const float Ahead = .3f;

    static List<RoleDetailsVo> Stages => UserDataModel.Instance.roleDetailsList;

    public override void OnShow(object[] args)
    {
        CloseBy(view.btn_return);
        UserDataModel.Instance.SetDetailsData();
        view.RankList.Init(Fill);
        view.RankList.ShowList(Stages.Count);
        AddScrollRectPreventSlippery(view.RankList.ScrollRectView);
    }

    void Fill(Node cell, int index)
    {
        var (parts, stage) = (cell.View<RoleDetailsItemView>(), Stages[index - 1]);
        int beyond = UserDataModel.Instance.Level - stage.phaseLevel;
        parts.bg.Alpha = beyond < 0 ? Ahead : 1;
        parts.MySelf.Active = beyond is >= 0 and < StageLevels;
        parts.name.Text = $"{stage.phaseLevel}级";
        var rank = UserDataModel.RankAt(stage.phaseLevel);
        (parts.rankName.Text, parts.rankIcon.Sprite) = (rank.LevelName, SpriteManager.GetLevelTaskIcon($"LevelBigIcon_{rank.IconId}"));
        parts.tipsBtn.onClick = () => UIManager.Instance.OpenPage(nameof(RoleDetailsDescUI), stage);
        ShowItems(parts.ItemsReward, stage);
    }

    public static void ShowItems(ExpandTipsCircularScrollView list, RoleDetailsVo stage)
    {
        list.Init((cell, i) => cell.Get<PropItem>().SetData(stage.itemList[i - 1].id, stage.itemList[i - 1].num));
        list.ShowList(stage.itemList.Count);
    }
}

public class RoleDetailsDescUIView : UIViewBase
{
    public ButtonScaler bgReturn, btnClose;
    public Label curLevel, buildings;
    public ExpandTipsCircularScrollView ItemsReward;
}

/// <summary>One stage: its daily reward, and how much may be built from it on.</summary>
public class RoleDetailsDescUI : UIPageRelateView<RoleDetailsDescUIView>
{
    public override bool IsCanOpen(object[] args) => args.Arg<RoleDetailsVo>(0) != null;

    public override void OnShow(object[] args)
    {
        CloseBy(view.bgReturn, view.btnClose);
        if (args.Arg<RoleDetailsVo>(0) is not { } stage) return;
        view.curLevel.Text = $"{stage.phaseLevel}级";
        view.buildings.Text = string.Join('\n', new[] { ("装饰建筑", BuildType.BuildDec), ("景观建筑", BuildType.BuildScen), ("地标建筑", BuildType.BuildSymb) }
            .Select(b => $"{b.Item1}上限：{stage.tableLevel.GetBuildingLimit((int)b.Item2)}"));
        RoleDetailsUI.ShowItems(view.ItemsReward, stage);
    }
}
