using System.Net.WebSockets;
using Google.Protobuf;

namespace Yunfan.Tests;

public class HostileClientTests
{
    readonly Random random = new(6);

    [Fact]
    public async Task Garbage_stops_nobody_from_playing()
    {
        const int Messages = 100_000, LeastAnswers = 100;
        using var server = new LocalServer(new() { Port = 0, Seed = 1, Clock = new(GameRun.Start), Log = _ => { } });
        await using var player = await WireClient.Enter(server, "anna");
        var attacker = await WireClient.Connect(server.GameAddress);
        await Attack(Messages / 10);
        long memory = GC.GetTotalMemory(true);
        // On a busy machine one attack may be over before the player's thread has had its turns.
        for (int answers = 0, attacks = 0; answers < LeastAnswers; attacks++)
        {
            Assert.True(attacks < 20, $"only {answers} answers during the attacks");
            var attack = Task.Run(() => Attack(Messages));
            for (; !attack.IsCompleted; answers++)
            {
                await player.Ask<sm_sync_time>(GAME.G_CMSyncServerTime, new cm_sync_time());
                player.Received.Clear();
            }
            await attack;
        }
        await attacker.DisposeAsync();
        Assert.True(GC.GetTotalMemory(true) - memory < 5_000_000, "memory is not given back");
        Assert.Single(server.Realm.Ask(realm => realm.Players));

        async Task Attack(int count)
        {
            var login = new cm_virify_login { Puid = "x" }.ToByteString();
            var whole = new msg_req { MsgId = 1, Cmd = (int)GAME.G_CMVirifyLogin, Data = login }.ToByteArray();
            for (int i = 0; i < count; i++)
            {
                await attacker.Send((i % 5) switch
                {
                    0 => new RandomMessages(random).Bytes(random.Next(200)).ToByteArray(),
                    1 => whole[..random.Next(whole.Length)],
                    2 => [0x10, 0xE9, 0x07, 0x1A, 0xFF, 0xFF, 0xFF, 0xFF, 0x07],                   // data of 2 GB, it says
                    3 => new msg_req { Cmd = random.Next(-5, 60_000), Data = new RandomMessages(random).Bytes(30) }.ToByteArray(),
                    _ => i % 5000 == 4 ? new byte[300_000] : [],
                });
            }
        }
    }

    [Fact]
    public async Task A_client_that_does_not_read_its_answers_is_cut_off()
    {
        using var server = new LocalServer(new() { Port = 0, Seed = 1, Clock = new(GameRun.Start), Log = _ => { } });
        await using var deaf = await WireClient.Enter(server, "anna");
        var echoed = new cm_serial_uniMirelo_get_reward { SerialNumber = new('x', 120_000) };
        await Assert.ThrowsAsync<WebSocketException>(async () =>
        {
            // 120 MB of answers: far more than the server's limit and the sockets' buffers together.
            for (int i = 0; i < 1000; i++) await deaf.Send(GAME.G_CMSerialUniMireloGetReward, echoed);
        });
        await using var again = await WireClient.Enter(server, "anna");
        Assert.Equal(deaf.Me.Name, again.Me.Name);
    }

    /// <summary>
    /// Every command of every group gets requests full of nonsense from a player in the game. None may end in an error, and none may
    /// leave a purse or bag that no honest request can lead to.
    /// </summary>
    [Fact]
    public async Task No_command_trips_over_nonsense()
    {
        var problems = new List<string>();
        using var server = new LocalServer(new()
        {
            Port = 0, Seed = 1, Clock = new(GameRun.Start), Log = line =>
            { if (line.Contains(" failed")) problems.Add(line); }
        });
        await using var client = await WireClient.Enter(server, "anna");
        var messages = new RandomMessages(random);
        server.Realm.Ask(realm =>
        {
            var player = realm.Players.Values.Single();
            foreach (var (id, command) in Handlers.Commands)
            {
                var type = ((IMessage)command.RequestType.GetConstructor([]).Invoke(null)).Descriptor;
                for (int i = 0; i < 300; i++)
                {
                    if (player.Session == null) player.Attach(new(realm, new DeafConnection()), tellEarlier: false);
                    realm.Handle(player.Session, id, command, messages.Make(type));
                    if (player.State.Money.Any(m => m.Value < 0)) problems.Add($"{command.Name} leaves a negative purse");
                    if (player.State.Items.Any(s => s.Count < 1)) problems.Add($"{command.Name} leaves an empty stack");
                }
            }
            return true;
        });
        Assert.Equal([], problems.Distinct().Take(5));
    }
}
