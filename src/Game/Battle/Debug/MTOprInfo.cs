namespace Yunfan.Game;

/// <summary>One thing that the player did, for comparing a battle with the server's record of it.</summary>
public readonly record struct MTOprInfo(
    E_DragDirection pDir, CellPos pCellPos = default, int pSMID = 0, long pUUID = 0, string pSkillCaster = "", string pSkillHitted = "")
{
    public string ToDebugString() => pDir switch
    {
        >= E_DragDirection.Begin and < E_DragDirection.End => $"({pCellPos}){"上下左右"[(int)pDir]} 滑动",
        E_DragDirection.SpecClick => $"({pCellPos})点击",
        E_DragDirection.SpecSkill when string.IsNullOrEmpty(pSkillHitted) => $"[smID:{pSMID}](UUID:{pUUID}){pSkillCaster}未选择目标 释放技能",
        E_DragDirection.SpecSkill => $"[smID:{pSMID}](UUID:{pUUID}){pSkillCaster}选择【{pSkillHitted}】 释放技能",
        _ => "",
    };
}
