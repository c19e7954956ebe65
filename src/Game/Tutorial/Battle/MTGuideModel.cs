namespace Yunfan.Game;

/// <summary>The lessons of battles. The server keeps which of them the player still has to get; a battle that is left teaches them again.</summary>
public class MTGuideModel : Proxy<MTGuideModel>
{
    string _lastSetSettingInfo = "";

    public OrderedDictionary<int, MTGuideVo> pGuideDic { get; } = [];

    public override void OnInit()
    {
        foreach (var config in MTConfig.Instance.pGuideConfigList) pGuideDic[config.pBasicInfo.pID] = new(config);
    }

    public override void OnReloadConfig()
    {
        var progress = GetSettingInfo();
        OnInit();
        SetSettingInfo(progress);
    }

    public override void OnReset() => ResetGuide();

    public void ResetGuide()
    {
        _lastSetSettingInfo = "";
        foreach (var guide in pGuideDic.Values) guide.ResetGuide();
    }

    /// <summary>Null for a lesson that is not taught.</summary>
    public MTGuideVo GetGuideVo(int id) => pGuideDic.GetValueOrDefault(id);

    public string GetSettingInfo() => SavedStates.Write(pGuideDic.Values.Select(guide => (guide.pID, guide.pVirgin ? 1 : 0)));

    /// <summary>An empty text stands for the last one.</summary>
    public void SetSettingInfo(string text)
    {
        if (!string.IsNullOrEmpty(text)) _lastSetSettingInfo = text;
        foreach (var guide in pGuideDic.Values) guide.pVirgin = true;
        foreach (var (id, state) in SavedStates.Read(_lastSetSettingInfo)) GetGuideVo(id)?.pVirgin = state > 0;
    }
}
