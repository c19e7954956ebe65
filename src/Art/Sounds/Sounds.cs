namespace Yunfan.Art;

/// <summary>All short sounds of the game by name, made by the instruments here.</summary>
public static class Sounds
{
    public static IEnumerable<(string Name, Func<byte[]> Make)> All()
    {
        foreach (var (name, loudness, make) in SoundEffects.All) yield return (name, () => make().File(loudness));
        for (int i = 0; i < SoundEffects.Greetings.Length; i++)
        {
            int number = i;
            yield return ($"greeting_{i + 1}", () => SoundEffects.Greeting(number).File(-19));
        }
    }
}
