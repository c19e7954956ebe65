using System.Collections;
using System.IO.Hashing;
using System.Text;
using System.Text.Json;
using System.Text.Json.Nodes;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;

namespace Yunfan.Server;

/// <summary>
/// Marks a method (JsonObject) that brings a saved game from the version before to this one. Needed when a saved field is renamed,
/// removed or changes its type or meaning; a new field with a start value needs none.
/// </summary>
[AttributeUsage(AttributeTargets.Method)]
public class UpgradeAttribute(int version) : Attribute
{
    public readonly int Version = version;
}

/// <summary>Marks a method (PlayerState) that says whether a feature can work with what was loaded.</summary>
[AttributeUsage(AttributeTargets.Method)]
public class SaveCheckAttribute : Attribute;

/// <summary>The saved game cannot be used and was left as it is. The message is for the player.</summary>
public sealed class SaveException(string message) : Exception(message);

/// <summary>What the saved game's file holds, and how it is read.</summary>
sealed record SavedGame(int Version, RealmState Realm, List<PlayerState> Players)
{
    static readonly SortedList<int, Action<JsonObject>> upgrades =
        new(Marked.With<UpgradeAttribute, Action<JsonObject>>().ToDictionary(u => u.Mark.Version, u => u.Method));
    static readonly (SaveCheckAttribute Mark, Func<PlayerState, bool> Passes)[] checks = Marked.With<SaveCheckAttribute, Func<PlayerState, bool>>();

    const string Checksum = "Checksum";
    static readonly int sealLength = Seal([]).Length;

    public static readonly JsonSerializerOptions Json = new()
    {
        IncludeFields = true, IgnoreReadOnlyProperties = true, UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow,
        TypeInfoResolver = new DefaultJsonTypeInfoResolver { Modifiers = { RefuseMissingParts } },
    };

    public static int CurrentVersion => upgrades.Keys[^1];

    public static SavedGame New() => new(CurrentVersion, new(), []);

    /// <summary>The file's content, from the JSON of the realm and of each player.</summary>
    public static byte[] ToFile(byte[] realm, IEnumerable<byte[]> players)
    {
        using var content = new MemoryStream();
        content.Write(Encoding.UTF8.GetBytes($"\"{nameof(Version)}\":{CurrentVersion},\"{nameof(Realm)}\":"));
        content.Write(realm);
        content.Write(Encoding.UTF8.GetBytes($",\"{nameof(Players)}\":["));
        foreach (var (i, player) in players.Index())
        {
            if (i > 0) content.Write(",\n"u8);
            content.Write(player);
        }
        content.Write("]}"u8);
        return Seal(content.ToArray());
    }

    /// <summary>Opens the JSON object with the checksum of all that follows.</summary>
    internal static byte[] Seal(ReadOnlySpan<byte> content) =>
        [.. Encoding.UTF8.GetBytes($"{{\"{Checksum}\":\"{XxHash3.HashToUInt64(content):x16}\","), .. content];

    /// <summary>It stands as it was written. Earlier builds wrote no checksum, and their files are never called whole.</summary>
    public static bool IsWhole(byte[] file) => file.Length > sealLength && Seal(file.AsSpan(sealLength)).AsSpan().SequenceEqual(file);

    /// <exception cref="JsonException">It is damaged, or a newer build wrote it: saving it again would lose what this one does not know.</exception>
    public static SavedGame Read(byte[] file)
    {
        var game = Upgraded(file).Deserialize<SavedGame>(Json);
        game.Check();
        return game;
    }

    static JsonObject Upgraded(byte[] file)
    {
        try
        {
            var root = JsonNode.Parse(file) as JsonObject ?? throw new JsonException("it holds no game");
            if (root.Remove(Checksum) && !IsWhole(file)) throw new JsonException("its checksum is wrong");
            int version = (int?)root[nameof(Version)] ?? 0;
            if (version > CurrentVersion) throw new JsonException($"its version is {version}");
            foreach (var upgrade in upgrades.Where(u => u.Key > version)) upgrade.Value(root);
            return root;
        }
        catch (Exception e) when (e is not (JsonException or OutOfMemoryException))      // an upgrade met another shape than its version had
        {
            throw new JsonException(e.Message, e);
        }
    }

    void Check()
    {
        if (Realm == null || Players == null || Players.Contains(null) || Realm.Timers.Contains(null)) throw new JsonException("a part is missing");
        if (Realm.Timers.Find(t => !Handlers.Timers.ContainsKey(t.Method ?? "")) is { } unknown)
            throw new JsonException($"no timer is called {unknown.Method}");
        if (Players.DistinctBy(p => p.Id).Count() < Players.Count) throw new JsonException("two players have one id");
        foreach (var player in Players)
            foreach (var (_, passes) in checks)
                if (!passes(player)) throw new JsonException($"player {player.Id} fails {Handlers.NameOf(passes.Method)}");
    }

    /// <summary>A list, or a whole feature's state, that is there from the start is never null in a sound file.</summary>
    static void RefuseMissingParts(JsonTypeInfo type)
    {
        if (type.Kind != JsonTypeInfoKind.Object || type.CreateObject == null) return;
        object fresh = type.CreateObject();
        foreach (var member in type.Properties.Where(p => p.Set != null))
        {
            object start = member.Get?.Invoke(fresh);
            bool isPart = start is ICollection || fresh is PlayerState or RealmState && start is not (null or string or ValueType);
            if (!isPart) continue;
            var set = member.Set;
            member.Set = (owner, value) => set(owner, value ?? throw new JsonException($"{member.Name} is missing"));
        }
    }

    /// <summary>Version 0 ran all set-ups when a role was made, and saved timers under the names of their methods.</summary>
    [Upgrade(1)]
    static void NameSetUpsAndTimers(JsonObject game)
    {
        foreach (var player in game["Players"].AsArray()) player["SetUps"] = new JsonArray("purse", "city", "income");
        foreach (var timer in game["Realm"]["Timers"]?.AsArray() ?? [])
            timer["Method"] = (string)timer["Method"] switch
            {
                "CityCommands.Finish" => "city.finish",
                "GarageCommands.Finish" => "garage.finish",
                var other => other,
            };
    }
}
