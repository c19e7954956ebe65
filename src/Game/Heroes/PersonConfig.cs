namespace Yunfan.Game;

public partial class PersonConfig : Proxy<PersonConfig>
{
    public float powerAttackCoefficient, powerHpCoefficient;

    public override void OnInit()
    {
        base.OnInit();
        var row = TableDataManager.GetById<TablePersonCombatCoefficient>(1);
        (powerAttackCoefficient, powerHpCoefficient) = (row.attackCoefficient / 10000f, row.hpCoefficient / 10000f);
    }
}
