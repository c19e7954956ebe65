namespace Yunfan.Game;

/// <summary>A career manual, in the bag or in a briefcase. One in a briefcase has no object id.</summary>
public class ManualVo : ItemVo
{
    /// <summary>It lies in a briefcase.</summary>
    public bool pValid;

    /// <summary>How many manuals of which rank are merged into the next one, this one included. Known only in the bag.</summary>
    public Dictionary<int, int> manualDic = [];

    /// <summary>The manual that the last recast offers in its place; 0 when nothing waits.</summary>
    public int preItemId;
    public readonly List<ManualSkillVo> curSkills = [], preSkills = [];

    public int manualCount => manualDic.Values.Sum();

    public override void FullData(storage_object data)
    {
        base.FullData(data);
        pValid = false;
        manualDic = BriefcaseRules.Recipe(Config.tableData);
        FillSkills(data.OtherData);
    }

    public void FullData(storage_simple_item data)
    {
        pValid = true;
        if (data == null) return;
        config = BagConfig.Instance.GetConfig(data.ItemId);
        rank = Config.initRank;
        FillSkills(data.OtherData);
    }

    /// <summary>Whether this manual may be material for the merge of another.</summary>
    public bool GetIsMergeLock(ManualVo clickData) => clickData.manualDic.GetValueOrDefault(rank) > 0;

    void FillSkills(storage_other_data data)
    {
        if (data == null) return;
        preItemId = data.PreItemId;
        Refill(curSkills, data.SkillInfos);
        Refill(preSkills, data.PreSkillInfos);
    }

    /// <summary>A skill that the table lacks is logged and left out.</summary>
    static void Refill(List<ManualSkillVo> skills, IEnumerable<skill_folder_info> infos)
    {
        skills.Clear();
        foreach (var info in infos)
            if (OfficialConfig.Instance.GetManualSkillVo(info.SkillId, info.Level) is { } skill) skills.Add(skill);
    }
}
