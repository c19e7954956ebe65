namespace Yunfan.Game;

/// <summary>
/// Typed access to the settings that survive the program. A kind may have a second key, for a list of values, and may be bound to the
/// player, so that two accounts on one machine keep their own. An absent number reads as -1, an absent text as the empty one.
/// </summary>
public class PrefsManager : Manager<PrefsManager>
{
    public bool IsHasKey(PrefsType type_, string key2_ = "", bool bindUID_ = false) =>
        IsHasKeyImpl(GetPrefsKey(type_.ToString(), key2_, bindUID_));

    public void DeleteKey(PrefsType type_, string key2_ = "", bool bindUID_ = false) =>
        Store.Delete(GetPrefsKey(type_.ToString(), key2_, bindUID_));

    public int GetInt(PrefsType type_, string key2_ = "", bool bindUID_ = false) => GetInt(type_.ToString(), key2_, bindUID_);
    public int GetInt(string keyName_, string key2_ = "", bool bindUID_ = false) => GetIntImpl(GetPrefsKey(keyName_, key2_, bindUID_), -1);
    public void SaveInt(PrefsType type_, int val_, string key2_ = "", bool bindUID_ = false) => SaveInt(type_.ToString(), val_, key2_, bindUID_);
    public void SaveInt(string keyName_, int val_, string key2_ = "", bool bindUID_ = false) =>
        SetIntImpl(GetPrefsKey(keyName_, key2_, bindUID_), val_);

    public string GetString(PrefsType type_, string key2_ = "", bool bindUID_ = false) =>
        GetStringImpl(GetPrefsKey(type_.ToString(), key2_, bindUID_), "");
    public void SaveString(PrefsType type_, string val_, string key2_ = "", bool bindUID_ = false) =>
        SetStringImpl(GetPrefsKey(type_.ToString(), key2_, bindUID_), val_);

    static string GetPrefsKey(string keyName, string key2, bool bindUID) =>
        bindUID ? $"BindUID_{UserDataModel.Instance.UID}_{keyName}_{key2}_" : $"CommonPrefsData_{keyName}_{key2}_";

    // ---- The store, with a trace for those who look for a setting ----

    static bool IsHasKeyImpl(string key)
    {
        bool has = Store.Has(key);
        Trace("is HasKey", key, has);
        return has;
    }

    static int GetIntImpl(string key, int defaultVal)
    {
        int val = Store.GetInt(key, defaultVal);
        Trace("GetInt", key, val);
        return val;
    }

    static void SetIntImpl(string key, int val)
    {
        Trace("SetInt", key, val);
        Store.Set(key, val);
    }

    static string GetStringImpl(string key, string defaultVal)
    {
        var val = Store.GetText(key, defaultVal);
        Trace("GetString", key, val);
        return val;
    }

    static void SetStringImpl(string key, string val)
    {
        Trace("SetString", key, val);
        Store.Set(key, val ?? "");
    }

    static void Trace<T>(string what, string key, T val)
    {
        if (GMVerboseLog.IsVerboseLog(E_SystemID.Prefs)) ZOLogger.Log(E_ZOLogType.prefs, $"verbose {what}. key: {key}, value: {val}");
    }
}
