namespace Yunfan.Game;

/// <summary>Spreads a stretch of a loading bar over the rounds of a loop, and says after which rounds to wait for a frame.</summary>
public sealed class AsyncProgressHelper(float begin, float end, int loopCount, int splitCount)
{
    readonly int roundsPerFrame = splitCount < 1 ? 1 : Math.Max(1, (loopCount + splitCount - 1) / splitCount);
    int rounds;

    public float GetProgress(int index) => index <= 0 ? begin : index >= loopCount - 1 ? end : begin + (end - begin) * index / loopCount;

    public bool TryYield() => rounds++ % roundsPerFrame == 0;
}
