namespace Yunfan.Art;

/// <summary>All short sounds of the game by name, made by the instruments here.</summary>
public static class Sounds
{
    public static IEnumerable<(string Name, float Loudness, Func<byte[]> Make)> All()
    {
        foreach (var (name, loudness, make) in SoundEffects.All) yield return (name, loudness, () => make().File(loudness));
        for (int i = 0; i < SoundEffects.Greetings.Length; i++)
        {
            int number = i;
            yield return ($"greeting_{i + 1}", SoundEffects.Spoken, () => SoundEffects.Greeting(number).File(SoundEffects.Spoken));
        }
    }
}
