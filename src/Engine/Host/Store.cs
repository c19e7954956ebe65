using System.Globalization;
using System.Text.Json;

namespace Yunfan.Engine;

/// <summary>
/// Settings that survive the program: numbers and texts by key, in one file. It is saved at the end of each frame that changed
/// something, by replacing the file in one move, so a crash never leaves half of it.
/// </summary>
public static class Store
{
    static Dictionary<string, string> values;
    static bool changed;
    static Task writing = Task.CompletedTask;
    static volatile byte[] newest;
    static Exception failure;

    static string File => Path.Combine(App.DataPath, "settings.json");

    static Dictionary<string, string> Values => values ??= Load();

    public static bool Has(string key) => Values.ContainsKey(key);

    public static string GetText(string key, string absent = "") => Values.GetValueOrDefault(key, absent);

    public static int GetInt(string key, int absent = 0) =>
        Values.TryGetValue(key, out var text) && int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out int n) ? n : absent;

    public static void Set(string key, string value)
    {
        if (Values.TryGetValue(key, out var old) && old == value) return;
        Values[key] = value;
        changed = true;
    }

    public static void Set(string key, int value) => Set(key, value.ToString(CultureInfo.InvariantCulture));

    public static void Delete(string key) => changed |= Values.Remove(key);

    /// <summary>Returns when all is on the disk.</summary>
    public static void Save()
    {
        BeginSave();
        writing.Wait();
        LogFailure();
    }

    /// <summary>No frame waits for the disk: the file is written on another thread, one version after the other.</summary>
    internal static void BeginSave()
    {
        if (changed) Queue(File, JsonSerializer.SerializeToUtf8Bytes(values));
        changed = false;
        LogFailure();
    }

    static void Queue(string path, byte[] json)
    {
        newest = json;
        writing = writing.ContinueWith(_ => Write(path, json), TaskScheduler.Default);
    }

    static void Write(string path, byte[] json)
    {
        // A dragged slider makes a version in every frame. A slow disk gets only the newest, or the end of the program would wait for them all.
        if (json != newest) return;
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(path));
            DiskFile.Write(path + ".new", json);
            System.IO.File.Move(path + ".new", path, overwrite: true);
            DiskFile.FlushName(path);
        }
        catch (Exception e)
        {
            failure = e;
        }
    }

    /// <summary>The log belongs to the main thread, and after the last save no frame comes that would take a posted call.</summary>
    static void LogFailure()
    {
        if (Interlocked.Exchange(ref failure, null) is { } e) Log.Error(e, "settings");
    }

    /// <summary>Forgets what is in memory; the next question reads the file.</summary>
    internal static void Reset()
    {
        writing.Wait();
        (values, changed, failure) = (null, false, null);
    }

    static Dictionary<string, string> Load()
    {
        try
        {
            if (!System.IO.File.Exists(File)) return [];
            var saved = JsonSerializer.Deserialize<Dictionary<string, string>>(System.IO.File.ReadAllText(File)) ?? [];
            return saved.Where(static setting => setting.Value != null).ToDictionary();
        }
        catch (Exception e) when (e is JsonException or IOException or UnauthorizedAccessException)
        {
            var aside = Enumerable.Range(1, int.MaxValue).Select(n => $"{File}.{n}.unreadable").First(name => !System.IO.File.Exists(name));
            Log.Warn($"The settings cannot be read and are kept as {aside}: {e.Message}");
            Guard.Run("settings", () => System.IO.File.Move(File, aside));
        }
        return [];
    }
}
