namespace Yunfan.Game;

public partial class PersonModel : Proxy<PersonModel>
{
    public override void OnInit() => InitMap();
    public override void OnReset() => InitMap();

    /// <summary>The power of the heroes in the teams.</summary>
    public int GetTeamPower => (int)UserDataModel.Instance.GetFightByType(FIGHT.TotalPower);

    public int tempPower;

    public PersonVo GetPerson(int id) => null;
    public List<PersonVo> GetPersonList() => [];
    public void ShowPowerChangeTips() { }
    public bool GetPersonRedPoint() => false;
    public int GetAllPersonCount() => 0;
    /// <summary>A hero whose gear can be raised.</summary>
    public PersonVo GetCanUpLevelEquipPerson() => null;
    public bool GetIsHaveCanResolveTips() => false;
}
