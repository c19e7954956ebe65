namespace Yunfan.Game;

// Records that no battle has made. They change what the client shows; the server's battle knows nothing of them.
public sealed partial class DebugCommands
{
    const int SampleElement = 3, LongLasting = 99;

    static void RequireMonsterKind(int monsterId)
    {
        RequireBattle();
        Need(TableDataManager.GetById<TableMTMonster>(monsterId, false), $"[三消] 未找到怪物【{monsterId}】");
    }

    static void RequireElement(int elementId) => Need(MTConfig.Instance.GetElementConfig(elementId, bIgnoreError: true), "没有这种元素");

    /// <summary>The target "board" is the board; any other word is the unit.</summary>
    [DebugCommand]
    static void MtActionAddBuff(string target, int smID, int buffId, int turns = 1, int layers = 1)
    {
        RequireBattle();
        Need(TableDataManager.GetById<TableMTBuff>(buffId, false), "没有这个buff");
        Need(Battle.GetEntityBySMID(smID), "没有这个单位");
        Fights.PushMadeUp(new MTActionAddBuffVo(MTServerMock.PhonyBaseRecord(smID, 0), buffId, turns, layers, isOnBoard: target == "board"));
        Fights.PushMadeUp(new MTActionJustUpdateUI(1));
    }

    // ---- Coming and changing ----

    [DebugCommand]
    static void MtSummonAlliance(int heroId)
    {
        RequireMonsterKind(heroId);
        Fights.PushMadeUp(new MTActionSummonFighterVo(MTServerMock.PhonySummonAlliance(0, Battle.pTestMaxSMID + 1, heroId, SampleElement)));
    }

    /// <summary>On one summon point of the formation, or, without a valid one, on all.</summary>
    [DebugCommand]
    static void MtSummonHorde(int monsterId, int formationId, int position = -1)
    {
        RequireMonsterKind(monsterId);
        Need(TableDataManager.GetById<TableMTMonsterFormation>(formationId, false), "没有这个阵型");
        int count = MTConfig.Instance.GetMonsterFormationConfig(formationId).GetSummonPosCount();
        Require(count > 0, "这个阵型没有召唤点");
        int smID = Battle.pTestMaxSMID;
        foreach (int place in (uint)position < count ? [position] : Enumerable.Range(0, count))
            Fights.PushMadeUp(new MTActionSummonFighterVo(MTServerMock.PhonySummonHorde(0, ++smID, monsterId, formationId, place, SampleElement)));
    }

    [DebugCommand] static void MtRefreshHorde(int smID, int monsterId) => Replace(Monster(smID), monsterId, SampleElement);

    [DebugCommand]
    static void MtHordeChangeColor(int smID, int elementId) => Replace(Monster(smID), Monster(smID).GetPersonOrMonsterID(), elementId);

    static void Replace(MTMonsterItem monster, int monsterId, int elementId)
    {
        RequireMonsterKind(monsterId);
        RequireElement(elementId);
        Fights.PushMadeUp(new MTActionReplaceFighterVo(MTServerMock.PhonySummonHorde(0, monster.GetSMID(), monsterId, 0, -1, elementId)));
    }

    /// <summary>The second unit gets the rage of the first.</summary>
    [DebugCommand]
    static void MtStealEnergy(long fromUUID, long toUUID)
    {
        RequireBattle();
        var (from, to) = (Need(Battle.GetEntityByUUID(fromUUID), "没有这个单位"), Need(Battle.GetEntityByUUID(toUUID), "没有这个单位"));
        int rage = from.GetEntityVo().pRage;
        from.GetEntityVo().ClearRage();
        to.GetEntityVo().AddRage(rage);
        from.UpdateUI();
        to.UpdateUI();
    }

    // ---- Passive skills: each is the buff of the same id ----

    static TableMTPassiveSkill PassiveRow(int id) => TableDataManager.GetById<TableMTPassiveSkill>(id, false);
    static List<MTBuffVo> PassivesOf(MTBasicFightItem hero) => BuffsOf(hero).FindAll(static buff => PassiveRow(buff.pBuffID) != null);

    static List<MTBuffVo> HeroPassives()
    {
        RequireBattle();
        return [.. Battle.pHeroMgr.GetHeroList().SelectMany(PassivesOf)];
    }

    static string PassiveList(IEnumerable<int> ids) => $"被动技能列表【{string.Concat(ids.Select(static id => $"{PassiveRow(id).name}, "))}】";

    [DebugCommand] static string MtPassiveSkillShow() => PassiveList(HeroPassives().Select(static buff => buff.pBuffID));

    [DebugCommand]
    static string MtPassiveSkillClear()
    {
        foreach (var buff in HeroPassives()) Battle.pBuffMgr.RemoveBuff(false, buff.pSelfSMID, buff.pBuffID);
        Fights.PushMadeUp(new MTActionJustUpdateUI(0));
        return MtPassiveSkillShow();
    }

    /// <summary>To the hero who has the fewest.</summary>
    [DebugCommand]
    static string MtPassiveSkillAdd(int id)
    {
        Need(PassiveRow(id), "没有这个被动技能");
        var before = HeroPassives().ConvertAll(static buff => buff.pBuffID);
        var hero = Need(Battle.pHeroMgr.GetHeroList().MinBy(static hero => PassivesOf(hero).Count), "没有勇士");
        MtActionAddBuff("person", hero.GetSMID(), id, LongLasting);
        return PassiveList([.. before, id]);
    }
}
