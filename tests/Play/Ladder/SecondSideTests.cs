using Google.Protobuf;
using Google.Protobuf.Collections;

namespace Yunfan.Tests;

/// <summary>
/// The local server gives the player the first side of every match. Here its messages are turned round on their way to the client, as if the
/// rival owned the battle: the player must see the same.
/// </summary>
public sealed class SecondSideTests
{
    static MTMgr Mgr => MTMgr.Instance;

    [Fact]
    public void A_match_and_its_replay_look_the_same_from_either_side() => Assert.Equal(Play(isOwner: true), Play(isOwner: false));

    /// <summary>What stood on the screen, four times a second.</summary>
    static List<string> Play(bool isOwner)
    {
        using var game = new GameRun();
        game.Expect("connect error");
        game.EnterCity();
        if (!isOwner) TurnMessages();
        List<string> moments = [];
        TimerManager.Instance.Every(.25f, () =>
        {
            // A replay gives the first turn to the owner, but turned messages do not change who has had it.
            bool isFirstTurn = Mgr.pReplayMode && Mgr.pEnemyTurn == 0;
            if (!isFirstTurn) moments.Add(Screen());
        });
        game.Do("""
            gm hero team 60
            sleep 4
            open PvpRankUI
            sleep 0.6
            click PvpRankUI/btnSearch
            wait MatchThreeUI 20
            gone PvpRankSearchUI
            move
            free
            gm battle owner_full_power
            free
            click MatchThreeUI/BattleHeroCard#3
            free
            click MatchThreeUI/BattleHeroCard#5
            free
            """);
        Assert.Equal(isOwner, Mgr.pSelfIsOwner);

        // No gem can leave the board, so the server refuses this and sends both boards.
        MTSystem.Instance.SendMoveStone(default, MTDefines.E_DragDirection.Up, false);
        game.Do("""
            sleep 1
            move
            sleep 1
            cut
            wait ReConnectUI
            gone ReConnectUI 60
            free
            gm set GmMode StoneKill
            fight
            wait MatchThreeResultUI 20
            sleep 3
            click MatchThreeResultUI/btnConfirm
            tester
            click PvpRankUI/btnBattleLog
            sleep 0.8
            click PvpRankBattleLogUI/btnReplay
            wait MatchThreeUI
            wait MatchThreeResultUI 120
            sleep 3
            """);
        return moments;
    }

    /// <summary>Sparks fly by a chance of their own.</summary>
    static string Screen()
    {
        HashSet<Graphic> shown = [];
        for (int i = 0; i < Pointer.Picture.Count; i++) shown.Add(Pointer.Picture[i].Graphic);
        return string.Join('\n', shown.Where(static graphic => graphic.Node && graphic is not Emitter).Select(static graphic =>
            $"{graphic.Node.Path} {graphic.Node.Position:0} {graphic.Color} {(graphic as Image)?.Sprite?.Name}{(graphic as Label)?.Text}"));
    }

    // ---- The rival's side of the messages ----

    static void TurnMessages()
    {
        var hear = NetManager.Instance.recvDelegate;
        NetManager.Instance.recvDelegate = bytes =>
        {
            var envelope = msg_rsp.Parser.ParseFrom(bytes);
            envelope.Data = (GAME)envelope.Cmd switch
            {
                GAME.G_SMFightReEnter => Turned<sm_fight_reEnter>(envelope.Data, Turn),
                GAME.G_SMFightOpr => Turned<sm_fight_opr>(envelope.Data, Turn),
                GAME.G_SMLadderFightLogList => Turned<sm_ladder_fight_log_list>(envelope.Data, Turn),
                _ => envelope.Data,
            };
            hear(envelope.ToByteArray());
        };
    }

    static ByteString Turned<T>(ByteString data, Action<T> turn) where T : IMessage, new()
    {
        var message = new T();
        message.MergeFrom(data);
        turn(message);
        return message.ToByteString();
    }

    static void Turn(sm_fight_reEnter battle)
    {
        if (battle.MatchInfo is not [_, var rival]) return;
        (battle.Owners, battle.Enemys, battle.OwnerCharId) = (battle.Enemys, battle.Owners, rival.CharId);
        PutFirstLast(battle.MatchInfo);
    }

    static void Turn(sm_fight_opr reply)
    {
        Swap(reply.OwnerBuffEffects, reply.EnemyBuffEffects);
        if (reply.FightResult is { } result) (result.Victory, result.ResultId) = (!result.Victory, 0);
        if (reply.ErrorRecord is { } error) (error.OwnerAllStoneInfo, error.EnemyAllStoneInfo) = (error.EnemyAllStoneInfo, error.OwnerAllStoneInfo);
    }

    static void Turn(sm_ladder_fight_log_list log)
    {
        foreach (var match in log.FightInfo)
        {
            var (start, teams) = (match.FightRecord.StartCmd, match.FightRecord.StartCmd.StartFight);
            (start.OwnerStoneResult, start.EnemyStoneResult) = (start.EnemyStoneResult, start.OwnerStoneResult);
            Swap(teams.Owners, teams.Enemys);
            teams.OwnerCharId = match.FightInfos[1].CharId;
            PutFirstLast(match.FightInfos);
            foreach (var reply in match.FightRecord.FightOprs) Turn(reply);
        }
    }

    static void PutFirstLast<T>(RepeatedField<T> list)
    {
        list.Add(list[0]);
        list.RemoveAt(0);
    }

    static void Swap<T>(RepeatedField<T> one, RepeatedField<T> other)
    {
        T[] ones = [.. one];
        one.Clear();
        one.Add(other);
        other.Clear();
        other.Add(ones);
    }
}
