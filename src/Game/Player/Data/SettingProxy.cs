namespace Yunfan.Game;

/// <summary>Texts that the server keeps for the client, such as the progress of the tutorial. A write counts at once.</summary>
public class SettingProxy : Proxy<SettingProxy>
{
    public enum SettingEnum { Setting = 0, Guide = 1, BattleGuide = 2, MTGuide = 3, ConditionGuide = 4, Story = 5 }

    readonly Dictionary<long, string> _settingDic = [];

    public override void OnInit()
    {
        Handle<sm_setinfo_list>(GAME.G_SMSettingList, OnList, "玩家设置");
        Handle<sm_setinfo_set>(GAME.G_SMSettingSet, OnSet, "设置返回");
    }

    public override void OnReset()
    {
        _settingDic.Clear();
        GuideConfig.Instance.ForgetProgress();
    }

    void OnList(sm_setinfo_list msg)
    {
        _settingDic.Clear();
        GuideConfig.Instance.ForgetProgress();
        foreach (var setting in msg.SetList) _settingDic[setting.Setid] = setting.SetInfo;
        foreach (var setting in msg.SetList) Tell(setting.Setid, setting.SetInfo);
    }

    void OnSet(sm_setinfo_set msg)
    {
        // A newer write may be under way: its text stays.
        if (_settingDic.GetValueOrDefault(msg.Setid, msg.SetInfo) != msg.SetInfo) return;
        _settingDic[msg.Setid] = msg.SetInfo;
        Tell(msg.Setid, msg.SetInfo);
        EventManager.TriggerEvent(EventName.EVENT_SETTING_UPDATE, msg.Setid);
    }

    static void Tell(long key, string text)
    {
        MiscHelper.SplitLongToInteger(key, out int group, out _);
        if (group == (int)SettingEnum.Guide) GuideConfig.Instance.SetSettingInfo(text);
        else if (group == (int)SettingEnum.MTGuide) MTGuideModel.Instance.SetSettingInfo(text);
    }

    public void SendSetting(SettingEnum group, int id, string value)
    {
        long key = MiscHelper.CombineInteger((int)group, id);
        Send(GAME.G_CMSettingSet, new cm_setinfo_set { Setid = key, SetInfo = value });
        _settingDic[key] = value;
    }

    public bool GetSetting(SettingEnum group, int id, out string value)
    {
        bool found = _settingDic.TryGetValue(MiscHelper.CombineInteger((int)group, id), out value);
        value ??= "";
        return found;
    }

    public int GetSettingToInt(SettingEnum group, int id) => GetSetting(group, id, out var text) && int.TryParse(text, out int value) ? value : 0;

    /// <summary>Saves how far the guides are, when that has changed.</summary>
    public void UpdateGuideSetting()
    {
        var progress = GuideConfig.Instance.GetSettingInfo();
        if (!GetSetting(SettingEnum.Guide, 0, out var saved) || saved != progress) SendSetting(SettingEnum.Guide, 0, progress);
    }

    public void SendMTGuideSetting() => SendSetting(SettingEnum.MTGuide, 0, MTGuideModel.Instance.GetSettingInfo());
}
