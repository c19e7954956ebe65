namespace Yunfan.Game;

/// <summary>What a skill does to the board, found while its record is read. It becomes an action of its own, just after the skill.</summary>
public sealed record MTActionOutputInfoData(float pHappenTime)
{
    /// <summary>Gems that turn into others, and the effects that show it.</summary>
    public stone_buff_effect_damage pPassiveEffectServerData { get; init; }
    public IReadOnlyDictionary<int, int> pStoneConvertEffectDic { get; init; }

    /// <summary>Gems that are cleared, and the skill's damage that flies out of them.</summary>
    public fight_destory_stone pDestroyServerData { get; init; }
    public MTActionDestroyStoneExtendDataVo pDestroyStoneExtendDataVo { get; init; }

    /// <summary>Puts the actions of these outputs among the others.</summary>
    public static void ParseListToAction(bool bSelfTurn, List<MTActionOutputInfoData> outputs, List<MTActionBasicVo> actions)
    {
        foreach (var output in outputs)
        {
            float time = output.pHappenTime;
            if (output.pPassiveEffectServerData is { } effect)
                actions.Add(new MTActionPassiveSkillEffectVo(bSelfTurn, effect, output.pStoneConvertEffectDic) { pHappenTime = time });
            if (output.pDestroyServerData is { } cleared)
                actions.Add(new MTActionMatchDestroyStoneVo(bSelfTurn, cleared, output.pDestroyStoneExtendDataVo) { pHappenTime = time });
        }
        MTSystem.SortActionList(actions);
    }
}
