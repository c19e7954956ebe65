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
        // The boss is the last of all; the waves' first numbers are their formations.
        var waves = ListText.IntGroups(TableDataManager.GetById<TableMTNewDungeon>(battleId).monsterList);
        var monsters =
            waves.SelectMany(static wave => wave.Skip(1)).Reverse().Select(static id => TableDataManager.GetById<TableMTMonster>(id)).ToList();
        view.team.Show(monsters[0], [.. monsters.Skip(1).Take(Companions)]);
        view.battleName.Text = dungeon.name;
        view.gifts.Show(Rules.ItemList.Parse(dungeon.awardIds).ConvertAll(static award => new ItemInfo(award.Item, award.Count)));
        view.btn.onClick = Fight;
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
