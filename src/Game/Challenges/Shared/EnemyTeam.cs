namespace Yunfan.Game;

/// <summary>A leading monster with his name, and up to five others on cards before him (layout kind EnemyTeam).</summary>
public sealed class EnemyTeam : Component
{
    const int MostOthers = 5;

    public FigureStand leader;
    public Label bossName;
    public Image bossElement;
    public Node others;

    public void Show(TableMTMonster boss, IReadOnlyList<TableMTMonster> rest)
    {
        Clear();
        leader.Show(boss.roleResID);
        bossName.Text = boss.name;
        bossElement.Sprite = SpriteManager.GetPersonType(boss.elementTypeID);
        others.ShowCopies<EnemyCard>(Math.Min(rest.Count, MostOthers), (card, index) => card.Show(rest[index]));
    }

    /// <summary>Gives the figures back, before the page goes.</summary>
    public void Clear()
    {
        foreach (var stand in Node.GetAllInChildren<FigureStand>(inactive: true)) stand.Clear();
    }
}

public sealed class EnemyCard : Component
{
    public Image ground, border, typeIcon;
    public FigureStand stand;
    public Label monsterName;

    public void Show(TableMTMonster monster)
    {
        ground.Sprite = SpriteManager.GetRichManBoss($"person_bg_{monster.elementTypeID}");
        border.Sprite = SpriteManager.GetRichManBoss($"person_mask_{monster.elementTypeID}");
        typeIcon.Sprite = SpriteManager.GetPersonType(monster.elementTypeID);
        monsterName.Text = monster.name;
        stand.Show(monster.roleResID);
    }
}
