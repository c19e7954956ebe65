namespace Yunfan.Game;

/// <summary>
/// The generator that everybody shares for what need not be repeated. <see cref="RandomHelper"/> gives draws that do.
/// Main thread only.
/// </summary>
public static class SharedRandom
{
    static Random random = new();

    /// <summary>Starts a new sequence for everybody.</summary>
    public static void InitState(int seed) => random = new(seed);

    /// <summary>From 0 to 1, both included.</summary>
    public static float Value => random.Next(1 << 24) / (float)((1 << 24) - 1);

    /// <summary>Between the two, both included, whichever is larger.</summary>
    public static float Range(float min, float max) => float.Lerp(min, max, Value);

    /// <summary>From min up to but without max; min when there is nothing between them.</summary>
    public static int Range(int min, int max) => max <= min ? min : random.Next(min, max);
}
