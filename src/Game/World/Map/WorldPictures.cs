namespace Yunfan.Game;

/// <summary>The pictures of the world map that code chooses.</summary>
public static class WorldPictures
{
    /// <summary>They are numbered from 1.</summary>
    public const int Reefs = 6;

    public static Sprite Reef(int number) => SpriteManager.GetWorldPlace($"Reef_{number}");

    /// <summary>The picture that a thing of the map shows: it has the thing's name.</summary>
    public static Sprite Place(int resID) => SpriteManager.GetWorldPlace(AssetPoolHelper.GetResourceNameByResID(resID));

    /// <summary>A ship on one of five courses, from 0, up, over 2, to the right, to 4, down.</summary>
    public static Sprite Ship(TableRoleExpatriate vehicle, int course) =>
        SpriteManager.GetWorldPlace($"{Path.GetFileNameWithoutExtension(AssetPoolHelper.GetResourceNameByResID(vehicle.modelID))}_{course}");

    public static Sprite City(TableRoleCityAppearance look) => SpriteManager.GetSeaFinacaIcon($"city_{look.modelResID}");
}

/// <summary>Writes the time that is left into a label, and only when another second has passed.</summary>
public sealed class TimeLeftText
{
    long shown = -1;

    public void Show(Label label, float endTime)
    {
        long seconds = (long)MathF.Max(endTime - Deadline.Now, 0);
        if (seconds != shown) label.Text = TimeHelper.FormatTimeDurationBySecond(shown = seconds);
    }

    /// <summary>Somebody else has written into the label.</summary>
    public void Forget() => shown = -1;
}
