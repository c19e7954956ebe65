namespace Yunfan.Engine;

/// <summary>How a graphic is painted when it is not the ordinary way. Graphics may share one.</summary>
public sealed class Material
{
    public static readonly Material Grayed = new() { Gray = 1 }, Glowing = new() { Additive = true };

    /// <summary>From 0, all colours, to 1, none.</summary>
    public float Gray;
    /// <summary>Adds its light to what lies below.</summary>
    public bool Additive;
    public float Alpha = 1;
    /// <summary>Covers the picture's own colours; its alpha says how much.</summary>
    public Color Flash = Color.Clear;
    /// <summary>Takes the place of the graphic's own texture.</summary>
    public Texture Texture;

    /// <summary>Sets a number by the name that clips and content use for it. Names without a meaning here change nothing.</summary>
    public void Set(string name, float value)
    {
        if (name == "_Alpha") Alpha = value;
        else if (name == "_Gray") Gray = value;
        else if (name == "_Flash") Flash = Flash.Alpha(value);
    }

    public Material Copy() => (Material)MemberwiseClone();
}

/// <summary>What a material says at one moment.</summary>
public readonly record struct Look(float Gray, bool Additive, float Alpha, Color Flash)
{
    public static readonly Look Plain = new(0, false, 1, Color.Clear);

    public static Look Of(Material m) => m is null ? Plain : new(m.Gray, m.Additive, m.Alpha, m.Flash);
}
