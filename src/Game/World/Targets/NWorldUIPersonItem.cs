namespace Yunfan.Game;

/// <summary>A place in a fleet: empty, a hero of the player, or somebody else's. A long press shows the hero's page.</summary>
public sealed class NWorldUIPersonItem : Component
{
    public BasePersonItem objInfo;
    public ButtonScaler button;

    PersonVo _personVo;

    protected override void OnCreated() => button.onLongPress = () =>
    {
        if (_personVo != null) UIManager.Instance.OpenPage(nameof(PersonFunctionUI2022), new PersonFuncParam(_personVo, _isTips: true));
    };

    /// <summary>Null empties the place.</summary>
    public void SetData(PersonVo hero)
    {
        _personVo = hero;
        objInfo.Node.Active = hero != null;
        objInfo.SetData(hero);
    }

    /// <summary>A record has its own attributes. It gets no id, by which he would pass for a hero of the player.</summary>
    public void SetData(ArenaPersonVo hero)
    {
        var row = hero == null ? null : TableDataManager.GetById<TablePerson>(hero.pID);
        objInfo.Node.Active = row != null;
        _personVo = row == null ? null : new(row, hero.pLevel, hero.pStar) { saveFightDataVo = hero.pFightData };
        if (row != null) objInfo.SetData(row, hero.pStar, hero.pLevel);
    }
}

/// <summary>The five places of a fleet, side by side.</summary>
public sealed class FleetHeroes : Component
{
    public void Show(IReadOnlyList<PersonVo> heroes, Action onClick = null) => Node.ShowCopies<NWorldUIPersonItem>(HeroRules.TeamSize, (place, i) =>
    {
        place.SetData(heroes.ElementAtOrDefault(i));
        place.button.onClick = onClick;
    });

    public void Show(IReadOnlyList<ArenaPersonVo> heroes) =>
        Node.ShowCopies<NWorldUIPersonItem>(HeroRules.TeamSize, (place, i) => place.SetData(heroes.ElementAtOrDefault(i)));
}
