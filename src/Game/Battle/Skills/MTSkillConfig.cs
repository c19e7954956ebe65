namespace Yunfan.Game;

public class MTSkillConfig : Proxy<MTSkillConfig>
{
    readonly RowCache<TableMTSkill, MTSkillConfigVo> _skillConfigDic = new(row => new(row), "技能, 未找到技能【{0}】配置");

    public override void OnReloadConfig() => _skillConfigDic.Clear();

    public MTSkillConfigVo GetSkillConfigVoByID(int id, bool bIgnoreError = false) => _skillConfigDic.Get(id, bIgnoreError);
    public string GetSkillNameByID(int id) => GetSkillConfigVoByID(id, true)?.pName ?? "";
}

/// <summary>The player's wish to cast. Without a target the skill aims at the selected monster, or the server chooses.</summary>
public readonly record struct MTSkillCastContext(
    bool pExcludeClientAutoMove, int pSkillID, E_SkillCastTargetType pTargetType, int pTargetSMID = 0, CellPos pTargetStonePos = default)
{
    public static readonly MTSkillCastContext ByTap = new(false, 0, E_SkillCastTargetType.none);
    public static readonly MTSkillCastContext ByAutoBattle = new(true, 0, E_SkillCastTargetType.none);
}
