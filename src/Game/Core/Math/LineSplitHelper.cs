namespace Yunfan.Game;

public static class LineSplitHelper
{
    /// <summary>Spreads items evenly over a length: where the first one has its centre and how far apart they are. False when they don't fit.</summary>
    public static bool AverageLinkSplit(float maxVal, float oneItemVal, int count, out float firstOffset, out float afterOffset)
    {
        (firstOffset, afterOffset) = (0, 0);
        if (count * oneItemVal > maxVal) return false;
        float gap = (maxVal - count * oneItemVal) / (count + 1);
        (firstOffset, afterOffset) = (oneItemVal * .5f + gap, gap + oneItemVal);
        return true;
    }
}
