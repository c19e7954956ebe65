namespace Yunfan.Game;

/// <summary>Darkens the map at night. It comes and goes slowly, as dusk does.</summary>
public sealed class NightShade : Component
{
    /// <summary>How much of the day's light it takes, and in how many seconds.</summary>
    public float Depth = .5f, Dusk = 1.5f;

    float strength;
    Graphic shade;

    protected override void OnCreated() => shade = Get<Graphic>();

    protected override void OnFrame()
    {
        float aim = CityMapModel.Instance.pDayMode == CityDefines.E_DayMode.night ? Depth : 0, step = Depth * Clock.Delta / Dusk;
        strength = aim > strength ? MathF.Min(aim, strength + step) : MathF.Max(aim, strength - step);
        shade.Color = shade.Color.Alpha(strength);
    }
}
