namespace Yunfan.Game;

/// <summary>All guides, and their progress as the server keeps it.</summary>
public partial class GuideConfig : Proxy<GuideConfig>
{
    public enum GuideStateEnum { Undone = 0, Doing = 1, Done = 2 }
    public enum E_GuideDragMode { dontDrag = 0, beginWithTarget = 1, beginWithConfig = 2 }
    public enum E_ClickBuildingLimitType { none = 0, buildingType = 1, buildingID = 2 }

    static readonly int[] firstGuides = [1001, 2001];

    OrderedDictionary<int, GuideHelpVo> _guideHelpDic = [];

    /// <summary>The guides that come with the functions which were open at login.</summary>
    public readonly List<int> willGuideList = [];

    public override void OnInit() => LoadConfig();

    public override void OnReset()
    {
        foreach (var guide in _guideHelpDic.Values) guide.Reset();
    }

    public override void OnReloadConfig()
    {
        var guides = GuideManager.Instance;
        var (id, task, step) = (guides.GetDoingGuideID(), guides.GetDoingGuideTaskVo(), guides.GetDoingGuideStepIndex());
        guides.StopGuide();
        var progress = GetSettingInfo();
        LoadConfig();
        SetSettingInfo(progress);
        if (id > 0) guides.PlayGuide(id, true, task, step);
    }

    void LoadConfig()
    {
        _guideHelpDic.Clear();
        foreach (var rows in TableDataManager.GetAll<TableGuideHelp>().Where(row => row.id != 0).GroupBy(row => row.id))
            _guideHelpDic[rows.Key] = new(rows.Key, [.. rows.Select(row => new GuideTipVo(row))]);
        ForgetProgress();
    }

    /// <summary>Another player may come.</summary>
    public void ForgetProgress()
    {
        foreach (var guide in _guideHelpDic.Values)
            guide.guideStateEnum = firstGuides.Contains(guide.id) ? GuideStateEnum.Doing : GuideStateEnum.Undone;
    }

    /// <summary>Null for an id without a guide.</summary>
    public GuideHelpVo GetGuideHelp(int id) => _guideHelpDic.GetValueOrDefault(id);
    public GuideHelpVo GetFirstDoingGuideHelp() => _guideHelpDic.Values.FirstOrDefault(guide => guide.guideStateEnum == GuideStateEnum.Doing);

    // Testers take a copy of all guides and put it back.
    public OrderedDictionary<int, GuideHelpVo> GetAllGuideHelpVoDic() => _guideHelpDic;
    public void ReplaceAllGuideHelpVoDic(OrderedDictionary<int, GuideHelpVo> guides) => _guideHelpDic = guides;

    public void ReplaceGuideHelp(int id, GuideHelpVo guide)
    {
        if (_guideHelpDic.ContainsKey(id)) _guideHelpDic[id] = guide;
    }

    public string GetSettingInfo() => SavedStates.Write(_guideHelpDic.Values.Select(guide => (guide.id, (int)guide.guideStateEnum)));

    public void SetSettingInfo(string text)
    {
        ForgetProgress();
        foreach (var (id, state) in SavedStates.Read(text)) GetGuideHelp(id)?.guideStateEnum = (GuideStateEnum)state;
        var due = willGuideList.Select(GetGuideHelp).Where(guide => guide is { IsDone: false }).ToList();
        willGuideList.Clear();
        due.ForEach(guide => guide.guideStateEnum = GuideStateEnum.Doing);
        if (due.Count > 0) SettingProxy.Instance.UpdateGuideSetting();
    }
}
