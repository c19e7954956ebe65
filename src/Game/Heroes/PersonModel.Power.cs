namespace Yunfan.Game;

// Powers as the server has told them, and the sign that shows a gain.
public partial class PersonModel
{
    public readonly Dictionary<int, long> teamPowerDic = [];

    /// <summary>The total power that the next gain is measured from.</summary>
    public int lastPower;

    /// <summary>The total power just before gear was changed.</summary>
    public int tempPower;

    void InitPower()
    {
        teamPowerDic.Clear();
        lastPower = tempPower = 0;
    }

    /// <summary>The player's total power.</summary>
    public int GetTeamPower => int.CreateSaturating(UserDataModel.Instance.GetFightByType(FIGHT.TotalPower));

    public long GetTeamPowerById(int team) => teamPowerDic.GetValueOrDefault(team);
    public long GetTeamPowerFormServer() => GetTeamPowerById((int)teamId);

    /// <summary>Empty places count nothing.</summary>
    public long GetPersonPower(IEnumerable<PersonVo> heroes) => heroes.Sum(static hero => (long)(hero?.GetPower() ?? 0));

    public int CaluPower(float attack, float hp) => HeroRules.Power(attack, hp);

    public void RefreshLastPower() => lastPower = GetTeamPower;

    /// <summary>Shows a gain since the last call; a loss passes in silence.</summary>
    public void ShowPowerChangeTips()
    {
        if (GetTeamPower > lastPower) UIManager.Instance.OpenPage(nameof(CombatPowerTipUI), lastPower, GetTeamPower);
        RefreshLastPower();
    }
}
