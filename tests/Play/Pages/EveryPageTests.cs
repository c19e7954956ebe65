namespace Yunfan.Tests;

public sealed class EveryPageTests : PlayTest
{
    /// <summary>Pixels that an outline may lose.</summary>
    const float Slack = 4;

    public static TheoryData<string> Areas => [.. PageAreas.All.Select(area => area.GetType().Name)];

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
            if (item.Bounds.Right < left || item.Bounds.Left > right) continue;     // it has slid away as a whole
            bool isOnMap = label.Node.GetInParents<SCMgr>() || label.Node.GetInParents<LCCityCtrl>() || label.Node.GetInParents<EditorCanvas>();
            if (isOnMap) continue;      // a map goes on beyond the screen
            if (label.Node.GetInParents<ScrollRect>() is { Horizontal: true } || label.Node.GetInParents<NoticeMessageCtrl>() != null) continue;
            cut.Add($"cut: {label.Node.Path} '{label.Text}'");
        }
        return cut;
    }

    /// <summary>Only the running page tells which of its buttons show together. The gallery shows every kind.</summary>
    static IEnumerable<string> RivalMainButtons(string page)
    {
        if (page == nameof(WidgetGalleryUI) || UIManager.Instance.GetUIPage(page) is not { } open) return [];
        var amber = open.sceneNode.GetAllInChildren<Image>().FindAll(IsAmberButton);
        return amber.Count > 1 ? amber.Select(face => $"one of several amber buttons: {face.Node.Name}").Distinct() : [];
    }

    static bool IsAmberButton(Image face) => face.Sprite?.Name is "btn_amber" or "btn_small_amber" && face.Get<ButtonScaler>();

    /// <summary>A lesson's step may speak without pointing at anything. A page that answers for its own widgets must not swallow that.</summary>
    static IEnumerable<string> MuteLessons(string page) =>
        UIManager.Instance.GetUIPage(page) is { } open && !open.GetGuideTargetByGuideName(GuideConfig.E_GuideEnum.MainUINothing).pRectTransform
            ? ["no lesson can speak here"] : [];

    /// <summary>What is wrong with the page as it stands. What still slides, fades or pops in is looked at again.</summary>
    List<string> FaultsOf(string page)
    {
        static List<string> Look(string page) => UIManager.Instance.GetUIPage(page) is { } open
            ? [.. CutTexts(), .. RivalMainButtons(page), .. Legibility.Faults(open.sceneNode)] : [];
        if (Look(page) is []) return [];
        game.Pass(1.3f, frame: .05f);
        return Look(page);
    }

    /// <summary>The strangers and the radar's echoes are others each time, and the books stay where the reader has scrolled them.</summary>
    static readonly string[] neverTheSame = [nameof(FriendFindUI), nameof(PvpRankSearchUI), nameof(PersonReadBookUI)];

    /// <summary>What a page shows elsewhere when it was open while the window got this height than when it opens in such a window.</summary>
    IEnumerable<string> ResizeFaults(string page, Func<object[]> arguments, int height)
    {
        var right = SeenAfter(height);
        return SeenAfter(height == 1280 ? 1600 : 1280).FaultsAgainst(right);

        Sight SeenAfter(int formerHeight)
        {
            var before = UIManager.Instance._pagesDic.Keys.ToArray();
            Screen.Resize(720, formerHeight);
            SharedRandom.InitState(1);
            UIManager.Instance.OpenPage(page, arguments());
            game.Pass(2, .2f);
            Screen.Resize(720, height);
            game.Pass(.5f, .1f);
            var seen = new Sight(UIManager.Instance.GetUIPage(page)?.sceneNode ?? new("Nothing"));
            foreach (var open in UIManager.Instance._pagesDic.Keys.Except(before).ToArray()) UIManager.Instance.ClosePage(open);
            game.Pass(.5f, .1f);
            return seen;
        }
    }

    [Theory, MemberData(nameof(Areas))]
    public void Every_page_opens_and_closes_and_leaves_the_game_as_it_was(string area)
    {
        game.EnterAsVeteran();
        game.Pass(2);
        var samples = PageAreas.All.First(a => a.GetType().Name == area);
        game.SetUp(samples);
        UIManager.Instance.ClosePage(nameof(ToastTipUI));
        var before = UIManager.Instance._pagesDic.Keys.Order().ToArray();

        List<string> bad = [.. samples.Pages.Keys.Intersect(before).SelectMany(page => FaultsOf(page).Select(fault => $"{page}: {fault}"))];
        foreach (var (page, arguments) in samples.Pages.Where(p => !before.Contains(p.Key)))
        {
            UIManager.Instance.OpenPage(page, arguments());
            game.Pass(.7f);
            game.Shoot("page-" + page);
            List<string> faults = [.. MuteLessons(page)];
            foreach (var _ in PageTabs.Walk(game, page, .5f, .05f)) faults.AddRange(FaultsOf(page));
            UIManager.Instance.ClosePage(nameof(ToastTipUI));      // a locked tab says why
            UIManager.Instance.ClosePage(page);
            game.Pass(.7f);
            var left = UIManager.Instance._pagesDic.Keys.Except(before).ToArray();
            foreach (var other in left) UIManager.Instance.ClosePage(other);
            faults.AddRange([.. left.Select(other => $"leaves {other} open"), .. game.TakeProblems().Distinct()]);
            bad.AddRange(faults.Select(fault => $"{page}: {fault}"));
        }
        bad.AddRange(
            from sample in samples.Pages
            where !before.Contains(sample.Key) && !neverTheSame.Contains(sample.Key)
            from height in (int[])[1600, 1280]
            from fault in ResizeFaults(sample.Key, sample.Value, height)
            select $"{sample.Key}, resized to {height}: {fault}");
        Assert.True(bad.Count == 0, string.Join('\n', bad.Distinct()));
        Assert.Equal(before, UIManager.Instance._pagesDic.Keys.Order());
        Assert.All(before, id => Assert.True(UIManager.Instance.GetUIPage(id).sceneNode.ActiveInScene, id));
    }
}
