namespace Yunfan.ContentBuild;

/// <summary>One asset of the package: its path below "Assets/HotUpdateResources/" and its bytes.</summary>
public sealed record Asset(string Path, byte[] Bytes);
