using System.Text;
using System.Text.Json;

namespace Yunfan.Server;

/// <summary>
/// The one file that keeps the realm. It is replaced whole by a finished new one, so that a process killed at any moment leaves
/// the last complete state, at most a second old. The file before it stays as the backup, which stands in for a damaged one.
/// </summary>
sealed class StateFile : IDisposable
{
    const long SaveInterval = 500;
    readonly string path, backup;
    readonly Action<string> log;
    readonly FileStream guard;
    byte[][] written = [];
    Task writing = Task.CompletedTask;
    long lastSave;

    /// <summary>What loading found wrong and did about it, in the player's words; null when all was well.</summary>
    public string Notice { get; private set; }

    /// <summary>Why the last write failed; null when it did not.</summary>
    public volatile string Failure;

    /// <summary>The last write has ended, and not too recently.</summary>
    public bool IsReady => writing.IsCompleted && Environment.TickCount64 - lastSave >= SaveInterval;

    /// <summary>Without a folder nothing is read or written.</summary>
    public StateFile(string folder, Action<string> log)
    {
        this.log = log;
        if (folder == null) return;
        path = Path.Combine(folder, "realm.json");
        backup = path + ".backup";
        try
        {
            Directory.CreateDirectory(folder);
            // Two servers over one file would take turns in losing each other's players.
            guard = new(path + ".lock", FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None, 1, FileOptions.DeleteOnClose);
        }
        catch (Exception e) when (e is UnauthorizedAccessException || e is IOException && !IsTaken(e))
        {
            throw new SaveException($"无法写入存档文件夹 {folder}，请检查它的权限和磁盘。（{e.Message}）");
        }
    }

    /// <summary>Another process holds the lock: Linux, macOS and Windows each have their own number for it.</summary>
    static bool IsTaken(Exception e) => e.HResult is 11 or 35 or unchecked((int)0x80070020);

    /// <exception cref="SaveException">The file is a newer build's, or cannot be opened.</exception>
    public SavedGame Load()
    {
        if (path == null || !File.Exists(path) && !File.Exists(backup)) return SavedGame.New();
        try
        {
            if (Read(path, out string aside) is { } game) return game;
            var restored = Read(backup, out _);
            Notice = (aside == null ? "存档文件不见了，" : "存档文件已损坏，")
                + (restored == null ? "也没有可用的备份，只能开始新的游戏。" : "已从最近的备份恢复。")
                + (aside == null ? $"存档位置：{path}" : $"损坏的文件保留在：{aside}");
            log(Notice);
            if (restored != null) File.Copy(backup, path);
            return restored ?? SavedGame.New();
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or SaveException)
        {
            guard.Dispose();
            throw e as SaveException ?? new SaveException($"无法读取存档 {path}。（{e.Message}）");
        }
    }

    /// <summary>Null when the file is missing or damaged. A damaged one is set aside under a name that nothing overwrites.</summary>
    SavedGame Read(string file, out string aside)
    {
        aside = null;
        if (!File.Exists(file)) return null;
        try
        {
            return SavedGame.Read(File.ReadAllBytes(file)) ?? throw new SaveException($"存档来自更新的游戏版本，请更新游戏后再继续。存档没有改动：{file}");
        }
        catch (JsonException e)
        {
            log($"cannot read the saved game {Path.GetFileName(file)}: {e.Message}");
            aside = Enumerable.Range(1, int.MaxValue).Select(n => $"{file}.{n}.unreadable").First(name => !File.Exists(name));
            File.Move(file, aside);
            return null;
        }
    }

    /// <summary>Takes the state as it is now, and writes it in the background if it has changed.</summary>
    public Task Save(RealmState realm, IEnumerable<PlayerState> players)
    {
        if (path == null) return writing;
        writing.Wait();
        lastSave = Environment.TickCount64;
        byte[][] parts = [ToJson(realm), .. players.Select(ToJson)];
        bool isSame = parts.Length == written.Length && parts.Zip(written).All(pair => pair.First.AsSpan().SequenceEqual(pair.Second));
        if (isSame && Failure == null) return writing;
        written = parts;
        return writing = Task.Run(() => Write(parts));
    }

    static byte[] ToJson<T>(T state) => JsonSerializer.SerializeToUtf8Bytes(state, SavedGame.Json);

    void Write(byte[][] parts)
    {
        string fresh = path + ".new";
        try
        {
            using (var file = File.Create(fresh))
            {
                file.Write(Encoding.UTF8.GetBytes($"{{\"Version\":{SavedGame.CurrentVersion},\"Realm\":"));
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
            if (!File.Exists(path)) File.Copy(fresh, path);      // the first save is its own backup
            File.Replace(fresh, path, backup);
            Failure = null;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            if (Failure == null) log($"could not save the game: {e.Message}");
            Failure = e.Message;
        }
    }

    public void Dispose() => guard?.Dispose();
}
