namespace Yunfan.Game;

/// <summary>A hero of a ladder team, with the row that he stands in.</summary>
public sealed class PvpSimpleHeroItem : Component
{
    public BasePersonItem card;
    public Label textRow;

    public void SetData(PvpRankMatchFightPersonVo person) =>
        card.SetData(TableDataManager.GetById<TablePerson>(person.pPersonID), person.pStar, person.pLevel);

    public void SetPersonData(PersonVo hero) => card.SetData(hero.tabPerson, hero.star, hero.GetCurLevel());

    /// <summary>Null for a place that the formation does not have.</summary>
    public void SetFormation(MTMonsterStandPosConfigVo place) => textRow.Text = place?.pFormationRow switch
    {
        E_FormationRow.front => "前排",
        E_FormationRow.middle => "中排",
        E_FormationRow.behind => "后排",
        _ => "",
    };
}
