namespace Yunfan.Game;

/// <summary>
/// For whoever tunes a scene: what the light on its node, or on one above, gives to the floor, and what is left for the surroundings. A
/// light is a picture that shines straight down unless it is turned; its alpha is its strength.
/// </summary>
public sealed class UtilLight : Component
{
    Graphic mLight;

    public Color LightValueOnFloor { get; private set; }
    public Color IdealAmbientLight { get; private set; }

    protected override void OnFirstFrame() => mLight = Node.GetInParents<Graphic>();

    protected override void OnFrame()
    {
        if (!mLight) return;
        float strength = MathF.Max(0, MathF.Cos(float.DegreesToRadians(mLight.Node.WorldRotation))) * mLight.Color.A / 255;
        var floor = LightValueOnFloor = Color.Lerp(Color.Black, mLight.Color with { A = 255 }, strength);
        IdealAmbientLight = new((byte)(255 - floor.R), (byte)(255 - floor.G), (byte)(255 - floor.B));
    }
}
