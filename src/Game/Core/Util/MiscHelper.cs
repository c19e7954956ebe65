namespace Yunfan.Game;

/// <summary>Two ints in one key, lists of groups laid flat, and labels that may be absent.</summary>
public static class MiscHelper
{
    /// <summary>The second int in the high half, the first in the low half.</summary>
    public static long CombineInteger(int a_, int b_) => (long)b_ << 32 | (uint)a_;

    public static void SplitLongToInteger(long input_, out int a_, out int b_) => (a_, b_) = ((int)input_, (int)(input_ >> 32));

    /// <summary>Notes that the group index1 has its last entry at index2; the list holds the size of each group.</summary>
    public static void SetIndexCount(List<int> indexList_, int index1_, int index2_)
    {
        if (indexList_ == null || index1_ < 0 || index2_ < 0) return;
        while (indexList_.Count <= index1_) indexList_.Add(0);
        indexList_[index1_] = index2_ + 1;
    }

    /// <summary>The place of entry index2 of group index1 when all groups stand one after another; -1 when it lies outside.</summary>
    public static int GetIndex(IReadOnlyList<int> indexList_, int index1_, int index2_) =>
        indexList_ == null || index1_ < 0 || index2_ < 0 || index1_ >= indexList_.Count || index2_ > indexList_[index1_] ? -1
        : index2_ + indexList_.Take(index1_).Sum();

    /// <summary>Shows the text, or hides its node.</summary>
    public static void SafeSetString(Label text, bool bEnable_, string str_)
    {
        if (!text) return;
        text.Node.Active = bEnable_;
        if (bEnable_) text.Text = str_;
    }
}
