namespace Yunfan.Game;

/// <summary>A team of heroes or a wave of monsters, as a row of small cards.</summary>
public sealed class SeaBattleUI_Team : Component
{
    public Node ListTransform;
    public Label LockText, TeamId;

    public void SetHeroes(int team)
    {
        var model = PersonModel.Instance;
        bool isOpen = model.IsTeamUnlock(team);
        var heroes = isOpen ? model.GetFightData(team) : [];
        (TeamId.Text, LockText.Text) = ($"{team + 1}", isOpen ? "" : model.GetTeamLockString(team));
        ListTransform.ShowCopies<SeaBattleUI_TeamCard>(heroes.Count, (card, i) => card.SetHero(heroes[i]));
    }

    public void SetMonsters(int number, List<int> monsterIDs)
    {
        (TeamId.Text, LockText.Text) = ($"{number}", "");
        ListTransform.ShowCopies<SeaBattleUI_TeamCard>(monsterIDs.Count,
            (card, i) => card.SetMonster(MTConfig.Instance.FindMonsterConfig(monsterIDs[i])));
    }
}

/// <summary>A hero or a monster on the colour of his element; null leaves an empty place.</summary>
public sealed class SeaBattleUI_TeamCard : Component
{
    public Image imgBg;
    public PersonSimpleInfo PersonItem;
    public FigureStand MonsterImg;

    public void SetHero(PersonVo hero)
    {
        SetElement(hero?.tabPerson.personType);
        PersonItem.SetData(hero);
    }

    public void SetMonster(MTMonsterConfigVo monster)
    {
        SetElement(monster?.pElementTypeID);
        PersonItem.SetData(null);
        MonsterImg.Show(monster?.pRoleImgResID ?? 0, moves: false);
    }

    void SetElement(int? element) => imgBg.Color = element == null ? Color.White.Alpha(.1f) : Color.Parse($"element{element}");
}
