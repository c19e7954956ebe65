namespace Yunfan.Game;

/// <summary>A cell of a list of the player's heroes: the card, the team that the hero is in, and the button that puts him into one.</summary>
public class PersonItem : BasePersonItem
{
    public ButtonScaler btnAdd;
    public Node fightTeam;
    public Label team;

    public PersonVo person => pPersonData;

    public Node GetBtnAdd() => btnAdd.Node;

    public override void SetData(PersonVo hero, int depth = 0, bool smallModel = true)
    {
        base.SetData(hero);
        if (hero == null) return;
        int number = PersonModel.Instance.IsExistTeamId(hero.id);
        SetBlackMask(number > 0);
        if (Show(fightTeam, number > 0)) team.Text = $"队伍{number}";
        btnAdd.onClick = OnBtnAddClick;
    }

    void OnBtnAddClick()
    {
        if (GuideManager.Instance.GetGuideTarget() == E_GuideEnum.PersonUI_FirstUnFightLevel30Person) return;
        PersonModel.Instance.PersonFight((int)PersonModel.Instance.teamId, person.id, person.personId);
        if (person.tabPerson.personAptitude == PersonModel.URAptitude) GuideManager.Instance.SaveEventTriggerGuide(PersonSystem.GuideFirstUR);
    }
}
