namespace Yunfan.ContentBuild;

/// <summary>
/// A bundle to be: its name without extension, a key that changes whenever its content would, and the way to make the content.
/// As long as the key stays, the bundle of the last build is used again.
/// </summary>
public sealed record BundleSource(string Name, string Key, Func<IReadOnlyList<Asset>> Make)
{
    /// <summary>How long the making takes, in any measure that all bundles share.</summary>
    public long Work { get; init; }

    /// <summary>A bundle of assets that are at hand.</summary>
    public static BundleSource Of(string name, IReadOnlyList<Asset> assets)
    {
        var hash = new Fingerprint();
        foreach (var asset in assets) hash.Add(asset.Path).Add(asset.Bytes);
        return new(name, hash.ToString(), () => assets);
    }
}
