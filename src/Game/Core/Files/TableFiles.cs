namespace Yunfan.Game;

/// <summary>Gives the config tables what they need of the game, and loads them.</summary>
static class TableFiles
{
    public static void Load()
    {
        // The key ships with the tables in the build's config: it is packaging, not protection.
        var key = Config.Get("TABLE_KEY");
        TableServices.LoadText = static path => AssetSystem.Instance.LoadAsset<TextAsset>(path)?.text;
        TableServices.LogError = static message => ZOLogger.LogError(E_ZOLogType.config, message);
        TableServices.Decipher = text => CryptoHelper.DecryptStr(text, key);
        TableDataManager.instance.Init("");
    }
}
