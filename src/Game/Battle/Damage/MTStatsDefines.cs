namespace Yunfan.Game;

public static class MTStatsDefines
{
    /// <summary>The numbers that describe a unit. Those after COUNT are markers: they are present or absent, and have no value.</summary>
    public enum E_Stats
    {
        posIndex, smID, configID, maxHP, maxRage, hp, rage, absorbShield, waitTurn, star, level, atk, skillID, elementID, entityType,
        COUNT, spAddBuff, spRemoveBuff, spDie,
    }

    public enum E_StatVarType { varInt, varLong, COUNT }

    /// <summary>What a change of a stat does to its unit.</summary>
    public enum E_StatFuncSpecificType { zero, dmg, heal, addRage, removeRage }

    // Colours of the verbose damage log.
    public const string COLOR_STR_DAMAGE_ADD_DMG = "f7acbc", COLOR_STR_DAMAGE_REMOVE_DMG = "a1a3a6", COLOR_STR_DAMAGE_UUID = "fab27b";
    public const string COLOR_STR_DAMAGE_AD_DELAY_DMG = "bed742", COLOR_STR_DAMAGE_DELAY_DMG_TRIGGERED = "fcaf17";
}

public static class MTStatsHelper
{
    public static E_StatVarType GetStatVarType(E_Stats stat) =>
        stat is E_Stats.maxHP or E_Stats.hp or E_Stats.absorbShield or E_Stats.atk ? E_StatVarType.varLong : E_StatVarType.varInt;

    public static bool IsStatAddWhenMerge(E_Stats stat) => stat is (>= E_Stats.maxHP and <= E_Stats.waitTurn) or E_Stats.atk or E_Stats.entityType;
}
