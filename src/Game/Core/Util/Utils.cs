using System.Numerics;

namespace Yunfan.Game;

/// <summary>Small helpers that the pages and systems of all features share.</summary>
public static partial class Utils
{
    // ---- Text ----

    /// <summary>Fills the format; a format that does not fit its arguments comes back as it is.</summary>
    public static string FormatString(string format, params object[] args)
    {
        try { return string.Format(format, args); }
        catch (FormatException) { return format; }
    }

    /// <summary>Appends the pieces of a rich text, each of about the given length and each complete in its colours.</summary>
    public static void SafeSliceString(string inStr_, int expectOneStrLength_, bool bJustFirstSlice_, List<string> outStrList_)
    {
        if (string.IsNullOrEmpty(inStr_) || outStrList_ == null || expectOneStrLength_ <= 0) return;
        var slices = RichTextSlicer.Slice(inStr_, expectOneStrLength_);
        outStrList_.AddRange(bJustFirstSlice_ ? slices.Take(1) : slices);
    }

    /// <summary>The beginning of a rich text.</summary>
    public static string SafeSliceStringSummary(string inStr_, int expectSummaryLen_) =>
        string.IsNullOrEmpty(inStr_) || expectSummaryLen_ <= 0 ? "" : RichTextSlicer.Slice(inStr_, expectSummaryLen_).First();

    // ---- Numbers ----

    /// <summary>Cut to two decimals, not rounded.</summary>
    public static float GetFloat2(float f) => (int)(f * 100) / 100f;
    public static float GetFloat1(float f) => (int)(f * 10) / 10f;

    /// <summary>The bearing of a direction in degrees, clockwise from straight up, cut to two decimals.</summary>
    public static float getAngle(float x, float y) => GetFloat2((float.RadiansToDegrees(-MathF.Atan2(y, x)) + 90 + 360) % 360);
    public static float getAngle(Vector2 dir) => getAngle(dir.X, dir.Y);

    /// <summary>The bearing in the ground plane.</summary>
    public static float getAngle(Vector3 dir) => getAngle(dir.X, dir.Z);

    public static Vector2 CalculateReflectVector(Vector2 inDir_, Vector2 normalDir_) =>
        Vector2.Reflect(Vector2.Normalize(inDir_), Vector2.Normalize(normalDir_));

    /// <summary>Splits a total into nearly equal parts: so many get the average, the others one more.</summary>
    public static void IntelliSplitIntegerToList(int inNum_, int count_, out int outAverSmallNum_, out int outSmallCount_)
    {
        (outAverSmallNum_, outSmallCount_) = (inNum_, count_);
        if (inNum_ >= 1 && count_ >= 2) (outAverSmallNum_, outSmallCount_) = (inNum_ / count_, count_ - inNum_ % count_);
    }

    /// <summary>Compares entry by entry; where one list is the beginning of the other, the longer one is larger.</summary>
    public static int CompareMultiIntList(List<int> AList_, List<int> BList_) =>
        Math.Sign(((ReadOnlySpan<int>)[.. AList_ ?? []]).SequenceCompareTo([.. BList_ ?? []]));

    public static int CompareMultiIntList(int A1_, int A2_, int A3_, int B1_, int B2_, int B3_) =>
        (A1_, A2_, A3_).CompareTo((B1_, B2_, B3_));

    // These two take well-formed texts only.
    public static float[] SplitStrToFloatArr(string src, string sep) => Array.ConvertAll(src.Split(sep), s => s == "" ? 0 : float.Parse(s));
    public static int[] SplitStrToIntArr(string src, string sep) => Array.ConvertAll(src.Split(sep), s => s == "" ? 0 : int.Parse(s));

    public static Vector3 ArrayFloatToVector3(float[] floatList_, Vector3 defaultVal_) =>
        floatList_ is [var x, var y, var z] ? new(x, y, z) : defaultVal_;

    // ---- Chance ----

    static bool seeded;

    /// <summary>From 0 to 1, both included. The first call gives the shared generator a fresh beginning for everybody.</summary>
    public static float GetRandomValue()
    {
        if (seeded) return SharedRandom.Value;
        SharedRandom.InitState(GetTimeStamp());
        seeded = true;
        Singletons.Made(static () => seeded = false);
        return SharedRandom.Value;
    }

    /// <summary>True with a probability of chance out of max.</summary>
    public static bool IsRandomEffect(int chance, int max) => chance >= max || (chance >= 1 && MathF.Floor(GetRandomValue() * max) < chance);
}
