namespace Yunfan.Game;

public class BossAreaView : UIViewBase
{
    public FigureStand _roleItem;
    public Label _title, _fightNum, bossName;
    public CountdownLabel _timer;
    public TabSelection _tabSelection;
    public Node _killed;
    public ItemCellRow _itemsPopUp;
    public ButtonScaler _btnChallenge;
}

/// <summary>The bosses of the week, one on each tab. From the second cycle on their power follows that of the realm's players.</summary>
public sealed class ActivityListNew_BossSL : ActivityArea<BossAreaView>
{
    int _curSelectedTabIndex;

    static ActivityBossChallengeVo Record => Model._ActivityBossChallengeVo;
    static TableActivityKaifuBossSL Cycle => Record.Cycle;

    public override bool IsOffered => Model.isOpenActivity(ActivityId.KaifuBossSL) && Record != null;
    public override string Refusal => Unless(Record?.Cycle);

    long Need => Record.cycle_id > 0 && RankListModel.Instance.pSortLayerPowerDataVo is { } layers
        ? layers.GetPowerByIndex(_curSelectedTabIndex)
        : Cycle.fightNum[_curSelectedTabIndex];

    protected override void Listen() => listeners.On(EventName.EVENT_RANKLIST_SORTLAYER_UPDATE, Show);

    public override void Open()
    {
        _curSelectedTabIndex = Model.pActivityBossChallengeSelectIndex;
        view._tabSelection.clickDelegate = Select;
        view._btnChallenge.onClick = Challenge;
        view._timer.Follow(ActivityId.KaifuBossSL);
        RankListSystem.Instance.SendSortLayerPower();
        Show();
    }

    public override void Show()
    {
        view._title.Text = $"第{Cycle.id}轮";
        foreach (var (index, boss) in Cycle.bossIds.Index())
        {
            var tab = view._tabSelection.GetTabHelper(index).Node;
            tab.GetInChildren<FigureStand>().Show(TableDataManager.GetById<TableMTMonster>(boss).roleImgResID, moves: false);
            tab.FindDeep("Beaten").Active = Record.IsChallenge(index);
        }
        Select(_curSelectedTabIndex);
    }

    void Select(int index)
    {
        _curSelectedTabIndex = index;
        view._tabSelection.SetTabIndex(index);
        var boss = TableDataManager.GetById<TableMTMonster>(Cycle.bossIds[index]);
        bool isBeaten = Record.IsChallenge(index);
        view._roleItem.Show(boss.roleResID, moves: !isBeaten);
        view.bossName.Text = boss.name;
        view._killed.Active = isBeaten;
        view._btnChallenge.Available = view._btnChallenge.Enabled = !isBeaten;
        view._fightNum.Text = $"{Need}";
        view._fightNum.Color = PersonModel.Instance.GetTeamPower >= Need ? UIColors.Gain : UIColors.Loss;
        view._itemsPopUp.Show(Cycle.gifts[index]);
    }

    void Challenge()
    {
        if (PersonModel.Instance.GetTeamPower < Need)
        {
            TipsUIManager.Instance.ShowWordsById(WordIds.TakeStrongerTeam);
            return;
        }
        Model.pActivityBossChallengeSelectIndex = _curSelectedTabIndex;
        ActivitySystem.Instance.SendReceive(ActivityId.KaifuBossSL, _curSelectedTabIndex);
    }
}
