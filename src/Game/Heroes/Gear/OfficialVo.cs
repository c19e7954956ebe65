namespace Yunfan.Game;

/// <summary>A briefcase.</summary>
public class OfficialVo : ItemVo
{
    public int level, upLevelExp;

    public override void FullData(storage_object data)
    {
        base.FullData(data);
        if (data.OtherData is { } other) (level, upLevelExp) = (other.Level, other.Exp);
    }

    public override string LevelText => $"lv.{level}";
}
