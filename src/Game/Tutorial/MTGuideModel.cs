namespace Yunfan.Game;

public class MTGuideModel : Proxy<MTGuideModel>
{
    readonly SavedStates flags = [];

    public void SetSettingInfo(string text) => flags.Read(text);
    public string GetSettingInfo() => flags.ToString();

    /// <summary>Null for a lesson that is not taught.</summary>
    public MTGuideVo GetGuideVo(int id) => null;
}
