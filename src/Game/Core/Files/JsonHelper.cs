using System.Text.Json;

namespace Yunfan.Game;

/// <summary>Objects as JSON text, with their fields.</summary>
public static class JsonHelper
{
    static readonly JsonSerializerOptions options = new() { IncludeFields = true };

    public static string ToJson(object obj) => JsonSerializer.Serialize(obj, options);
    public static T FromJson<T>(string str) => JsonSerializer.Deserialize<T>(str, options);

    /// <summary>A deep copy.</summary>
    public static T Clone<T>(T t) => FromJson<T>(ToJson(t));
}
