namespace Yunfan.Game;

/// <summary>How far a voyage has come, and the time that is left. It hides while the voyage is free.</summary>
public sealed class VoyageBar : Component
{
    public Label timer;

    public void Show(TradePortVo task)
    {
        Node.Active = task.HasSailed;
        if (!task.HasSailed) return;
        bool isBack = task.IsBack();
        Get<ProgressBar>().SetPercentage(isBack ? 1 : 1 - task.SecondsLeft / (task.table.taskTime * 60));
        timer.Text = isBack ? "<color=#09FF00>00:00:00</color>" : TextUtil.timerFormatEn((long)task.SecondsLeft);
    }
}

public class TradePortRewardItem : HangUpRewardItem
{
    public static void ShowAll(ItemCellRow row, TradePortVo task) =>
        row.Show(task.rewardItemList.ConvertAll(static reward => new ItemInfo(reward.id, reward.num)));
}

/// <summary>The type of hero that a place of the crew needs, ticked when it has one.</summary>
public sealed class TradeportAddConditionItem : Component
{
    public Image imgPersonType;
    public Node check;

    public void SetData(TradePortVo task, int place)
    {
        imgPersonType.Sprite = SpriteManager.GetPersonType(task.addConditionList[place]);
        check.Active = task.addConditionTypeIsOk[place];
    }
}

/// <summary>A place of the crew: a hero's card, or a plus.</summary>
public sealed class TradePortFightPersonItem : Component
{
    public BasePersonItem personInfo;
    public Node Add;

    public void SetData(PersonVo hero)
    {
        Add.Active = hero == null;
        personInfo.Node.Active = hero != null;
        if (hero != null) personInfo.SetData(hero);
    }
}

public class VoyageCrewView : UIViewBase
{
    public Node FightList, addConditionList, addScoreCheck;
    public Label addConditionStar, needPower;
    public TextStretch curPower;
}

/// <summary>The crew of a voyage against what the voyage asks for.</summary>
public sealed class VoyageCrew : PageWidget<VoyageCrewView>
{
    public void Show(TradePortVo task)
    {
        int places = task.addConditionList.Count;
        view.FightList.ShowCopies<TradePortFightPersonItem>(places, (cell, place) => cell.SetData(task.fightList.ElementAtOrDefault(place)));
        view.addConditionList.ShowCopies<TradeportAddConditionItem>(places, (cell, place) => cell.SetData(task, place));
        view.addConditionStar.Text = $"{task.addConditionStar}";
        view.needPower.Text = $"{task.needPower}";
        view.addScoreCheck.Active = task.AddScoreIsOk();
        view.curPower.SetText($"(当前实力:<color={(task.AddScoreIsOk() ? "#58bd3f" : "#FF1515")}>{task.CrewPower}</color>)");
    }
}

public class TradePortSelectPanelView : UIViewBase
{
    public TabSelection TabSelection;
    public ExpandTipsCircularScrollView PersonList;
    public Node noHeroes;
}

/// <summary>The player's heroes by colour. A tap puts one into a voyage's crew or takes him out; the answer about its power tells the page.</summary>
public sealed class TradePortSelectPanel : PageWidget<TradePortSelectPanelView>
{
    List<PersonVo> _personList = [];
    TradePortVo task;

    public void Open(TradePortVo voyage)
    {
        task = voyage;
        view.PersonList.Init((cell, index) => cell.Get<PersonStarUpItemNew>().SetDataTradePort(_personList[index - 1]), OnClickHero);
        view.TabSelection.clickDelegate = OnTabSelection;
        view.TabSelection.SetTabIndex(0);
        OnTabSelection(0);
    }

    public void UpdateTicks() => view.PersonList.UpdateList();

    /// <summary>The voyage's own heroes first, then those who could join them, and last those who are busy elsewhere.</summary>
    void OnTabSelection(int rank)
    {
        var heroes = PersonModel.Instance.GetTabPersonByRank(rank);
        _personList = [.. heroes.OrderBy(hero => (!task.fightList.Contains(hero), hero.tradePortTaskId != 0, !task.isCanFight(hero)))];
        view.PersonList.ShowTab(_personList.Count);
        view.noHeroes.Active = _personList.Count == 0;
    }

    void OnClickHero(Node cell, int index)
    {
        var hero = _personList[index - 1];
        if (WhyNot(hero) is { } why) TipsUIManager.Instance.Show(why);
        else if (hero.tradePortTaskId == 0) task.SetFightList(hero);
        else task.ClearFightList(hero);
        UpdateTicks();
    }

    string WhyNot(PersonVo hero)
    {
        if (hero.tradePortTaskId == task.taskId) return task.HasSailed ? "该勇士正在出海中" : null;
        if (hero.tradePortTaskId != 0) return "该勇士正在执行其他任务";
        if (!task.GetFightTips()) return "上阵勇士已满";
        return task.isCanFight(hero) ? null : "该勇士不满足上阵条件";
    }
}
