using System.Text.Json;

namespace Yunfan.Server;

/// <summary>
/// The one file that keeps the realm. It is replaced whole by a finished new one, so that a process killed at any moment
/// leaves the last complete state, at most a second old.
/// </summary>
sealed class StateFile : IDisposable
{
    const long SaveInterval = 500;
    static readonly JsonSerializerOptions Json = new() { IncludeFields = true };
    readonly string path;
    readonly Action<string> log;
    readonly FileStream guard;
    readonly Dictionary<long, byte[]> saved = [];
    byte[] savedRealm = [];
    Task<bool> writing = Task.FromResult(true);
    long lastSave;

    /// <summary>Without a folder nothing is read or written.</summary>
    public StateFile(string folder, Action<string> log)
    {
        this.log = log;
        if (folder == null) return;
        Directory.CreateDirectory(folder);
        path = Path.Combine(folder, "realm.json");
        // Two servers over one file would take turns in losing each other's players.
        guard = new(path + ".lock", FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None, 1, FileOptions.DeleteOnClose);
    }

    record Content(RealmState Realm, List<PlayerState> Players);

    public RealmState Load(out List<PlayerState> players)
    {
        players = [];
        if (!File.Exists(path)) return new();
        try
        {
            var content = JsonSerializer.Deserialize<Content>(File.ReadAllBytes(path), Json) ?? throw new JsonException("it is empty");
            players = content.Players;
            return content.Realm;
        }
        catch (JsonException e)
        {
            var aside = $"{path}.{File.GetLastWriteTimeUtc(path):yyyyMMddHHmmss}.unreadable";
            File.Move(path, aside);
            log($"cannot read the saved game and begins a new one; the old file is kept as {Path.GetFileName(aside)}: {e.Message}");
            return new();
        }
    }

    /// <summary>Writes what has changed since the last time. False while it is too early, or the last write has not ended well.</summary>
    public bool Save(RealmState realm, IEnumerable<Player> players, bool wait)
    {
        if (path == null) return true;
        if (!wait && (!writing.IsCompleted || Environment.TickCount64 - lastSave < SaveInterval)) return false;
        bool changed = !writing.Result;      // what could not be written is tried again
        lastSave = Environment.TickCount64;
        changed |= Refresh(ref savedRealm, realm);
        foreach (var player in players)
        {
            var old = saved.GetValueOrDefault(player.State.Id, []);
            if (!Refresh(ref old, player.State)) continue;
            saved[player.State.Id] = old;
            changed = true;
        }
        if (!changed) return true;
        byte[][] parts = [savedRealm, .. saved.Values];
        writing = Task.Run(() => Write(parts));
        if (wait) writing.Wait();
        return false;      // looks again, whether it went well
    }

    static bool Refresh<T>(ref byte[] json, T value)
    {
        var now = JsonSerializer.SerializeToUtf8Bytes(value, Json);
        if (now.AsSpan().SequenceEqual(json)) return false;
        json = now;
        return true;
    }

    bool Write(byte[][] parts)
    {
        try
        {
            using (var file = File.Create(path + ".new"))
            {
                file.Write("{\"Realm\":"u8);
                file.Write(parts[0]);
                file.Write(",\"Players\":["u8);
                for (int i = 1; i < parts.Length; i++)
                {
                    if (i > 1) file.Write(",\n"u8);
                    file.Write(parts[i]);
                }
                file.Write("]}"u8);
                file.Flush(flushToDisk: true);
            }
            File.Move(path + ".new", path, overwrite: true);
            return true;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            log($"could not save the game: {e.Message}");
            return false;
        }
    }

    public void Dispose() => guard?.Dispose();
}
