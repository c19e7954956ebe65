namespace Table;

/// <summary>
/// Says that a column names a picture of an atlas, or several in a list. The content build sees to it that the picture is drawn.
/// </summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class PictureAttribute(string atlas, string name = "{0}") : Attribute
{
    /// <summary>The atlas by its word: "ItemIcon".</summary>
    public readonly string Atlas = atlas;

    /// <summary>The picture's name, with the cell's text at {0}.</summary>
    public readonly string Name = name;
}
