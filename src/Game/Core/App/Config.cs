namespace Yunfan.Game;

/// <summary>The settings that the build carries, from section [CONFIG] of its config file.</summary>
public static class Config
{
    public const string FileName = "Config.bytes";
    const string Section = "CONFIG";
    static readonly Dictionary<string, string> own = [];
    static INIParser parser;

    public static void Init()
    {
        var path = Path.Combine(App.ContentPath, FileName);
        if (File.Exists(path)) parser = new(File.ReadAllText(path));
        else Log.Error($"{FileName} is missing");
    }

    /// <summary>Another value for this run.</summary>
    public static void Override(string key, string value) => own[key] = value;

    /// <summary>The empty text when there is no such key.</summary>
    public static string Get(string key)
    {
        if (own.TryGetValue(key, out var value)) return value;
        if (parser == null) Init();
        return parser?.ReadValue(Section, key, "") ?? "";
    }

    public static bool TryGetToInt(string key, out int value) => int.TryParse(Get(key), out value);
    public static int GetToInt(string key) => TryGetToInt(key, out int value) ? value : 0;
    public static bool GetToBool(string key) => GetToInt(key) > 0;
}
