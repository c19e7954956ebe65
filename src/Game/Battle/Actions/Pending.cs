using Google.Protobuf;

namespace Yunfan.Game;

// Empty shells of the units' actions and the phony server. Each goes when its class comes.
#pragma warning disable CS9113

public sealed class MTActionRoundVo : MTActionBasicVo
{
    public MTActionRoundVo(fighter_record data) : base(data.BaseRecord) { }
    public MTActionRoundVo(sm_fight_reEnter data) : base(data.BaseRecord) { }

    public bool HasBossShowTime() => false;
}

public sealed class MTActionSkillDamageVo(bool bSelfTurn, fight_skill_damage_record data) : MTActionBasicVo(data.BaseRecord)
{
    public bool pIsSubSkill => false;

    public static void SubSkillPreParse(List<MTActionBasicVo> actions, List<MTActionOutputInfoData> outputs) { }
    public List<fight_skill_damage_record> GetChainRecords() => [];
}

public sealed class MTActionPassiveSkillEffectVo(bool bSelfTurn, stone_buff_effect_damage data, IReadOnlyDictionary<int, int> convertEffects)
    : MTActionBasicVo(data.BaseRecord)
{
    public stone_buff_effect_damage pServerData { get; } = data;
}

public sealed class MTActionGameResultVo(fight_result_record data) : MTActionBasicVo(data.BaseRecord)
{
    public E_Fight_Type pFightType { get; } = data.FightType;

    public MatchThreeResultUIParam MakePageParam(E_MTResultType shown) => new();
}

public sealed class MTActionAddBuffVo(IMessage data) : MTActionBasicVo;
public sealed class MTActionRemoveBuffVo(IMessage data) : MTActionBasicVo;
public sealed class MTActionDieVo(fight_die_record data) : MTActionBasicVo;
public sealed class MTActionFullEnergyVo(fight_enegy_full_record data) : MTActionBasicVo;
public sealed class MTActionSummonFighterVo(fight_summon_fighter_record data) : MTActionBasicVo;
public sealed class MTActionReplaceFighterVo(fight_summon_fighter_record data) : MTActionBasicVo;

public sealed class MTServerMock : Singleton_Object<MTServerMock>
{
    public static fight_result_record PhonyGameResult(bool victory, E_Fight_Type fightType) => new();
    public void Send(GAME command, IMessage request) { }
    public void GMSetCellInfo(bool owner, CellPos pos, MTCellInfo cell) { }
}
