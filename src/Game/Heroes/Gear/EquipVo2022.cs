namespace Yunfan.Game;

/// <summary>The six slots for gear on a hero.</summary>
public enum EquipItemType { Equip_Hat = 0, Equip_Pants = 1, Equip_Jew = 2, Equip_Clothes = 3, Equip_Shoes = 4, Equip_Parts = 5 }

/// <summary>What belongs to a piece of hero gear alone. It is refilled in place, so pages may hold it.</summary>
public class EquipVo2022
{
    public int level, exp;
    public long score;
    public EquipItemType objectPos;

    /// <summary>The player keeps it: it cannot be taken apart.</summary>
    public bool isLock;

    /// <summary>Recasting leaves the skill alone.</summary>
    public bool isLockSkill;

    /// <summary>What the piece has, and the result of the last recast, which waits to be saved.</summary>
    public readonly List<EquipSecondAttributeVo2022> _EffectSecondAttributeVo = [], _NotEffectSecondAttributeVo = [];
    public readonly List<EquipSkillVo2022> _EffectSkillVo = [], _NotEffectSkillVo = [];

    /// <summary>The request for that recast. Until it is answered, the result before it stands here, and is gone on the server.</summary>
    public long recast;

    public bool HasRecastResult => _NotEffectSecondAttributeVo.Count > 0 || _NotEffectSkillVo.Count > 0;

    public void FullData(storage_other_data data, int pos, bool locked)
    {
        (objectPos, isLock) = ((EquipItemType)pos, locked);
        if (data == null)
        {
            ZOLogger.LogError(E_ZOLogType.Person, "装备缺少 other_data");
            return;
        }
        (level, exp, score, isLockSkill) = (data.Level, data.Exp, data.Power, data.IsLockSkill);
        _EffectSecondAttributeVo.Refill(data.SubFightData.Select(EquipSecondAttributeVo2022.Of));
        _NotEffectSecondAttributeVo.Refill(data.PreSubFightData.Select(EquipSecondAttributeVo2022.Of));
        _EffectSkillVo.Refill(data.SkillIds.Select(EquipSkillVo2022.Of));
        _NotEffectSkillVo.Refill(data.PreSkillIds.Select(EquipSkillVo2022.Of));
    }
}

/// <summary>A secondary attribute of gear. Of several values in the server's record only the first counts.</summary>
public class EquipSecondAttributeVo2022
{
    public int sub_id;
    public readonly SaveFightDataVo _fightDataVo = new();
    public TablePersonPropTypeEnum _type;
    public TablePersonAttributeType _typeTab;

    /// <summary>In percent for rates.</summary>
    public float _value;

    public AttributeBonus Bonus => new((int)_type, _value);

    public static EquipSecondAttributeVo2022 Of(storage_waiter_equip_sub_fight data)
    {
        var attribute = new EquipSecondAttributeVo2022();
        attribute.FullData(data);
        return attribute;
    }

    public void FullData(storage_waiter_equip_sub_fight data)
    {
        sub_id = data.SubId;
        _fightDataVo.FullData(data.SubFightData ?? new(), isSaveLis: true);
        var (type, value) = _fightDataVo.GetTypeAndValue();
        if (value < 1) (type, value) = (0, 0);
        _type = (TablePersonPropTypeEnum)type;
        _typeTab = TableDataManager.GetById<TablePersonAttributeType>(type);
        _value = _typeTab == null ? 0 : _typeTab.IsRate ? value / 100f : value;
    }
}

/// <summary>A skill of gear; <c>skill_id</c> names a row of <see cref="TablePersonEquipSkill"/>.</summary>
public record EquipSkillVo2022(int sub_id, int skill_id)
{
    public static EquipSkillVo2022 Of(storage_waiter_equip_sub_skill data) => new(data.SubId, data.SkillId);
}
