namespace Yunfan.Rules;

/// <summary>The numbers of the arena. Its rooms count from 0, the best one.</summary>
public static class ArenaRules
{
    public const int NoRoom = -1, PurchasesADay = 10, Coin = 117;

    /// <summary>
    /// What an invented challenger's heroes gain in attack and life, in ten-thousandths, for each hero who defends the room, by his
    /// open skills. It makes up for the defender's board, which is worth the most once they have their fourth.
    /// </summary>
    public static int ChallengerRate(int skills) => skills switch { > 3 => 600, 3 => 150, _ => 50 };

    /// <summary>Challenges regrow up to this many.</summary>
    public static int BaseFightCount => Setting(1);

    /// <summary>Diamonds for one more challenge.</summary>
    public static int FightPrice => Setting(2);

    /// <summary>Null for no room.</summary>
    public static TablePvpArenaBase Room(int position) => TableDataManager.GetById<TablePvpArenaBase>(position, false);

    public static int CoinsAMinute(int position) => Room(position)?.moneySpeed ?? 0;

    /// <summary>Whether a room is among the first so many. Everybody is among the first 0: goods without a limit name that.</summary>
    public static bool IsAmongFirst(int position, int count) => count == 0 || (position != NoRoom && position < count);

    static int Setting(int id) => int.Parse(TableDataManager.GetById<TableCommonConfig>(id).value);
}
