namespace Yunfan.Game;

/// <summary>A skill of a hero or monster at one of its levels. The ids of one skill's levels follow each other.</summary>
public class PersonSkillConfigVo(TableMTSkill row)
{
    const int Family = 1000;

    public TableMTSkill tableData => row;
    public E_SkillType e_SkillType => (E_SkillType)row.skillType;

    public int GetID() => row.id;
    public string GetName() => row.name;
    public int GetSkillIconID() => row.iconID;
    public Sprite GetSkillIcon() => SpriteManager.GetPersonSkillIcon(row.iconID);
    public Sprite GetSkillBgIcon() => SpriteManager.GetPersonSkillBgIcon(row.skillBgId);
    public Sprite GetSkillLevelBgIcon() => SpriteManager.GetPersonSkillLevelBgIcon(row.skillBgId);

    /// <summary>A level without a description of its own has that of the first.</summary>
    public string GetDesc()
    {
        row.desc ??= TableDataManager.GetById<TableMTSkill>(row.id / Family * Family + 1)?.desc;
        if (string.IsNullOrEmpty(row.desc)) ZOLogger.LogWarning(E_ZOLogType.Person, "勇士技能【{0}】描述未找到", row.id);
        return row.desc ?? "";
    }

    public string GetSkillNameColor() => e_SkillType switch { E_SkillType.Active => "#FD3DFF", E_SkillType.Passive => "#4ED7FF", _ => "FFFFFF" };

    /// <summary>The name in the colour of its kind, for a dark ground.</summary>
    public string GetColoredName() => Colored(GetSkillNameColor(), row.name);

    public string GetTypeName() => e_SkillType switch { E_SkillType.Active => "主动技能", E_SkillType.Passive => "被动技能", _ => "专属技能" };

    /// <summary>Colours come with and without their "#".</summary>
    public static string Colored(string color, object text) => $"<color=#{color.TrimStart('#')}>{text}</color>";
}

/// <summary>A skill as one hero has it.</summary>
/// <param name="openLevel">The hero's level that opens its place.</param>
public sealed record PersonSkillClientVo(
    PersonSkillConfigVo personSkillConfigVo, int curSkillLevel = 0, int maxSkillLevel = 0, bool skillIsOpen = false, int openLevel = 0);
