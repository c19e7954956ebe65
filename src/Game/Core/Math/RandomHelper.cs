namespace Yunfan.Game;

/// <summary>A random source of one's own. Equal seeds give equal draws, on every device and in every run.</summary>
public class RandomHelper
{
    readonly List<int> _poolIntList = [];
    MersenneTwisterHelper _rdm;

    public int pSeed { get; private set; }

    public RandomHelper() => ResetSeed();
    public RandomHelper(int seed) => ResetSeed(seed);

    /// <summary>Seeds from the clock and the player. The shared generator goes on from there, too.</summary>
    public void ResetSeed()
    {
        SharedRandom.InitState(unchecked((int)UserDataModel.Instance.UID + (int)Clock.WallClock().Ticks));
        ResetSeed(SharedRandom.Range(1, 100_000_000));
    }

    public void ResetSeed(int seed)
    {
        _rdm = new(unchecked((ulong)(long)seed));
        pSeed = seed;
    }

    /// <summary>From min up to but without max. Every call takes one draw.</summary>
    public int RangeInt(int min, int max)
    {
        ulong draw = _rdm.Next();
        return max <= min ? min : (int)(min + (long)(draw % (ulong)((long)max - min)));
    }

    /// <summary>One of a million and one even steps from min to max, both included. Every call takes one draw.</summary>
    public float RangeFloat(float min, float max)
    {
        float t = _rdm.Next() % 1_000_001 / 1_000_000f;
        // Each step rounds on its own, as everywhere else that these draws are repeated.
        float way = (max - min) * t;
        return way + min;
    }

    /// <summary>Fills the pool with the numbers from min up to but without max.</summary>
    public void RangePoolReset(int min, int max)
    {
        _poolIntList.Clear();
        for (int i = min; i < max; i++) _poolIntList.Add(i);
    }

    /// <summary>Takes one number out of the pool; false, without a draw, when it is empty.</summary>
    public bool RangePool(out int value)
    {
        value = 0;
        if (_poolIntList.Count == 0) return false;
        int k = (int)(_rdm.Next() % (ulong)_poolIntList.Count);
        value = _poolIntList[k];
        _poolIntList[k] = _poolIntList[^1];
        _poolIntList.RemoveAt(_poolIntList.Count - 1);
        return true;
    }
}
