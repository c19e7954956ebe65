namespace Yunfan.Engine;

/// <summary>
/// Collects young garbage in frames that have time to spare. Left alone, the runtime does it when much is being made, and so adds its
/// milliseconds to the very frames that open a page.
/// </summary>
sealed class IdleCollector
{
    const long Enough = 3 << 20;
    static readonly TimeSpan idle = TimeSpan.FromMilliseconds(4);

    long madeBefore;

    /// <summary>Called when a frame's work is done, with the time that it took.</summary>
    public void After(TimeSpan work)
    {
        long made = GC.GetTotalAllocatedBytes();
        if (work > idle || made - madeBefore < Enough) return;
        madeBefore = made;
        GC.Collect(0, GCCollectionMode.Forced, blocking: false);
    }
}
