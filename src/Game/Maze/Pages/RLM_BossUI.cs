namespace Yunfan.Game;

public class RLM_BossUIView : PlotView
{
    public ButtonScaler btn;
    public EnemyTeam team;
    public Label power;
    public ItemsPopUp ItemsPopUp;
}

/// <summary>The monsters of a plot and what they leave, before the fight.</summary>
public class RLM_BossUI : PlotPage<RLM_BossUIView>
{
    public override bool IsCanOpen(object[] args) => args is [DungeonPlotVo { team_monsters: [{ monsters.Count: > 0 }, ..] }, ..];

    public override void OnShow(object[] args)
    {
        base.OnShow(args);
        var team = _plotVo.team_monsters[0];
        int leader = Math.Max(team.bossIndex, 0);
        view.team.Show(team.monsters[leader].Row, [.. team.monsters.Where((_, place) => place != leader).Select(static monster => monster.Row)]);
        view.power.Text = MazeRules.FoePower(team.pPlotIcon, team.pTotleFightNum).ToString();
        view.ItemsPopUp.InitData([.. _plotVo.event_data1.Records(2).Select(static pair => new ItemInfo(pair[0], pair[1]))]);
        view.btn.onClick = () => RLM_System.Instance.Run(_plotVo, ChooseFighters);
    }

    void ChooseFighters()
    {
        if (!UIManager.Instance.isOpenPage(ID)) return;
        Leave();
        UIManager.Instance.OpenPage(nameof(RLM_FormationUI), _plotVo);
    }

    public override void OnClose() => view.team.Clear();
}
