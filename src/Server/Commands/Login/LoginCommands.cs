using System.Security.Cryptography;
using System.Text;

namespace Yunfan.Server;

/// <summary>From the first connection into the game, and back into it after a broken one.</summary>
static class LoginCommands
{
    const int MaxAccountLength = 64, Refused = -1, WrongIdentity = -2;

    [Command(GAME.G_CMVirifyLogin)]
    static sm_virify_login Verify(Session session, cm_virify_login request)
    {
        var account = request.Puid;
        if (account.Length is 0 or > MaxAccountLength || account.Any(char.IsControl)) return new() { CanPlay = Refused };
        session.Account = account;
        session.Realm.Verified.Add(account);
        var known = session.Realm.State.Accounts.GetValueOrDefault(account) ?? new();
        var roles = session.Realm.Players.Values.Where(p => p.State.Account == account).OrderByDescending(p => p.State.LastSeen).ToList();
        return new()
        {
            Accname = account,
            AccMode = known.Mode,
            CanPlay = known.CanPlay,
            LastLoginServer = roles.FirstOrDefault()?.State.Server ?? 0,
            ServerIds =
            {
                roles.Select(p => new server_user_data
                {
                    ServerId = p.State.Server, Level = p.State.Level, HeadId = p.Head(), HeadBoxId = p.HeadFrame(),
                }),
            },
        };
    }

    [Command(GAME.G_CMVirifyAuthAcc)]
    static sm_virify_auth_acc VerifyRealName(Session session, cm_virify_auth_acc request)
    {
        if (session.Account == null) return null;
        var number = request.IdCard.Trim();
        var today = DateOnly.FromDateTime(DateTime.UnixEpoch).AddDays(session.Realm.Clock.Today);
        var born = IdentityCard.IsWellFormed(number) ? IdentityCard.BirthOf(number) : null;
        if (request.CardName.Trim().Length < 2 || born is not { } birth || birth > today)
            return new() { VirifyState = 2, CanPlay = WrongIdentity, Error = "姓名或身份证号有误", ErrorCode = 1 };
        // Only what follows from the card is kept, never the name or the number.
        int mode = IdentityCard.AgeOn(today, birth) switch { < 8 => 2, < 16 => 3, < 18 => 4, _ => 5 };
        var account = session.Realm.State.Accounts[session.Account] = new() { Mode = mode };
        return new() { Ret = true, VirifyState = 1, AccMode = account.Mode, CanPlay = account.CanPlay };
    }

    /// <summary>What is known of his age, from his next login on: 0 asks him, 2 to 4 is a minor, 5 an adult.</summary>
    [Gm("account mode", Needs = 1)]
    static void Judge(Player player, GmText text) =>
        player.Realm.State.Accounts[player.State.Account] = new() { Mode = (int)Math.Clamp(text.Number(2), 0, 5) };

    /// <summary>How long he may still play. A minor sees it on the main screen.</summary>
    [Gm("account minutes", Needs = 1)]
    static void LimitTime(Player player, GmText text) =>
        player.Push(GAME.G_SMPlayerShowExitTime, new sm_player_limit_acc_time { ExitTime = (int)Math.Clamp(text.Number(2), 0, 24 * 60) });

    [Command(GAME.G_CMServerInfo)]
    static sm_server_info ServerInfo(Session session, cm_server_info request) => new() { ServerStartTime = session.Realm.StartTime };

    [Command(GAME.G_CMUserLogin)]
    static void Login(Session session, cm_user_login request)
    {
        var realm = session.Realm;
        if (!session.Connection.IsGame || session.Player != null) return;
        if (realm.IsInMaintenance || realm.Options.Servers.FirstOrDefault(s => s.Id == request.Sid) is not { IsOpen: true })
        {
            session.Abort(ABORT_REASON.ServerClose);
            return;
        }
        if (!realm.Verified.Contains(request.Puid))
        {
            session.Abort(ABORT_REASON.TokenOvertime);
            return;
        }
        session.Account = request.Puid;
        session.Server = request.Sid;
        if (realm.Find(request.Puid, request.Sid) is { } player) Enter(session, player);
        else SendFreeName(session);
    }

    [Command(GAME.G_CMUserGetFreeName)]
    static void GetFreeName(Session session, cm_get_name request)
    {
        if (IsCreating(session)) SendFreeName(session);
    }

    [Command(GAME.G_CMCreatUser)]
    static void Create(Session session, cm_creat_use request)
    {
        const int Made = 0, BannedWord = 1, Taken = 2;
        if (!IsCreating(session)) return;
        var realm = session.Realm;
        if (realm.Find(session.Account, session.Server) is { } player)      // made meanwhile over another connection
        {
            Enter(session, player);
            return;
        }
        int error = !Names.IsAllowed(request.Name) ? BannedWord : realm.IsNameTaken(request.Name) ? Taken : Made;
        session.Send(GAME.G_SMCreatUser, new sm_creat_use { Error = error, NewName = error == Made ? "" : Names.Free(realm) });
        if (error == Made) Enter(session, realm.Create(session.Account, session.Server, request.Name, request.Sex == 2 ? 2 : 1));
    }

    [Command(GAME.G_CMLoginReconnection)]
    static void Reconnect(Session session, cm_reconnection_game request)
    {
        var realm = session.Realm;
        bool isSignedIn = realm.Players.TryGetValue(request.CharId, out var player)
            && CryptographicOperations.FixedTimeEquals(Fingerprint(request.Token), player.State.TokenHash);
        // His account was entered elsewhere while he was cut off: he hears why before he is refused.
        if (!isSignedIn && player?.Session != null) session.Abort(ABORT_REASON.RepeatOnline);
        bool isKnown = isSignedIn && !realm.IsInMaintenance && player.Outbox.HasAllAfter(request.LastNumber);
        session.Send(GAME.G_SMLoginReconnection, new sm_reconnection_game
        {
            ConnectResult = isKnown ? 1 : 0, GameStartTime = realm.StartTime,
            // On a new day prices, opponents and free turns have changed: what he asked for yesterday is not done any more.
            Taken = isKnown && player.LastRequest.Day == realm.Clock.Today ? player.LastRequest.Number : 0,
        });
        if (!isKnown || player.Session == session) return;      // a client that waits for long asks again
        player.Attach(session, tellEarlier: false);
        foreach (var envelope in player.Outbox.After(request.LastNumber, realm.Clock.Now)) session.Connection.Send(envelope);
        player.BeginDay();
        if (player.LastRequest.Number == 0) Handlers.Run(Moment.Restart, player);
        Handlers.Run(Moment.Return, player);
    }

    static bool IsCreating(Session session) => session.Player == null && session.Server > 0 && session.Connection.IsGame;

    static void SendFreeName(Session session) =>
        session.Send(GAME.G_SMUserGetFreeName, new sm_get_name { Name = Names.Free(session.Realm) });

    static void Enter(Session session, Player player)
    {
        player.BeginDay();
        player.Outbox.Clear();      // everything is pushed anew below
        player.Attach(session, tellEarlier: true);
        var token = Convert.ToHexString(RandomNumberGenerator.GetBytes(16));
        player.State.TokenHash = Fingerprint(token);
        session.Send(GAME.G_SMEnterGameSucc, new sm_enter_game
        {
            CharId = player.State.Id, Name = player.State.Name, Token = token, GameStartTime = session.Realm.StartTime,
        });
        if (!Handlers.Run(Moment.Enter, player)) player.Notify("部分游戏数据读取失败，请重新启动游戏");
        player.Push(GAME.G_SMPlayerOnlineFinish, new sm_game_online_finish());
    }

    static byte[] Fingerprint(string token) => SHA256.HashData(Encoding.UTF8.GetBytes(token));
}
