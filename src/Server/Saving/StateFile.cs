using System.Text.Json;
using Yunfan.Engine;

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
    public static bool IsTaken(Exception e) => e is IOException && e.HResult is 11 or 35 or unchecked((int)0x80070020);

    /// <exception cref="SaveException">The file is a newer build's, or cannot be opened.</exception>
    public SavedGame Load()
    {
        if (path == null || !File.Exists(path) && !File.Exists(backup)) return SavedGame.New();
        try
        {
            if (Read(path) is { } game) return game;
            var restored = Read(backup);
            string aside = SetAside(path);
            if (restored == null) SetAside(backup);
            Notice = (aside == null ? "存档文件不见了，" : "存档文件已损坏，")
                + (restored == null ? "也没有可用的备份，只能开始新的游戏。" : "已从最近的备份恢复。")
                + (aside == null ? $"存档位置：{path}" : $"损坏的文件保留在：{aside}");
            log(Notice);
            if (restored != null) File.Copy(backup, path);
            return restored ?? SavedGame.New();
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or OutOfMemoryException or SaveException)
        {
            guard.Dispose();
            throw e as SaveException ?? new SaveException($"无法读取存档 {path}。（{e.Message}）");
        }
    }

    /// <summary>Null when the file is missing or damaged.</summary>
    SavedGame Read(string file)
    {
        if (!File.Exists(file)) return null;
        byte[] bytes = [];
        try
        {
            bytes = File.ReadAllBytes(file);
            return SavedGame.Read(bytes);
        }
        // A disk that gives neither file may do so later: no new game begins over them.
        catch (Exception e) when (e is JsonException || file == path && IsUnreadable(e))
        {
            log($"cannot read the saved game {Path.GetFileName(file)}: {e.Message}");
            return SavedGame.IsWhole(bytes) ? throw new SaveException($"存档来自更新的游戏版本，请更新游戏后再继续。存档没有改动：{file}") : null;
        }
    }

    /// <summary>The disk has lost a part of the file: Linux and macOS have one number for it, Windows has two.</summary>
    static bool IsUnreadable(Exception e) => e is IOException && e.HResult is (5 or unchecked((int)0x80070017) or unchecked((int)0x8007045D));

    /// <summary>Gives a damaged file a name that nothing overwrites. Null when there is none.</summary>
    static string SetAside(string file)
    {
        if (!File.Exists(file)) return null;
        string aside = Enumerable.Range(1, int.MaxValue).Select(n => $"{file}.{n}.unreadable").First(name => !File.Exists(name));
        File.Move(file, aside);
        return aside;
    }

    /// <summary>Takes the state as it is now, and writes it in the background if it has changed.</summary>
    public Task Save(RealmState realm, IEnumerable<PlayerState> players)
    {
        if (path == null) return writing;
        writing.Wait();
        lastSave = Environment.TickCount64;
        byte[][] parts;
        try { parts = [ToJson(realm), .. players.Select(ToJson)]; }
        catch (Exception e)
        {
            Fail(e);
            return writing;
        }
        bool isSame = parts.Length == written.Length && parts.Zip(written).All(pair => pair.First.AsSpan().SequenceEqual(pair.Second));
        if (isSame && Failure == null && File.Exists(path)) return writing;
        written = parts;
        return writing = Task.Run(() => Write(parts));
    }

    static byte[] ToJson<T>(T state) => JsonSerializer.SerializeToUtf8Bytes(state, SavedGame.Json);

    void Write(byte[][] parts)
    {
        string fresh = path + ".new";
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(path));
            DiskFile.Write(fresh, SavedGame.ToFile(parts[0], parts.Skip(1)));
            if (!File.Exists(path)) File.Copy(fresh, path);      // the first save is its own backup
            File.Replace(fresh, path, backup);
            DiskFile.FlushName(path);
            Failure = null;
        }
        catch (Exception e) { Fail(e); }
    }

    void Fail(Exception e)
    {
        if (Failure == null) log($"could not save the game: {e}");
        Failure = e.Message;
    }

    public void Dispose() => guard?.Dispose();
}
