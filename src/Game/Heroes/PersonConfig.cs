namespace Yunfan.Game;

public class PersonConfig : Proxy<PersonConfig>
{
    public float powerAttackCoefficient, powerHpCoefficient;

    public override void OnInit()
    {
        base.OnInit();
        var row = TableDataManager.GetById<TablePersonCombatCoefficient>(1);
        (powerAttackCoefficient, powerHpCoefficient) = (row.attackCoefficient / 10000f, row.hpCoefficient / 10000f);
    }

    /// <summary>How attack and life weigh in the power of heroes and mounts.</summary>
    public int PowerOf(int attack, int hp) => (int)MathF.Floor(powerAttackCoefficient * attack + powerHpCoefficient * hp);
}
