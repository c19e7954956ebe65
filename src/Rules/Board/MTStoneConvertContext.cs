namespace Yunfan.Rules;

/// <summary>Gems that a skill turns into others, and the effects that show it, by colour.</summary>
public sealed record MTStoneConvertContext(IReadOnlyList<MTStoneDataVo> pConvertList, IReadOnlyDictionary<int, int> pStoneConvertEffectDic)
{
    /// <summary>The effect of the conversion: the skill's first one, 0 when it names none.</summary>
    public int GetStoneConvertResID() => pStoneConvertEffectDic?.Values.FirstOrDefault() ?? 0;
}
