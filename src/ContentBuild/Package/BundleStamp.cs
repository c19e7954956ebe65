using System.Text.Json;

namespace Yunfan.ContentBuild;

/// <summary>What is known of a written bundle, kept beside it so that it need not be opened again.</summary>
public sealed record BundleStamp(string Key, long Length, string Hash, string[] Assets)
{
    public static BundleStamp Read(string path)
    {
        try { return File.Exists(path) ? JsonSerializer.Deserialize<BundleStamp>(File.ReadAllText(path)) : null; }
        catch (JsonException) { return null; } // a build that was cut off: made again
    }

    public void Write(string path) => File.WriteAllText(path, JsonSerializer.Serialize(this));
}
