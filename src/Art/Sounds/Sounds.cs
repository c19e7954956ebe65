namespace Yunfan.Art;

/// <summary>All sounds of the game by name, made by the instruments here.</summary>
public static class Sounds
{
    public static IEnumerable<(string Name, Func<byte[]> Make)> All()
    {
        foreach (var tune in Tunes.All) yield return (tune.Name, tune.Play);
        foreach (var (name, level, make) in SoundEffects.All) yield return (name, () => make().File(level));
        for (int i = 0; i < SoundEffects.Greetings.Length; i++)
        {
            int number = i;
            yield return ($"greeting_{i + 1}", () => SoundEffects.Greeting(number).File(.4f));
        }
    }
}
