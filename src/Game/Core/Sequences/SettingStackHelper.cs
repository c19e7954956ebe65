namespace Yunfan.Game;

/// <summary>
/// A switch that several systems may override without knowing of each other: the latest override in force wins, and without any the
/// default holds. A system that sets it again moves to the top.
/// </summary>
public class SettingStackHelper
{
    readonly List<(E_SystemID System, bool Value)> _settingStackList = [];
    bool _defaultSetting;

    public bool pVal => _settingStackList is [.., var (_, value)] ? value : _defaultSetting;

    public void SetDefaultSetting(bool val) => _defaultSetting = val;

    public void AppendSetting(E_SystemID systemID, bool val)
    {
        RemoveSetting(systemID);
        _settingStackList.Add((systemID, val));
    }

    public void RemoveSetting(E_SystemID systemID) => _settingStackList.RemoveAll(s => s.System == systemID);
    public void Clear() => _settingStackList.Clear();
}
