namespace Yunfan.Engine;

/// <summary>What the OpenGL driver says of itself. Only some drivers tell the size of their memory.</summary>
public sealed record GpuInfo(string Name, string Vendor, string Version, int? MemoryMB, int RenderTargets, bool CopiesTextures)
{
    /// <summary>Null in a run without a window.</summary>
    public static GpuInfo Current { get; internal set; }
}
