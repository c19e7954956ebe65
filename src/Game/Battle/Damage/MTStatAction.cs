namespace Yunfan.Game;

/// <summary>One change of one stat: positive raises it, negative lowers it.</summary>
public sealed class MTStatAction
{
    /// <summary>A suggested text or effect that suppresses that display. 0 leaves the choice to the damage-show table.</summary>
    public const int ShowNothing = -1;

    int _splitNum;
    bool _canSplit;

    public E_Stats pStatType { get; private set; } = E_Stats.COUNT;
    public long pStatVal { get; private set; }
    public E_DmgResType pSourceResType { get; private set; }
    public DamageType pDamageType { get; private set; }
    public int pSuggestHPChangeID { get; private set; }
    public int pSuggestEffectID { get; private set; }

    public void SetData(E_Stats statType, long statVal, E_DmgResType sourceResType, DamageType dmgType, int suggestHPChangeID, int suggestEffectID)
    {
        (pStatType, pStatVal, pSourceResType, pDamageType) = (statType, statVal, sourceResType, dmgType);
        SetSuggestHPChangeAndEffectID(suggestHPChangeID, suggestEffectID);
    }

    public void SetSuggestHPChangeAndEffectID(int hpChangeID, int effectID) => (pSuggestHPChangeID, pSuggestEffectID) = (hpChangeID, effectID);

    public E_StatFuncSpecificType GetStatFuncSpecificType() => (pStatType, pStatVal) switch
    {
        (E_Stats.hp, > 0) => E_StatFuncSpecificType.heal,
        (E_Stats.hp, < 0) => E_StatFuncSpecificType.dmg,
        (E_Stats.rage, > 0) => E_StatFuncSpecificType.addRage,
        (E_Stats.rage, < 0) => E_StatFuncSpecificType.removeRage,
        _ => E_StatFuncSpecificType.zero,
    };

    /// <summary>Spreads the change over so many hits. One that cannot be split arrives whole with the last hit.</summary>
    public void SetSplitNumber(int splitNum, bool canSplit) => (_splitNum, _canSplit) = (splitNum, canSplit);

    /// <summary>The share of one hit; false when that hit carries nothing. The last hits carry the remainder: 10 in three is 3, 3, 4.</summary>
    public bool GetStatValBySplit(int splitIndex, out long value)
    {
        value = 0;
        if (_splitNum < 1 || (!_canSplit && splitIndex == _splitNum - 1))
        {
            value = pStatVal;
            return true;
        }
        if (!_canSplit || splitIndex < 0 || splitIndex >= _splitNum) return false;
        var (part, remainder) = Math.DivRem(pStatVal, _splitNum);
        bool carriesMore = splitIndex >= _splitNum - Math.Abs(remainder);
        value = carriesMore ? part + Math.Sign(pStatVal) : part;
        return true;
    }
}
