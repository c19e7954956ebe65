namespace Yunfan.Game;

/// <summary>A room of the arena and who holds it.</summary>
public sealed class PvpRoomVo(arena_room_info data)
{
    public readonly long id = data.Id, fightPower = data.FightPower;
    public readonly string name = data.Name;
    public readonly int sex = data.Sex, fashionId = data.FashionId, fightPos = data.FightPos;

    public bool IsOwn => id == UserDataModel.Instance.UID;
}

public enum EposChange { None, Up, Down }

/// <summary>A fight for a room, as the player saw it.</summary>
public sealed class PvpFightRecordVo(arena_fight_record data)
{
    public readonly bool result = data.Result, isAtt = data.IsAtt;
    public readonly string name = data.Name;
    public readonly int headId = data.HeadId, headFrameId = data.HeadBoxId;
    public readonly long fightPower = data.FightPower;

    /// <summary>His room after the fight; null for none.</summary>
    public readonly TablePvpArenaBase table = ArenaRules.Room(data.MyFightPos);

    /// <summary>Null when the battle is not stored.</summary>
    public readonly save_battle_fight_data replayData = data.FightRecord is { FightOprs.Count: > 0 } ? data.FightRecord : null;

    /// <summary>Getting a first room or losing the last is no move.</summary>
    readonly int roomsDown = Math.Min(data.LastMyFightPos, data.MyFightPos) < 0 ? 0 : data.MyFightPos - data.LastMyFightPos;

    public int posChange => Math.Abs(roomsDown);
    public EposChange eposChange => roomsDown switch { > 0 => EposChange.Down, < 0 => EposChange.Up, _ => EposChange.None };
}
