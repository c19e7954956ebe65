namespace Yunfan.Game;

/// <summary>Which bundle holds which asset, and which other bundles it needs.</summary>
public sealed class Manifest
{
    public const string FileName = "Manifest.asset";

    public string[] activeVariants = [];
    public AssetRef[] assets = [];
    public BundleRef[] bundles = [];
    public string[] dirs = [];
}

/// <summary>An asset's name, directory and bundle; the last two as indexes, negative for none.</summary>
public sealed class AssetRef
{
    public int bundle;
    public int dir;
    public string name;
}

public sealed class BundleRef
{
    public int[] deps = [];
    public string hash;
    public int id;
    public long len;

    /// <summary>File name below the bundle directory.</summary>
    public string name;
}
