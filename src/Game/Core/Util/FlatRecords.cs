namespace Yunfan.Game;

public static class FlatRecords
{
    /// <summary>Some messages carry records as one flat list of numbers. A rest that is too short for a record is left out.</summary>
    public static IEnumerable<int[]> Records(this IEnumerable<int> numbers, int length) =>
        numbers.Chunk(length).Where(record => record.Length == length);
}
