using System.Text.Json;
using System.Text.Json.Serialization;

namespace Yunfan.Game;

/// <summary>Reads and writes the stored objects of the content package, without reflection at start-up.</summary>
[JsonSourceGenerationOptions(IncludeFields = true, DefaultIgnoreCondition = JsonIgnoreCondition.WhenWritingDefault)]
[JsonSerializable(typeof(Manifest))]
[JsonSerializable(typeof(AtlasData))]
[JsonSerializable(typeof(LCMapSo.Data))]
[JsonSerializable(typeof(MapAsset))]
[JsonSerializable(typeof(NWMapSo))]
public partial class PackageJson : JsonSerializerContext
{
    public static byte[] Write<T>(T value) => JsonSerializer.SerializeToUtf8Bytes(value, typeof(T), Default);
    public static T Read<T>(ReadOnlySpan<byte> utf8) => (T)JsonSerializer.Deserialize(utf8, typeof(T), Default);
}
