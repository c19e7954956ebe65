namespace Yunfan.Game;

/// <summary>The last hundred commands, kept in the settings as a ring whose mark is the newest slot.</summary>
public static class GMHistory
{
    const string LastKey = "SAVED_LAST_GM_CMD_KEY";
    const int maxHistoryCount = 100;

    static PrefsManager Prefs => PrefsManager.Instance;
    static int Mark => Prefs.GetInt(PrefsType.GMCmdHistoryMarkIndex);

    public static string Last => Store.GetText(LastKey);

    /// <summary>A command that follows itself is kept once.</summary>
    public static void Add(string command)
    {
        if (command == Last || command == "") return;
        int slot = (Mark + 1) % maxHistoryCount;
        Prefs.SaveInt(PrefsType.GMCmdHistoryMarkIndex, slot);
        Prefs.SaveString(PrefsType.GMCmdHistory, command, $"{slot}");
        Store.Set(LastKey, command);
    }

    /// <summary>The newest first.</summary>
    public static List<string> Lines() =>
    [
        .. Enumerable.Range(0, maxHistoryCount)
            .Select(static age => Prefs.GetString(PrefsType.GMCmdHistory, $"{(Mark - age + maxHistoryCount) % maxHistoryCount}"))
            .TakeWhile(static line => line != ""),
    ];
}
