using System.Text.Json;
using System.Text.Json.Serialization;
using Yunfan.Game;

namespace Yunfan.ContentBuild;

/// <summary>Files that are packed as they are.</summary>
public static class FileCheck
{
    /// <summary>A bundle finds its files by their names alone, so within a folder of content/ each name may stand only once.</summary>
    [Rule]
    public static void FindTwins(Content content)
    {
        foreach (var (folder, files) in content.Files)
            foreach (var twins in files.GroupBy(f => Path.GetFileName(f.Path)).Where(g => g.Count() > 1))
                foreach (var file in twins.Skip(1))
                    content.Problems.Add(new(Source(folder, file), 1, $"{Source(folder, twins.First())} has the same file name"));
    }

    static readonly JsonSerializerOptions Strict = new(PackageJson.Default.Options) { UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow };

    /// <summary>The game would only stumble over a slip in a map when it loads it, and pass over a misspelt name.</summary>
    [Rule]
    public static void ReadMaps(Content content)
    {
        foreach (var map in content.Files.Where(static bundle => bundle.Folder == "maps").SelectMany(static bundle => bundle.Files))
        {
            var kind = map.Path.Contains("/City/") ? typeof(LCMapSo.Data) : map.Path.Contains("/NWorld/") ? typeof(NWMapSo) : typeof(MapAsset);
            try
            {
                var city = JsonSerializer.Deserialize(map.Bytes, kind, Strict) as LCMapSo.Data;
                foreach (var cell in city?.cells.Where(static cell => cell.Length != 2) ?? [])
                    content.Problems.Add(new(Source("maps", map), 1, $"the cell [{string.Join(',', cell)}] has to be x,y"));
                foreach (var place in city?.beauty.Where(place => place is not [_, _, var id] || !IsDrawn(content, id)) ?? [])
                    content.Problems.Add(new(Source("maps", map), 1, $"there is no picture for the decoration [{string.Join(',', place)}]"));
            }
            catch (JsonException e) { content.Problems.Add(new(Source("maps", map), (int)e.LineNumber + 1, e.Message)); }
        }
    }

    /// <summary>The game passes over a material with a slip, and shows its pictures without.</summary>
    [Rule]
    public static void ReadMaterials(Content content)
    {
        foreach (var material in content.Files.Where(static bundle => bundle.Folder == "materials").SelectMany(static bundle => bundle.Files))
        {
            try { AssetDecoder.Decode(typeof(Engine.Material), Path.GetFileName(material.Path), material.Bytes); }
            catch (Exception e) when (e is InvalidDataException or FormatException)
            {
                content.Problems.Add(new(Source("materials", material), 1, e.Message));
            }
        }
    }

    static bool IsDrawn(Content content, int decoration) =>
        content.Atlas("Build_Light").Sprites.Keys.Any(name => name.StartsWith($"beauty_{decoration}_", StringComparison.Ordinal));

    static string Source(string folder, Asset file) => folder + file.Path[file.Path.IndexOf('/')..];
}
