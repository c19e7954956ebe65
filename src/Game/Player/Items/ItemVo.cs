namespace Yunfan.Game;

/// <summary>A stack of items that the player owns.</summary>
public class ItemVo : BasicVo
{
    public int rank, lastOpenLevel;
    public bool bLock;
    /// <summary>Seconds.</summary>
    public long createTime;
    /// <summary>Hero gear only.</summary>
    public EquipVo2022 personEquipVo2022;

    public ItemConfigVo Config => config as ItemConfigVo;

    public virtual void FullData(storage_object data)
    {
        config = BagConfig.Instance.GetConfig(data.ObjectTemid);
        (id, num, rank, createTime) = (data.ObjectId, data.ObjectNum, Config?.initRank ?? 0, data.CreateTime / 1000);
        if (data.OtherData != null) lastOpenLevel = data.OtherData.LastOpenLevel;
        if (Config?.type == TableItemTypeEnum.PersonNewEquip) (personEquipVo2022 ??= new()).FullData(data.OtherData, data.ObjectPos, data.Bind);
    }

    /// <summary>What a cell writes on the icon: "+3", "Lv.3"; empty for things without levels.</summary>
    public virtual string LevelText => personEquipVo2022 is { level: > 0 } gear ? $"+{gear.level}" : "";
    /// <summary>The template of the hero for whom it was made, whoever wears it; 0 for none.</summary>
    public virtual int OwnHeroId => 0;

    public virtual void SetRank(int value) => rank = value;
    public void SetLock(bool value) => bLock = value;
    public void SetConfig(ItemConfigVo value) => config = value;
    public ItemVo Clone() => new() { config = config, id = id, num = num, rank = rank, createTime = createTime, bLock = bLock };
}
