namespace Yunfan.Server;

/// <summary>What a client says while a battle runs.</summary>
static class BattleCommands
{
    const int NoBattle = 1;

    /// <summary>The client repeats this every second until the battle has begun; only the first one finds an offer.</summary>
    [Command(GAME.G_CMFightStart)]
    static void Start(Player player, cm_fight_start request)
    {
        if (player.OfferedFight is { } fight) player.BeginFight(fight);
    }

    /// <summary>A battle that is over still answers: the reply to its last operation may have got lost.</summary>
    [Command(GAME.G_CMFightOpr)]
    static sm_fight_opr Operate(Player player, cm_fight_opr request)
    {
        if (player.Battle is not { } battle)
            return player.LastBattle?.Handle(request) ?? new() { ErrorRecord = new() { ErrorCode = E_fight_opr_error.ResNoBattle } };
        battle.Send(battle.Session.Handle(request));
        return null;
    }

    [Command(GAME.G_CMFightExit)]
    static void Exit(Player player, cm_fight_exit request)
    {
        if (player.Battle is { } battle && battle.Fight.Type == request.FightType) battle.Send(battle.Session.Exit());
    }

    [Command(GAME.G_CMFightSetAuto)]
    static sm_fight_set_auto SetAuto(Player player, cm_fight_set_auto request)
    {
        if (player.Battle is not { } battle) return null;
        battle.SetAuto(request.IsAuto);
        return new() { IsAuto = request.IsAuto, FightType = battle.Fight.Type };
    }

    [Command(GAME.G_CMFightUnlockTime)]
    static sm_fight_unlock_time Unlock(Player player, cm_fight_unlock_time request)
    {
        if (player.Battle is not { } battle) return null;
        battle.Session.Unlock();
        return new() { LockIndex = request.LockIndex, FightType = battle.Fight.Type };
    }

    [Command(GAME.G_CMFightReEnter)]
    static sm_fight_reEnter ReEnter(Player player, cm_fight_reEnter request)
    {
        if (player.Battle is not { } battle || battle.Fight.Type != request.FightType)
            return new() { ErrorCode = NoBattle, FightType = request.FightType };
        battle.ReEnter();
        return null;
    }

    [Command(GAME.G_CMFightReadyOk)]
    static void Ready(Player player, cm_fight_ready_ok request)
    {
        if (player.Battle is not { } battle) return;
        battle.StartClock();
        player.Push(GAME.G_SMFightReadyOk, new sm_fight_ready_ok { CharId = player.State.Id, FightType = battle.Fight.Type });
        player.Push(GAME.G_SMFightStartOk, new sm_fight_start_ok());
    }

    [Command(GAME.G_CMFightQuickFinish)]
    static sm_fight_quick_finish Skip(Player player, cm_fight_quick_finish request)
    {
        if (player.Battle is not { } battle) return new() { ErrorCode = E_fight_opr_error.ResNoBattle };
        if (!MaySkip(player, battle)) throw player.Refuse("这场战斗还不能跳过");
        var reply = battle.Session.QuickFinish();
        battle.End();
        return reply;
    }

    static bool MaySkip(Player player, RunningFight battle)
    {
        var fight = battle.Fight;
        long chaptersDone = Facts.Count(player, Fact.SeaChapter) - 1;
        bool hasRight = player.IsOpen(TableOpenFuncEnum.mtFightSkip) || BattleRights.IsSkipEarned(player.State.VipLevel, chaptersDone);
        if (!hasRight || battle.IsMatch) return false;
        if (fight.MaySkip is { } word) return word;
        return TableDataManager.GetById<TableMTFightType>((int)fight.Type).isShowSkipButton
            && player.Power() >= TableDataManager.GetById<TableMTDungeon>(fight.BattleId).monsterFightPower;
    }

    /// <summary>
    /// A client that starts anew knows nothing of its battle, and a server has not saved it. So it is lost, but what counts however it ends is
    /// kept. A match goes on as long as the server does: the ladder leads back into it.
    /// </summary>
    [On(Moment.Enter, Phase.Last), On(Moment.Close)]
    static void GiveUpForgotten(Player player)
    {
        player.OfferedFight = null;
        if (player.Battle is not { IsMatch: false } battle) return;
        battle.Session.Exit();
        battle.End();
    }
}
