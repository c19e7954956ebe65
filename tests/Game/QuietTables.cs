using System.Runtime.CompilerServices;
using Table;

namespace Yunfan.Game.Tests;

static class QuietTables
{
    /// <summary>These tests bring only the rows that they are about. That others are missing is logged as in the game, not printed.</summary>
    [ModuleInitializer]
    internal static void LogAsTheGameDoes() => TableServices.LogError = static message => ZOLogger.LogError(E_ZOLogType.config, message);

    /// <summary>Replaces all rows of a table.</summary>
    public static void Set<T>(Func<T, int> key, params T[] rows)
    {
        StaticTableDao<T>.list = [.. rows];
        StaticTableDao<T>.dicKeyInt = rows.ToDictionary(key);
    }
}
