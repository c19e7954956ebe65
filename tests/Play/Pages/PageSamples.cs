using Table;
using Yunfan.Game;

namespace Yunfan.Tests;

/// <summary>
/// What the pages of one area are opened with in <see cref="EveryPageTests"/> and <see cref="PageAlbum"/>. Each area has one class of
/// this kind beside its tests.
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

/// <summary>The pages that no area has samples for are opened without arguments.</summary>
public sealed class PlainPageSamples : PageSamples
{
    public override Dictionary<string, Func<object[]>> Pages
    {
        get
        {
            var named = All.Where(area => area is not PlainPageSamples).SelectMany(area => area.Pages.Keys).ToHashSet();
            return TableDataManager.GetAll<TablePage>()
                .Where(row => !named.Contains(row.id) && PageClasses.Create(row.ObjectCtrl) != null)
                .ToDictionary(row => row.id, Func<object[]> (_) => () => []);
        }
    }
}
