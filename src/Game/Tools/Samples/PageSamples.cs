using System.Collections;

namespace Yunfan.Game;

/// <summary>
/// What the pages of one area are opened with, by "client UIOpenPage" and by the test of all pages. Pages that no class of this kind names are
/// opened without arguments.
/// </summary>
public abstract class PageSamples
{
    /// <summary>The arguments by page. They are asked for just before the page opens, after <see cref="SetUp"/>.</summary>
    public abstract Dictionary<string, Func<object[]>> Pages { get; }

    /// <summary>Gives the player what these pages show and he lacks. It changes his saved game, as all GM texts do.</summary>
    public virtual IEnumerator SetUp() => GMTools.Ask();

    public static IEnumerable<PageSamples> All =>
        from type in typeof(PageSamples).Assembly.GetTypes()
        where type.IsPublic && type.IsSubclassOf(typeof(PageSamples))
        select (PageSamples)Activator.CreateInstance(type);

    /// <summary>All areas, and last the pages that need no samples.</summary>
    public static IEnumerable<PageSamples> OfEveryPage => All.Append(new Plain());

    /// <summary>Null for a page that needs none.</summary>
    public static PageSamples Of(string page) => All.FirstOrDefault(area => area.Pages.ContainsKey(page));

    public IEnumerator Open(string page)
    {
        yield return SetUp();
        UIManager.Instance.OpenPage(page, Pages[page]());
    }

    // ---- What set-ups share: each asks only for what is missing ----

    protected static List<PersonVo> Heroes => PersonModel.Instance.GetPersonList();

    /// <summary>His newest hero of this template at this level or above; null for none.</summary>
    protected static PersonVo Hero(int template, int level = 1) =>
        Heroes.Where(hero => hero.personId == template && hero.GetCurLevel() >= level).MaxBy(static hero => hero.id);

    protected static LCCityBuildingVo Building(int id) => LCModel.Instance.GetPlayerFirstBuildingByBuildingID(id, false);

    protected static IEnumerator Unless(bool isThere, params string[] texts) => GMTools.Ask(isThere ? [] : texts);

    protected static IEnumerator Own(params (int Item, long Count)[] items) => GMTools.Ask(
        [.. items.Where(static item => BagConfig.Instance.GetItemNum(item.Item) < item.Count)
            .Select(static item => $"item add {item.Item} {item.Count}")]);

    protected static IEnumerator Build(int id, int level = 1, int star = 0) => Unless(Building(id) != null, $"build add {id} {level} {star}");
    protected static IEnumerator JoinAlliance(int id) => Unless(CampModel.Instance.HasCamp, $"alliance join {id}");

    protected static IEnumerator FillTeam(int level) =>
        Unless(PersonModel.Instance.GetFightData(0).Count(hero => hero?.GetCurLevel() >= level) == HeroRules.TeamSize, $"hero team {level}");

    sealed class Plain : PageSamples
    {
        public override Dictionary<string, Func<object[]>> Pages
        {
            get
            {
                var named = All.SelectMany(static area => area.Pages.Keys).ToHashSet();
                return TableDataManager.GetAll<TablePage>()
                    .Where(row => !named.Contains(row.id) && PageClasses.Has(row.ObjectCtrl))
                    .ToDictionary(static row => row.id, static Func<object[]> (_) => static () => []);
            }
        }
    }
}
