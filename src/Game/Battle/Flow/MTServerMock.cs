using System.Text;
using Google.Protobuf;

namespace Yunfan.Game;

/// <summary>
/// Stands in for the server in a phony battle: the same session that the server runs plays it inside the client, and its answers take the
/// way of real ones. Such a battle pays nothing. It also makes up single records for testers.
/// </summary>
public sealed class MTServerMock : Proxy<MTServerMock>
{
    const float NetworkLag = .2f;

    readonly Queue<(GAME Command, IMessage Message)> _underWay = [];
    BattleSession _session;

    public override void OnReset()
    {
        _session = null;
        _underWay.Clear();
    }

    /// <summary>Begins a battle of the player's team against a dungeon.</summary>
    public void FightStart(int dungeonID, E_Fight_Type fightType)
    {
        if (fightType == E_Fight_Type.FightFightPvp)
        {
            BattleLog.Error("暂不支持模拟 pvp 战斗");
            return;
        }
        var team = PersonModel.Instance.GetCurrentFightList(compress: true)
            .ConvertAll(static hero => HeroRules.Fighter(hero.personId, hero.GetCurLevel(), hero.star));
        if (team.Count == 0 || MTConfig.Instance.GetDungeonConfig(dungeonID) == null) return;
        FightStart(BattleTables.Dungeon(dungeonID, fightType, UserDataModel.Instance.UID, team, SharedRandom.Range(0, int.MaxValue)));
    }

    public void FightStart(BattleSetup setup)
    {
        _session = new(setup);
        _session.Start.PhonyMode = 1;
        MockRecvMsg(GAME.G_SMFightStart, _session.Start);
        MockRecvMsg(GAME.G_SMFightOpr, _session.Opening);
    }

    /// <summary>True for a start by which the server leaves its battle to the client: the stand-in then begins it anew, with its own board.</summary>
    public bool TakeOver(sm_fight_start start)
    {
        if (start.PhonyMode < 1 || start.Equals(_session?.Start)) return false;
        FightStart(start.BattleId, start.FightType);
        return true;
    }

    /// <summary>Takes a request of the running battle. Those that only a match needs get no answer.</summary>
    public void Answer(GAME command, IMessage request)
    {
        if (_session == null) return;
        if (request is cm_fight_opr operation) MockRecvMsg(GAME.G_SMFightOpr, Play(operation));
        else if (command == GAME.G_CMFightExit) MockRecvMsg(GAME.G_SMFightOpr, _session.Exit());
        else if (command == GAME.G_CMFightQuickFinish) MockRecvMsg(GAME.G_SMFightQuickFinish, _session.QuickFinish());
    }

    sm_fight_opr Play(cm_fight_opr operation)
    {
        if (!BattleLog.IsOn(E_SystemID.MatchThree)) return _session.Handle(operation.Clone());
        var log = new StringBuilder("本地模拟：----滑动前----\n").AppendBoard(_session.OwnerBoard.ToBoard());
        var reply = _session.Handle(operation.Clone());
        BattleLog.Info(log.Append("\n----滑动后----\n").AppendBoard(_session.OwnerBoard.ToBoard()).ToString());
        return reply;
    }

    public void GMSetCellInfo(bool isOwner, CellPos pos, MTCellInfo gem)
    {
        if (isOwner) _session?.SetStone(pos, gem);
    }

    /// <summary>Messages arrive in the order of their sending, whichever timer fires first.</summary>
    void MockRecvMsg(GAME command, IMessage message)
    {
        if (message == null) return;
        _underWay.Enqueue((command, message));
        TimerManager.Instance.After(NetworkLag, () =>
        {
            if (_underWay.TryDequeue(out var next)) ProtocolHandler.GetInstance().MockRecvMsg(next.Command, next.Message);
        });
    }

    // ---- Records that no battle has made ----

    public static fight_record PhonyBaseRecord(int smID, int happenTime) => new() { Id = smID, HappenTime = happenTime };

    public static fight_body PhonyFightBody(int smID, int templateID, int elementID) => new()
    {
        Id = smID, TemplaeId = templateID, ElementType = elementID, Level = 5, Star = 5, WaitRound = 4,
        MaxHp = 122, CurHp = 122, Att = 122, MaxPower = 100, CurPower = 100,
    };

    public static fight_result_record PhonyGameResult(bool victory, E_Fight_Type fightType) => new()
    {
        BaseRecord = new(), Victory = victory, FightType = fightType, ResultId = UserDataModel.Instance.UID,
    };

    public static fight_skill_damage_record PhonySkillDamage(int caster, int happenTime, int skillID, int target, damage_number number) => new()
    {
        BaseRecord = PhonyBaseRecord(caster, happenTime), SkillId = skillID,
        SkillDamage = { new skill_subsection_damage { HitDamage = { new fight_be_damage { Id = target, DamageList = { number } } } } },
    };

    public static fight_summon_fighter_record PhonySummonAlliance(int happenTime, int smID, int personID, int elementID) => new()
    {
        BaseRecord = PhonyBaseRecord(0, happenTime), OwnerBaseBody = new() { OwnerBaseBody = PhonyFightBody(smID, personID, elementID) },
    };

    public static fight_summon_fighter_record PhonySummonHorde(
        int happenTime, int smID, int monsterID, int formationID, int place, int elementID) => new()
        {
            BaseRecord = PhonyBaseRecord(0, happenTime),
            EnemyBaseBody = new() { OwnerBaseBody = PhonyFightBody(smID, monsterID, elementID), PosInfo = { formationID, place } },
        };

    /// <summary>The first other living hero takes this damage for the target. Null when there is nobody.</summary>
    public static stone_buff_effect_damage PhonyProtect(int happenTime, int target, long damage)
    {
        if (MTMgr.Instance.pHeroMgr.GetHeroList().FirstOrDefault(h => h.GetSMID() != target && !h.IsDead()) is not { } helper) return null;
        fight_be_damage hit = new() { Id = target, DamageList = { new damage_number { DamageType = DamageType.DamageNormal, Damage = damage } } };
        return new()
        {
            BaseRecord = PhonyBaseRecord(0, happenTime),
            HelpFighter = { new fight_help_record { HelpId = helper.GetSMID(), BeHelpId = target, EffectFighters = { hit } } },
        };
    }
}
