namespace Yunfan.Game;

/// <summary>
/// What a fighter brings into battle. The order of the attributes is that of their numbers in the attribute table, by which
/// <see cref="props"/> lists them.
/// </summary>
public class SaveFightDataVo
{
    public long
        pAttack, pMaxHP, pAttRate, pHpRate, pStoneCriticalGreen, pStoneCriticalBlue, pStoneCriticalPurple, pStoneCriticalOrange,
        pStoneCriticalRed, pStoneCriticalDmgGreen, pStoneCriticalDmgBlue, pStoneCriticalDmgPurple, pStoneCriticalDmgOrange,
        pStoneCriticalDmgRed, pSkillCritical, pSkillCriticalDmgRate, pInitPower, pStoneDmgGreenRate, pStoneDmgBlueRate, pStoneDmgPurpleRate,
        pStoneDmgOrangeRate, pStoneDmgRedRate, pStoneBeAttGreenSubDmgRate, pStoneBeAttBlueSubDmgRate, pStoneBeAttPurpleSubDmgRate,
        pStoneBeAttOrangeSubDmgRate, pStoneBeAttRedSubDmgRate, pStoneBeAttSubDmgRate, pSkillDamageRate, pSkillBeAttSubDmgRate, pCantControlRate,
        pControlRate, pRecoverPowerRate, pFinalDmgRate, pFinalSubDmgRate, pUseRecoverHpRate, pRecoverSubHpRate, pRecoverHpUpRate, pWealth,
        pWealthRate, pUseTeamAttRate, pUseTeamHpRate, pUseTeamSpeedRate, pStoneBeAttSubCriticalRate, pStoneBeAttSubCriticalDmgRate,
        pSkillBeAttSubCriticalRate, pSkillBeAttSubCriticalDmgRate, pStoneCriticalRate, pStoneCriticalDmgRate, pStoneDmgRate, pSpeed,
        pRealFixDmg, pSkillCriticalMul;

    /// <summary>The same values by number; filled only when a fill asks for it.</summary>
    public List<long> props;

    /// <summary>With totals, an attribute that sums up others gets their sum.</summary>
    public void FullData(save_fight_data d, bool isSaveLis = false, bool isTotalCalu = false)
    {
        Read(d);
        if (!isSaveLis) return;
        props = ByNumber();
        if (!isTotalCalu) return;
        for (int i = 0; i < props.Count; i++)
            if (TableDataManager.GetById<TablePersonAttributeType>(i)?.totalCalu is { Length: > 0 } parts) props[i] = parts.Sum(part => props[part]);
    }

    /// <summary>The first attribute that there is any of; for things that give just one.</summary>
    public (int Index, long Value) GetTypeAndValue() => props.FindIndex(v => v != 0) is >= 0 and int at ? (at, props[at]) : default;

    List<long> ByNumber() =>
    [
        pAttack, pMaxHP, pAttRate, pHpRate, pStoneCriticalGreen, pStoneCriticalBlue, pStoneCriticalPurple, pStoneCriticalOrange,
        pStoneCriticalRed, pStoneCriticalDmgGreen, pStoneCriticalDmgBlue, pStoneCriticalDmgPurple, pStoneCriticalDmgOrange,
        pStoneCriticalDmgRed, pSkillCritical, pSkillCriticalDmgRate, pInitPower, pStoneDmgGreenRate, pStoneDmgBlueRate, pStoneDmgPurpleRate,
        pStoneDmgOrangeRate, pStoneDmgRedRate, pStoneBeAttGreenSubDmgRate, pStoneBeAttBlueSubDmgRate, pStoneBeAttPurpleSubDmgRate,
        pStoneBeAttOrangeSubDmgRate, pStoneBeAttRedSubDmgRate, pStoneBeAttSubDmgRate, pSkillDamageRate, pSkillBeAttSubDmgRate,
        pCantControlRate, pControlRate, pRecoverPowerRate, pFinalDmgRate, pFinalSubDmgRate, pUseRecoverHpRate, pRecoverSubHpRate,
        pRecoverHpUpRate, pWealth, pWealthRate, pUseTeamAttRate, pUseTeamHpRate, pUseTeamSpeedRate, pStoneBeAttSubCriticalRate,
        pStoneBeAttSubCriticalDmgRate, pSkillBeAttSubCriticalRate, pSkillBeAttSubCriticalDmgRate, pStoneCriticalRate, pStoneCriticalDmgRate,
        pStoneDmgRate, pSpeed, pRealFixDmg, pSkillCriticalMul,
    ];

    void Read(save_fight_data d)
    {
        pAttack = d.Attack;
        pMaxHP = d.MaxHp;
        pAttRate = d.AttRate;
        pHpRate = d.HpRate;
        pStoneCriticalGreen = d.StoneCriticalGreen;
        pStoneCriticalBlue = d.StoneCriticalBlue;
        pStoneCriticalPurple = d.StoneCriticalPurple;
        pStoneCriticalOrange = d.StoneCriticalOrange;
        pStoneCriticalRed = d.StoneCriticalRed;
        pStoneCriticalDmgGreen = d.StoneCriticalDmgGreen;
        pStoneCriticalDmgBlue = d.StoneCriticalDmgBlue;
        pStoneCriticalDmgPurple = d.StoneCriticalDmgPurple;
        pStoneCriticalDmgOrange = d.StoneCriticalDmgOrange;
        pStoneCriticalDmgRed = d.StoneCriticalDmgRed;
        pSkillCritical = d.SkillCritical;
        pSkillCriticalDmgRate = d.SkillCriticalDmgRate;
        pInitPower = d.InitPower;
        pStoneDmgGreenRate = d.StoneDmgGreenRate;
        pStoneDmgBlueRate = d.StoneDmgBlueRate;
        pStoneDmgPurpleRate = d.StoneDmgPurpleRate;
        pStoneDmgOrangeRate = d.StoneDmgOrangeRate;
        pStoneDmgRedRate = d.StoneDmgRedRate;
        pStoneBeAttGreenSubDmgRate = d.StoneBeAttGreenSubDmgRate;
        pStoneBeAttBlueSubDmgRate = d.StoneBeAttBlueSubDmgRate;
        pStoneBeAttPurpleSubDmgRate = d.StoneBeAttPurpleSubDmgRate;
        pStoneBeAttOrangeSubDmgRate = d.StoneBeAttOrangeSubDmgRate;
        pStoneBeAttRedSubDmgRate = d.StoneBeAttRedSubDmgRate;
        pStoneBeAttSubDmgRate = d.StoneBeAttSubDmgRate;
        pSkillDamageRate = d.SkillDamageRate;
        pSkillBeAttSubDmgRate = d.SkillBeAttSubDmgRate;
        pCantControlRate = d.CantControlRate;
        pControlRate = d.ControlRate;
        pRecoverPowerRate = d.RecoverPowerRate;
        pFinalDmgRate = d.FinalDmgRate;
        pFinalSubDmgRate = d.FinalSubDmgRate;
        pUseRecoverHpRate = d.UseRecoverHpRate;
        pRecoverSubHpRate = d.RecoverSubHpRate;
        pRecoverHpUpRate = d.RecoverHpUpRate;
        pWealth = d.Wealth;
        pWealthRate = d.WealthRate;
        pUseTeamAttRate = d.UseTeamAttRate;
        pUseTeamHpRate = d.UseTeamHpRate;
        pUseTeamSpeedRate = d.UseTeamSpeedRate;
        pStoneBeAttSubCriticalRate = d.StoneBeAttSubCriticalRate;
        pStoneBeAttSubCriticalDmgRate = d.StoneBeAttSubCriticalDmgRate;
        pSkillBeAttSubCriticalRate = d.SkillBeAttSubCriticalRate;
        pSkillBeAttSubCriticalDmgRate = d.SkillBeAttSubCriticalDmgRate;
        pStoneCriticalRate = d.StoneCriticalRate;
        pStoneCriticalDmgRate = d.StoneCriticalDmgRate;
        pStoneDmgRate = d.StoneDmgRate;
        pSpeed = d.Speed;
        pRealFixDmg = d.RealFixDmg;
        pSkillCriticalMul = d.SkillCriticalMul;
    }
}
