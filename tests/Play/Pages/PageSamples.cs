namespace Yunfan.Tests;

/// <summary>
/// What the pages of one area are opened with in <see cref="EveryPageTests"/>. Each area has one class of this kind beside its
/// tests; pages that no class names are opened without arguments.
/// </summary>
public abstract class PageSamples
{
    /// <summary>The arguments by page. They are asked for just before the page opens, after <see cref="SetUp"/>.</summary>
    public abstract Dictionary<string, Func<object[]>> Pages { get; }

    /// <summary>Gives the player, who stands in his city, what these pages show.</summary>
    public virtual void SetUp(GameRun game) { }

    public static IEnumerable<PageSamples> All =>
        from type in typeof(PageSamples).Assembly.GetTypes()
        where type.IsSubclassOf(typeof(PageSamples)) && !type.IsAbstract
        select (PageSamples)Activator.CreateInstance(type);
}
