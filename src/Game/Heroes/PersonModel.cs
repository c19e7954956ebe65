namespace Yunfan.Game;

public class PersonModel : Proxy<PersonModel>
{
    /// <summary>The power of the heroes in the teams.</summary>
    public int GetTeamPower => (int)UserDataModel.Instance.GetFightByType(FIGHT.TotalPower);

    public bool GetPersonRedPoint() => false;
    public int GetAllPersonCount() => 0;
    /// <summary>A hero whose gear can be raised.</summary>
    public PersonVo GetCanUpLevelEquipPerson() => null;
    public bool GetIsHaveCanResolveTips() => false;
}
