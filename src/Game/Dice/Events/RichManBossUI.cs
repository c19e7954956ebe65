namespace Yunfan.Game;

public class RichManBossUIView : UIViewBase
{
    public ButtonScaler bg_return, btnExit, btn;
    public EnemyTeam team;
    public Label battleName;
    public ItemCellRow gifts;
}

/// <summary>The boss who bars the way, before the fight. It is opened with the id of his battle.</summary>
public class RichManBossUI : DiceEventPage<RichManBossUIView>
{
    const int Companions = 4;

    public override bool IsCanOpen(object[] args) => args is [int, ..];

    public override void OnShow(object[] args)
    {
        base.OnShow(args);
        int battleId = args.Arg<int>(0);
        CloseBy(view.bg_return, view.btnExit, view.btn);
        if (TableDataManager.GetById<TableMTDungeon>(battleId, false) is not { } dungeon)
        {
            ZOLogger.LogError(E_ZOLogType.RichMan, "boss副本配置异常，未找到副本ID【{0}】", battleId);
            return;
        }
        var monsters = MonstersFromLast(battleId);
        if (TableDataManager.GetById<TableMTMonster>(monsters.FirstOrDefault(), false) is not { } boss)
        {
            ZOLogger.LogError(E_ZOLogType.RichMan, "boss副本配置异常，副本ID【{0}】中未找到怪物【{1}】", battleId, monsters.FirstOrDefault());
            return;
        }
        view.team.Show(boss, [.. monsters.Skip(1).Take(Companions).Select(static id => TableDataManager.GetById<TableMTMonster>(id))]);
        view.battleName.Text = dungeon.name;
        view.gifts.Show(Rules.ItemList.Parse(dungeon.awardIds).ToItemInfos());
        view.btn.onClick = Fight;
    }

    /// <summary>The boss is the last of all. A wave's first number is its formation.</summary>
    static List<int> MonstersFromLast(int battleId)
    {
        var waves = ListText.IntGroups(TableDataManager.GetById<TableMTNewDungeon>(battleId, false)?.monsterList ?? "");
        return [.. waves.SelectMany(static wave => wave.Skip(1)).Reverse()];
    }

    void Fight()
    {
        if (PersonModel.Instance.GetCanFight()) MTSystem.Instance.SendFightStart(0);
        else TipsUIManager.Instance.ShowWordsById("PleasePersonFight");
        Leave();
    }

    public override void OnClose()
    {
        base.OnClose();
        view.team.Clear();
    }
}
