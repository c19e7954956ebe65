namespace Yunfan.Game;

/// <summary>Places in lists that begin again at their end.</summary>
public static class LoopListHelper
{
    /// <summary>How far an entry lies behind the marked one, around the end.</summary>
    public static int GetRealIndex(int curMarkIndex, int maxCount, int logicIndex)
    {
        if ((uint)curMarkIndex >= (uint)Math.Max(maxCount, 0) || (uint)logicIndex >= (uint)maxCount) return 0;
        return curMarkIndex - logicIndex + (curMarkIndex < logicIndex ? maxCount : 0);
    }

    /// <summary>An index beyond the end begins again, or stays on the last entry.</summary>
    public static int GetLoopIndex(int originIndex, int count, bool bLoop)
    {
        if (originIndex < 0 || count < 1) return 0;
        return originIndex < count ? originIndex : bLoop ? originIndex % count : count - 1;
    }
}
