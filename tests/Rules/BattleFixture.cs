using Yunfan.Rules;

namespace Yunfan.Tests;

/// <summary>Small battles without tables. Heroes get their ids first, from 1, and the monsters follow.</summary>
static class BattleFixture
{
    public const long Player = 77;

    static readonly FormationSetup threeInFront = new(2001, [[new(0, 0), new(0, 1)], [new(0, 2), new(0, 3), new(0, 4)], [new(0, 5), new(0, 6)]])
    {
        SummonPlaces = [[new(1, 3)]],
    };

    public static FighterSetup Hero(int element, SkillSetup skill = null) => new()
    {
        TemplateId = 100 + element, Element = element, MaxHp = 1000, Attack = 100, Skill = skill,
    };

    public static FighterSetup Monster(int element, long hp = 1500, SkillSetup attacks = null, int waitRound = 3) => new()
    {
        TemplateId = 200 + element, Element = element, MaxHp = hp, Attack = 60, WaitRound = waitRound,
        Attacks = attacks ?? new(900, SkillTarget.Enemy) { Damage = 1 },
    };

    public static BattleSetup Setup(IReadOnlyList<FighterSetup> heroes, params FighterSetup[][] waves) => new()
    {
        BattleId = 101, FightType = E_Fight_Type.FightFightIsland, Seed = 1,
        Owner = new() { CharId = Player, HasBoard = true, Waves = [new(heroes, FormationSetup.Heroes)] },
        Enemy = new() { Waves = [.. waves.Select(w => new WaveSetup(w, threeInFront))] },
    };
}
