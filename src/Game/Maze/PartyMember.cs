namespace Yunfan.Game;

/// <summary>A hero in the maze, with the wounds and the energy that he carries from fight to fight.</summary>
public abstract class PartyMember
{
    public int waiter_id, cur_power, full_power;

    /// <summary>Of <see cref="MazeRules.FullHealth"/>; 0 for the fallen.</summary>
    public long hp_percent;

    public bool IsAlive => hp_percent > 0;
    public float Health => (float)hp_percent / MazeRules.FullHealth;
    public float Energy => IsAlive && full_power > 0 ? (float)cur_power / full_power : 0;

    /// <summary>How requests name him.</summary>
    public abstract DungeonWaiterSelectVo Choice { get; }

    /// <summary>Null for an own hero whom the player no longer has.</summary>
    public abstract PersonVo Hero { get; }
}

/// <summary>Names an own hero by his id, or a hired one by his index; the other is 0.</summary>
public record DungeonWaiterSelectVo(int waiter_obj_id, int temp_waiter_index)
{
    public dungeon_waiter_select ToMessage() => new() { WaiterObjId = waiter_obj_id, TempWaiterIndex = temp_waiter_index };
}

/// <summary>One of the player's own heroes.</summary>
public sealed class DungeonWaiterVo : PartyMember
{
    public int waiter_obj_id;

    public DungeonWaiterVo(dungeon_waiter data) => FullData(data);

    public override DungeonWaiterSelectVo Choice => new(waiter_obj_id, 0);
    public override PersonVo Hero => PersonModel.Instance.GetPerson(waiter_obj_id);

    public void FullData(dungeon_waiter data)
    {
        (waiter_obj_id, waiter_id) = (data.WaiterObjId, data.WaiterId);
        (hp_percent, cur_power, full_power) = (data.HpPercent, data.CurPower, data.FullPower);
    }
}

/// <summary>A mercenary, hired or on offer.</summary>
public sealed class DungeonTempWaiterVo : PartyMember
{
    public int index, level, star, fight_power;

    /// <summary>Null when the server has told no attributes.</summary>
    public SaveFightDataVo fight_base;

    public DungeonTempWaiterVo(dungeon_temp_waiter data) => FullData(data);

    public override DungeonWaiterSelectVo Choice => new(0, index);
    public override PersonVo Hero => new(TableDataManager.GetById<TablePerson>(waiter_id), level, star) { saveFightDataVo = fight_base };

    public void FullData(dungeon_temp_waiter data)
    {
        index = data.Index;
        waiter_id = data.WaiterId;
        level = data.Level;
        star = data.Star;
        fight_power = data.FightPower;
        (hp_percent, cur_power, full_power) = (data.HpPercent, data.CurPower, data.FullPower);
        fight_base = data.FightData == null ? null : new();
        fight_base?.FullData(data.FightData, isSaveLis: true, isTotalCalu: true);
    }
}
