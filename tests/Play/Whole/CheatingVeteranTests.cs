using System.Text.Json;
using System.Text.RegularExpressions;
using Google.Protobuf;

namespace Yunfan.Tests;

/// <summary>A grown player sends every command with numbers from his own saved state, which get past the checks that plain nonsense fails.</summary>
public sealed partial class CheatingVeteranTests : PlayTest
{
    const int Passes = 4, RequestsOfAPass = 40, RoundsOfAWell = 150;

    readonly Random random = new(1);
    readonly SortedSet<string> faults = [];

    /// <summary>Requests that have changed what he owns, one of each command and kind of change.</summary>
    readonly Dictionary<string, (Request Request, Holdings Change)> deals = [];

    sealed record Request(GAME Id, IMessage Message);

    [Fact]
    public void No_count_goes_negative_and_no_round_of_requests_gains_for_nothing()
    {
        game.EnterAsVeteran();
        OnServer(player =>
        {
            for (int pass = 0; pass < Passes; pass++)
            {
                GmCommands.GivePlenty(player);
                SendEverything(player);
            }
            SeekWells(player);

            // With plenty of all, no price would ever be too high.
            MakePoor(player);
            SendEverything(player);
        });
        Assert.True(deals.DistinctBy(deal => deal.Value.Request.Id).Count() > 30, "hardly a request has come through");
        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }

    static void MakePoor(Player player)
    {
        foreach (var money in player.State.Money.Keys) player.State.Money[money] = 1;
        player.State.Items.ForEach(stack => stack.Count = 1);
    }

    void SendEverything(Player player)
    {
        var numbers = OwnNumbers(player);
        var commands = Handlers.Commands.Where(command => command.Value.NeedsPlayer && command.Key != GAME.G_CMGmCmd).ToArray();
        random.Shuffle(commands);
        foreach (var (id, command) in commands)
            for (int i = 0; i < RequestsOfAPass; i++)
            {
                // The numbers of one request come from two features at most.
                long[][] sources = [numbers[random.Next(numbers.Length)], numbers[random.Next(numbers.Length)]];
                var messages = new RandomMessages(random, () => random.GetItems(sources[random.Next(2)], 1)[0]);
                var request = new Request(id, messages.Make(command.Parser.ParseFrom(ByteString.Empty).Descriptor));
                var change = Send(player, request);
                if (change.Count > 0) deals.TryAdd($"{id} {change.Kind}", (request, change));
            }
    }

    /// <summary>Repeats what has gained without a loss, alone or as a pair. A reward runs dry; a well does not.</summary>
    void SeekWells(Player player)
    {
        var rounds = deals.Values.Where(deal => deal.Change.IsPureGain).Select(deal => new[] { deal.Request }).Concat(
            from first in deals.Values
            from second in deals.Values
            where !first.Change.IsPureGain && !second.Change.IsPureGain && first.Change.Plus(second.Change).IsPureGain
            select new[] { first.Request, second.Request });
        foreach (var round in rounds)
        {
            GmCommands.GivePlenty(player);
            bool Gains() => round.Aggregate(new Holdings(), (sum, request) => sum.Plus(Send(player, request))).IsPureGain;
            if (Enumerable.Range(0, RoundsOfAWell).All(_ => Gains())) faults.Add($"gains for nothing: {string.Join(", ", round.AsEnumerable())}");
        }
    }

    /// <summary>Gives the change in what he owns.</summary>
    Holdings Send(Player player, Request request)
    {
        var before = Holdings.Of(player);
        player.Attach(new(player.Realm, new DeafConnection()), tellEarlier: false);
        player.Realm.Handle(player.Session, request.Id, Handlers.Commands[request.Id], request.Message);
        var after = Holdings.Of(player);
        if (after.Values.Any(count => count < 0) || player.State.Items.Any(stack => stack.Count < 1)) faults.Add($"negative: {request.Id}");
        return after.Plus(before, -1);
    }

    /// <summary>The numbers in each field of his state, and the ids of what can be had and bought.</summary>
    static long[][] OwnNumbers(Player player) =>
    [
        .. from field in JsonSerializer.SerializeToElement(player.State, SavedGame.Json).EnumerateObject()
           let numbers = Number().Matches(field.Value.GetRawText()).Select(match => long.Parse(match.Value)).Distinct().ToArray()
           where numbers.Length > 2
           select numbers,
        [.. TableDataManager.GetAll<TableMarket>().Select(row => (long)row.id)],
        [.. TableDataManager.GetAll<TableItemUse>().Select(row => (long)row.id)],
    ];

    [GeneratedRegex(@"\b\d{1,18}\b")]
    private static partial Regex Number();

    /// <summary>How many there are of each thing, or how many more.</summary>
    sealed class Holdings : Dictionary<string, long>
    {
        public bool IsPureGain => Count > 0 && Values.All(count => count > 0);
        public string Kind => string.Concat(this.OrderBy(thing => thing.Key).Select(thing => (thing.Value > 0 ? "+" : "-") + thing.Key));

        public static Holdings Of(Player player)
        {
            Holdings owned = new() { ["heroes"] = player.State.Heroes.Count };
            foreach (var (money, count) in player.State.Money) owned[money.ToString()] = count;
            foreach (var stack in player.State.Items) owned[$"{stack.Template}"] = owned.GetValueOrDefault($"{stack.Template}") + stack.Count;
            return owned;
        }

        public Holdings Plus(Holdings other, int times = 1)
        {
            Holdings sum = [];
            foreach (var thing in Keys.Union(other.Keys))
                if (this.GetValueOrDefault(thing) + times * other.GetValueOrDefault(thing) is not 0 and var count) sum[thing] = count;
            return sum;
        }
    }
}
