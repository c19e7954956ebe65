namespace Yunfan.Game;

/// <summary>What belongs to a piece of hero gear alone: how far it is strengthened, and what is locked about it.</summary>
public class EquipVo2022
{
    public int level, exp;
    public long score;
    public int objectPos;
    /// <summary>The player keeps it: it cannot be taken apart.</summary>
    public bool isLock;
    /// <summary>Recasting leaves the skill alone.</summary>
    public bool isLockSkill;

    public void FullData(storage_other_data data, int pos, bool locked)
    {
        (objectPos, isLock) = (pos, locked);
        if (data != null) (level, exp, score, isLockSkill) = (data.Level, data.Exp, data.Power, data.IsLockSkill);
    }
}
