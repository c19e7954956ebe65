namespace Table;

/// <summary>Deciphers one table asset and hands out its lines.</summary>
public sealed class TableFileReader
{
    readonly string file, text = "";
    int at, line;

    public TableFileReader(string filePath, string fileName)
    {
        file = fileName;
        var asset = TableServices.LoadText($"TextAsset/@TableData{filePath}/{fileName}");
        if (asset != null) text = TableServices.Decipher(asset) ?? throw new InvalidDataException($"{fileName} cannot be deciphered");
    }

    /// <summary>
    /// False at the end, or when there is no such asset. The line is a piece of the whole text: most of it is never wanted as a text.
    /// </summary>
    public bool ReadLine(out ReadOnlySpan<char> row)
    {
        row = text.AsSpan(at);
        if (row.IsEmpty) return false;
        int end = row.IndexOf('\n');
        if (end >= 0) row = row[..end];
        at += row.Length + (end >= 0 ? 1 : 0);
        row = row.TrimEnd('\r');
        line++;
        return true;
    }

    /// <summary>The error for the line read last.</summary>
    public InvalidDataException Broken(string what, Exception cause = null) =>
        new($"{file} line {line}: {$"{what} {cause?.Message}".Trim()}", cause);
}
