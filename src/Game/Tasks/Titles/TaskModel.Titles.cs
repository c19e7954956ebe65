namespace Yunfan.Game;

// The player's title at sea, which grows with tasks of its own; and what is shown of great rewards.
public partial class TaskModel
{
    public int pCurTaskTitleLevel { get; private set; }
    public bool pIsCanGetTaskTitleReward;
    /// <summary>What the tasks of this title have brought so far.</summary>
    public int pExp { get; private set; }

    public static int TopTitleLevel => TableDataManager.GetAll<TableTaskTitleLevel>()[^1].id;
    public TableTaskTitleLevel Title => TableDataManager.GetById<TableTaskTitleLevel>(pCurTaskTitleLevel);

    /// <summary>Null at the highest title.</summary>
    public TableTaskTitleLevel NextTitle => TableDataManager.GetById<TableTaskTitleLevel>(pCurTaskTitleLevel + 1, false);

    public void SetTaskTitleData(sm_player_title_data data)
    {
        pCurTaskTitleLevel = (int)data.Lv;
        pIsCanGetTaskTitleReward = !data.DailyRewardFlag
            && Title is { LevelDayReward: { Length: > 0 } };
        var gains = data.Items.ToItemInfos();
        if (gains.Count > 0) UIManager.Instance.OpenPage(nameof(TaskTitleUpLevel), gains);
        UpdateTaskTitleExp(gains.Count > 0);
    }

    void UpdateTaskTitleExp(bool isUplevel)
    {
        pExp = (Title?.TaskIds ?? [])
            .Sum(id => GetTaskVo(id) is { getReward: true } task ? task.config.pAddExpValue : 0);
        EventManager.TriggerEvent(EventName.EVENT_UPDATE_TASKTITLE_DATA);
        if (isUplevel) EventManager.TriggerEvent(EventName.EVENT_UPDATE_TASKTITLE_UPLEVEL);
    }

    /// <summary>Presents each great hero among new items on a page of its own; without one the items are shown together.</summary>
    public void OpenRewardWidowHavePersonByItemLis(List<ItemInfo> items, int minStars = MarketProxy.OPEN_NEWPERSON_STAR)
    {
        if (items is not { Count: > 0 }) return;
        bool opened = false;
        foreach (var item in items.AsEnumerable().Reverse())
            if (BagConfig.Instance.GetConfig(item.id) is { type: TableItemTypeEnum.CharacterCharActivation } card
                && TableDataManager.GetById<TablePerson>(card.subType, false) is { } hero && hero.starNum >= minStars)
                opened |= PersonNewPersonUI.Present(hero, items, card.pConfigStarNum) != null;
        if (!opened) TipsUIManager.Instance.ShowAwardPageUI(items);
    }
}
