namespace Yunfan.Game;

public partial class GuideConfig : Proxy<GuideConfig>
{
    readonly SavedStates states = [];

    /// <summary>The guides that come with the functions which were open at login.</summary>
    public readonly List<int> willGuideList = [];

    public void SetSettingInfo(string text) => states.Read(text);
    public string GetSettingInfo() => states.ToString();
}
