using System.IO.Compression;
using Google.Protobuf;

namespace Yunfan.Server;

/// <summary>The player's last battles, to be watched again.</summary>
static class ReplayCommands
{
    const int Kept = 10;

    /// <summary>The client reads the id as the time of the battle.</summary>
    public static long NewReplayId(this Player player) => Math.Max(player.Realm.Clock.Now, (player.State.Replays.LastOrDefault()?.Id ?? 0) + 1);

    public static byte[] Pack(save_battle_fight_data battle)
    {
        var packed = new MemoryStream();
        using (var packer = new DeflateStream(packed, CompressionLevel.Fastest)) battle.WriteTo(packer);
        return packed.ToArray();
    }

    public static save_battle_fight_data Unpack(byte[] packed)
    {
        using var unpacker = new DeflateStream(new MemoryStream(packed), CompressionMode.Decompress);
        return save_battle_fight_data.Parser.ParseFrom(unpacker);
    }

    public static void KeepReplay(this Player player, long id, save_battle_fight_data battle)
    {
        var replays = player.State.Replays;
        replays.Add(new() { Id = id, Type = battle.FightType, Packed = Pack(battle) });
        var alike = replays.FindAll(replay => LogOf(replay.Type) == LogOf(battle.FightType));
        if (alike.Count > Kept) replays.Remove(alike[0]);
    }

    /// <summary>Arena and ladder keep their own, so that an evening at sea does not empty their logs. Null for all other battles.</summary>
    static E_Fight_Type? LogOf(E_Fight_Type type) => type is E_Fight_Type.FightArenaRank or E_Fight_Type.FightFightPvp ? type : null;

    /// <summary>Null when it is no longer kept.</summary>
    public static save_battle_fight_data FindReplay(this Player player, long id)
    {
        if (player.State.Replays.Find(r => r.Id == id) is not { } replay) return null;
        return Unpack(replay.Packed);
    }

    [Command(GAME.G_CMFightRecordList)]
    static sm_fight_record_datas List(Player player, cm_fight_record_datas request) => new()
    {
        Infos = { player.State.Replays.Select(r => new fight_record_info { FightRecordId = r.Id, FightType = r.Type }) },
    };

    [Command(GAME.G_CMFightGetHistoryInfo)]
    static sm_fight_get_history_info Fetch(Player player, cm_fight_get_history_info request)
    {
        var battle = player.FindReplay(request.FightRecordId) ?? throw player.Refuse("这场战斗的回放已经过期");
        return new() { FightTime = request.FightRecordId, FightInfo = battle };
    }
}
