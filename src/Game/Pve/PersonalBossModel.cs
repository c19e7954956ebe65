namespace Yunfan.Game;

public class PersonalBossModel : Proxy<PersonalBossModel>
{
    public bool RedPoint => false;

    /// <summary>The highest stage reached in any camp. The personal bosses cannot be fought yet.</summary>
    public int GetMaxGuanKaNum() => 0;
}
