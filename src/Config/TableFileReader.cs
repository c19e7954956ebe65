using System.Text;
namespace Table;

/// <summary>Deciphers one table asset and hands out its lines as cells.</summary>
public sealed class TableFileReader : IDisposable
{
    const char Tab = '\t';
    StringReader reader;

    public TableFileReader(string filePath, string fileName)
    {
        var asset = TableServices.LoadText($"TextAsset/@TableData{filePath}/{fileName}");
        if (asset == null) return;
        reader = new(TableServices.Decipher(asset) ?? throw new InvalidDataException($"{fileName} cannot be deciphered"));
    }

    public string[] ReadRow() => reader?.ReadLine()?.Split(Tab);

    public void Dispose() => reader = null;
}
