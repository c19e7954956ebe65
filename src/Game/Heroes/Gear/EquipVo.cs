namespace Yunfan.Game;

/// <summary>A keepsake.</summary>
public class EquipVo : ItemVo
{
    public int level, upLevelExp;
    public long combatPower;

    public override void FullData(storage_object data)
    {
        base.FullData(data);
        if (data.OtherData is { } other) (level, upLevelExp, combatPower) = (other.Level, other.Exp, other.Power);
    }

    public override string LevelText => $"lv.{level}";
    public override int WearerId => Config?.tableData?.heroId ?? 0;
}
