namespace Table;

/// <summary>Deciphers one table asset and hands out its lines.</summary>
public sealed class TableFileReader : IDisposable
{
    readonly string file;
    StringReader reader;
    int line;

    public TableFileReader(string filePath, string fileName)
    {
        file = fileName;
        var asset = TableServices.LoadText($"TextAsset/@TableData{filePath}/{fileName}");
        if (asset != null) reader = new(TableServices.Decipher(asset) ?? throw new InvalidDataException($"{fileName} cannot be deciphered"));
    }

    public string ReadLine()
    {
        line++;
        return reader?.ReadLine();
    }

    /// <summary>The error for the line read last.</summary>
    public InvalidDataException Broken(string what, Exception cause = null) =>
        new($"{file} line {line}: {$"{what} {cause?.Message}".Trim()}", cause);

    public void Dispose() => reader = null;
}
