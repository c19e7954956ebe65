namespace Yunfan.Game;

/// <summary>A kind of mount: what it costs, what it gives, its levels and the parts that can be refitted.</summary>
public class RideConfigVo : ConfigVo
{
    const int PartTypes = (int)RidePartType.COUNT - 1, PartRanks = (int)RidePartRank.COUNT - 1;

    const string GradeLetters = "DCBAS";

    static readonly string[] qualityNames = ["", "入门", "豪华", "奢华", "殿堂"];

    public TableRide tableData;
    public RideRank quality;
    public RideAlpha alpha;
    public List<(int Id, long Num)> activeConsume = [], activeConsumeRide = [], activeConsumeCurrency = [], resolveItem = [];
    public readonly int[] props = new int[(int)TablePersonPropTypeEnum.COUNT];

    /// <summary>From this level on its parts can be refitted; 0 while none allows it.</summary>
    public int unlockRefitLevel;
    public bool bCanRefit;

    /// <summary>By level; a level without a row is null.</summary>
    public readonly List<RideLevelDataVo> levelList = [];
    readonly RidePartDataVo[,] partList = new RidePartDataVo[PartTypes, PartRanks];

    public Sprite Picture => SpriteManager.GetIconRideSprite(iconId);
    public string Grade => GradeLetters[(int)alpha - 1].ToString();

    public void Fulldata(TableRide row)
    {
        tableData = row;
        (id, name, des, iconId) = (row.id, row.name, row.des, row.picId.ToString());
        (quality, alpha) = ((RideRank)row.quality, (RideAlpha)row.alpha);
        activeConsume = StrParser.ParseItemNumList(row.activeConsume);
        activeConsumeRide = StrParser.ParseItemNumList(row.activeConsumeRide);
        activeConsumeCurrency = StrParser.ParseItemNumList(row.activeConsumeCurrency);
        resolveItem = StrParser.ParseItemNumList(row.resolveItem);
        (props[0], props[1]) = (row.attack, row.hp);
    }

    public void AppendLevelConfig(RideLevelDataVo level)
    {
        while (levelList.Count <= level.level) levelList.Add(null);
        levelList[level.level] = level;
    }

    public void AppendPartRankConfig(int partType, RidePartDataVo part)
    {
        partList[partType - 1, (int)part.partRank - 1] = part;
        bCanRefit = true;
    }

    public void CheckRefitUnlock()
    {
        int first = levelList.FindIndex(level => level?.refitLevel >= 1);
        if (first >= 0) unlockRefitLevel = first;
    }

    public int GetMaxLevel() => levelList.Count - 1;

    public RideLevelDataVo GetLevelData(int level) => level >= 0 && level < levelList.Count ? levelList[level] : null;

    /// <summary>What the mount has at a level; where that has no row, the nearest one below it.</summary>
    public RideLevelDataVo GetLevelDataOrLower(int level)
    {
        for (level = Math.Min(level, GetMaxLevel()); level >= 0; level--)
            if (levelList[level] is { } data) return data;
        return null;
    }

    /// <summary>Null for a part or rank that the tables don't know.</summary>
    public RidePartDataVo GetPartDataVo(int partType, int partRank) =>
        partType is >= 1 and <= PartTypes && partRank is >= 1 and <= PartRanks ? partList[partType - 1, partRank - 1] : null;

    /// <summary>Whether the player can pay for putting it together. Where items are asked for, mounts are not.</summary>
    public bool IsCanActive()
    {
        bool hasMounts = activeConsume.Count > 0
            || activeConsumeRide.TrueForAll(static cost => RideConfig.Instance.GetRideNumByTempId(cost.Id, bEmpty: true) >= cost.Num);
        return hasMounts && activeConsume.Concat(activeConsumeCurrency).All(static cost => BagConfig.Instance.GetItemNum(cost.Id) >= cost.Num);
    }

    public string GetRideQualityStr() => qualityNames.ElementAtOrDefault((int)quality) ?? "";
}
