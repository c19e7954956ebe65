using System.Text;

namespace Yunfan.Game;

/// <summary>Gives the config tables what they need of the program, and loads them. Client and local server share them.</summary>
public static class TableFiles
{
    /// <summary>The setting of the build's config that unpacks the tables. It ships with them: it is packaging, not protection.</summary>
    public const string KeySetting = "TABLE_KEY";

    const string HomePlan = "ScriptableObject/City/0.asset";

    public static void Load() => Load(static path => AssetSystem.Instance.LoadAsset<TextAsset>(path)?.text);

    /// <summary>Straight from the packaged content, for a server that runs before the client, or without one.</summary>
    public static void LoadPackaged()
    {
        using AssetBundle tables = Open("tables"), maps = Open("maps");
        Load(path => (path == HomePlan ? maps : tables).Read(Path.GetFileName(path)) is { } bytes ? Encoding.UTF8.GetString(bytes) : null);

        static AssetBundle Open(string name) => AssetBundle.Open(Path.Combine(App.ContentPath, name + AssetBundle.Extension));
    }

    static void Load(Func<string, string> loadText)
    {
        var key = Config.Get(KeySetting);
        TableServices.LoadText = loadText;
        TableServices.LogError = static message =>
        {
            if (GMVerboseLog.IsVerboseLog(E_SystemID.TableDataCheck)) ZOLogger.LogError(E_ZOLogType.configCheck, message);
        };
        TableServices.Decipher = text => CryptoHelper.DecryptStr(text, key);
        TableDataManager.instance.Init("");
        CityPlan.Home = CityPlan.Read(loadText(HomePlan));
    }
}
