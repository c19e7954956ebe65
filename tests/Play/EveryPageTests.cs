using Table;
using Yunfan.Engine;
using Yunfan.Game;
using Yunfan.Server;

namespace Yunfan.Tests;

[Collection(ClientCollection.Name)]
public sealed class EveryPageTests : IDisposable
{
    /// <summary>Pixels that an outline may lose.</summary>
    const float Slack = 4;

    readonly GameRun run = new();

    public void Dispose() => run.Dispose();

    /// <summary>What pages that show one thing of many are opened with.</summary>
    static readonly Dictionary<string, object[]> arguments = new()
    {
        ["ItemTipPanel"] = [101018], ["ItemTipPanel2"] = [112], ["ItemUsePanel"] = [101059], ["ItemUseSelectItem"] = [101072],
        ["AccessUI"] = [101035], ["MergeUI"] = [211005],
        ["ItemUseSelectPerson"] = [101073], ["RoleDetailsDescUI"] = [new RoleDetailsVo(5, new() { id = 5 })],
        ["ItemUseSelectSure"] = [22, 1L, 0, 201002],
        ["BuildingUnlockUI"] = [new List<BuildingUnlockInfo> { new(302, 0, 0), new(102, 0, 0) }],
    };

    /// <summary>Lets one building of each kind stand in the city, for the pages that show a building.</summary>
    Dictionary<string, object[]> BuildingArguments()
    {
        run.Server.Realm.Ask(realm =>
        {
            var player = realm.Players.Values.Single();
            player.State.City.Buildings.AddRange(new[] { 102, 106, 302, 304 }.Select(static id =>
                new BuildingState { Id = id, Template = id, Level = 2, Star = 6 }));
            player.PushCity();
            return true;
        });
        run.Until(() => First(304) != null, "the buildings stand");
        return new()
        {
            ["BuildingBusinessUI2022"] = Page(102), ["BuildingProductUI2022"] = Page(106), ["BuildingDecDetailUI2022"] = Page(302),
            ["BuildingDecStarUpUI2022"] = Page(304), ["BuildingDestroyUI"] = [First(304)], ["BuildingUpLevelSuccess2022"] = [First(102)],
            ["MunicipalHallMainUI"] = Page(201), ["MunicipalHallLevelUI"] = Page(201), ["MunicipalHallItemLevelSuccessUI"] = [6, 1],
            ["BuildingCityHallUI2022"] = Page(201), ["CityHallUpLevel2022"] = [2],
        };

        static LCCityBuildingVo First(int id) => LCModel.Instance.GetPlayerFirstBuildingByBuildingID(id, false);
        static object[] Page(int id) => [new BuildingFuncPageParam(First(id))];
    }

    /// <summary>Words that end at the edge of the screen or of what they stand in. Sideways lists and tickers cut theirs on purpose.</summary>
    static IEnumerable<string> CutTexts()
    {
        Pointer.Picture.Take();
        var cut = new List<string>();
        for (int i = 0; i < Pointer.Picture.Count; i++)
        {
            var item = Pointer.Picture[i];
            if (item.Graphic is not Label label || item.Quads == 0) continue;
            float left = MathF.Max(item.Clip.Left, 0), right = MathF.Min(item.Clip.Right, Screen.Width);
            if (item.Bounds.Left > left - Slack && item.Bounds.Right < right + Slack) continue;
            if (label.Node.GetInParents<ScrollRect>() is { Horizontal: true } || label.Node.GetInParents<NoticeMessageCtrl>() != null) continue;
            cut.Add($"cut: {label.Node.Path} '{label.Text}'");
        }
        return cut;
    }

    [Fact]
    public void Every_page_opens_and_closes_and_leaves_the_city_as_it_was()
    {
        run.Play("new-account");
        run.Pass(1);
        run.Problems.Clear();
        var before = UIManager.Instance._pagesDic.Keys.Order().ToArray();
        var buildings = BuildingArguments();

        List<string> bad = [];
        foreach (var row in TableDataManager.GetAll<TablePage>().Where(r => PageClasses.Create(r.ObjectCtrl) != null && !before.Contains(r.id)))
        {
            UIManager.Instance.OpenPage(row.id, buildings.GetValueOrDefault(row.id) ?? arguments.GetValueOrDefault(row.id, []));
            run.Pass(.7f);
            run.Problems.AddRange(CutTexts());
            UIManager.Instance.ClosePage(row.id);
            run.Pass(.7f);
            // A page may have asked the server for something.
            run.Until(() => !UIManager.Instance.isOpenPage(nameof(LoadingUI)), row.id + " got its answer");
            var left = UIManager.Instance._pagesDic.Keys.Except(before).ToArray();
            foreach (var page in left) UIManager.Instance.ClosePage(page);
            if (run.Problems.Count + left.Length > 0) bad.Add($"{row.id}: leaves [{string.Join(' ', left)}] {string.Join("\n", run.Problems)}");
            run.Problems.Clear();
        }
        Assert.True(bad.Count == 0, string.Join('\n', bad));
        Assert.Equal(before, UIManager.Instance._pagesDic.Keys.Order());
        Assert.All(before, id => Assert.True(UIManager.Instance.GetUIPage(id).sceneNode.ActiveInScene, id));
    }
}
