using System.Numerics;
using static Yunfan.Game.GuideDefines.E_EventTriggerGuideId;

namespace Yunfan.Game;

// Pages, guides, and things that fly, float and sparkle.
public sealed partial class DebugCommands
{
    const int SampleItem = 101, SampleCount = 122, MostShown = 200;
    const float FlyTime = .5f;

    readonly List<long> gmCreateEffectUUIDList = [];
    Routine sampleRoutine;

    internal int EffectCount => gmCreateEffectUUIDList.Count;

    static GuideManager Guides => GuideManager.Instance;
    static IEnumerable<int> TriggerGuides => Enumerable.Range((int)SPGuide_BEGIN, SPGuide_END - SPGuide_BEGIN);

    // ---- Pages ----

    [DebugCommand] static string UIPrintAll() => Report(Pages.GetDebugInfo);
    [DebugCommand] static void UIClosePage(string page) => Pages.ClosePage(Need(Pages.GetUIPage(page), "这个界面没有打开").ID);
    [DebugCommand] static void UICloseCurrentPage() => Pages.ClosePage(Need(Pages.GetCurrentFocusPage(), "没有打开的界面").ID);

    /// <summary>With its sample, if it has one: the player is first given what that needs.</summary>
    [DebugCommand]
    void UIOpenPage(string page)
    {
        if (PageSamples.Of(page) is not { } samples) UIOpenPageWith(page, []);
        else
        {
            RequireLogin();
            Restart(ref sampleRoutine, samples.Open(page));
        }
    }

    /// <summary>With these numbers and words as its arguments, and no others.</summary>
    [DebugCommand]
    static void UIOpenPageWith(string page, string[] arguments)
    {
        Need(TableDataManager.GetById<TablePage>(page, false), $"没有界面{page}");
        object[] args = [.. arguments.Select(static word => int.TryParse(word, out int number) ? number : (object)word)];
        Need(Pages.OpenPage(page, args), $"界面{page}现在无法打开");
    }

    /// <summary>The colour shows where nothing else is drawn.</summary>
    [DebugCommand]
    static void UISetBGColor(string color)
    {
        RequireColor(color);
        Screen.Background = Color.Parse("#" + color);
    }

    static void RequireColor(string color) => Require(color.Length is 6 or 8 && color.All(char.IsAsciiHexDigit), "颜色应写作rrggbb或rrggbbaa");

    [DebugCommand(InGame = true)]
    static void JumpToSystem(int jumpType)
    {
        Require(JumpManager.Exists(jumpType), "没有这个跳转");
        Require(JumpManager.Instance.Jump(jumpType), "这个跳转现在不通");
    }

    [DebugCommand]
    static void ShowSpriteList(string atlas)
    {
        Require(SpriteManager.GetAtlasSpriteListByAtlasName(atlas, []), $"没有图集{atlas}");
        (Pages.GetUIPage<MiscSpritePreviewUI>() ?? (MiscSpritePreviewUI)Pages.OpenPage(nameof(MiscSpritePreviewUI))).ShowSpriteList(atlas);
    }

    [DebugCommand] static void TestReturnShowMainUI() => ShowMainUI(true);
    [DebugCommand] static void TestReturnHideMainUI() => ShowMainUI(false);

    static void ShowMainUI(bool show) => Need(Pages.GetUIPage<MainUI>(), "主界面没有打开").sceneNode.Active = show;

    // ---- Guides ----

    [DebugCommand] static void ControlCloseGuide() => Guides.StopGuide();
    [DebugCommand] static void ControlCloseMTGuide() => MTGuideMgr.Instance.StopGuide();
    [DebugCommand] static void ControlCloseStory() => Guides.StopStory();

    [DebugCommand]
    static void ControlCloseScreenHightLightCutOff()
    {
        ScreenHighlightHelper.Instance.TurnOff(E_SystemID.COUNT, 0, 0);
        ScreenCutoffHelper.Instance.TurnOff(E_SystemID.COUNT);
    }

    [DebugCommand]
    static void HightLightOn(bool on, float x = 0, float y = 0, float width = 0, float height = 0)
    {
        if (on) ScreenHighlightHelper.Instance.TurnOn(E_SystemID.GM, new Vector2(x, y), new(width, height), .6f, .5f, .5f);
        else ScreenHighlightHelper.Instance.TurnOff(E_SystemID.GM, 0, 0);
    }

    [DebugCommand(InGame = true)]
    static void PlayGuide(int guideId)
    {
        Need(GuideConfig.Instance.GetGuideHelp(guideId), "没有这个引导");
        Require(Guides.PlayGuide(guideId, bForce: true), "这个引导现在无法开始");
    }

    [DebugCommand]
    static string ShowGuide() => Guides.IsGuiding() ? $"正在引导【{Guides.GetDoingGuideID()}】，在第【{Guides.GetDoingGuideStepIndex()}】步" : "当前无引导";

    [DebugCommand]
    static string TriggerGuidePrintAll() =>
        "功能引导 状态" + Green + string.Concat(TriggerGuides.Where(GuideManager.IsEventTriggerGuideSaved).Select(static id => $"引导【{id}】：引导完成\n"));

    [DebugCommand(InGame = true)]
    static void TriggerGuideRemove(int guideId)
    {
        RequirePositive(guideId);
        SettingProxy.Instance.SendSetting(SettingProxy.SettingEnum.ConditionGuide, guideId, "0");
    }

    [DebugCommand(InGame = true)]
    static void TriggerGuideClear()
    {
        foreach (int id in TriggerGuides) TriggerGuideRemove(id);
    }

    // ---- Rewards and flights ----

    [DebugCommand(InGame = true)] static void ShowItemAwardUI(int count = 1) => TipsUIManager.Instance.ShowAwardPageUI(SampleAwards(count, 0));

    [DebugCommand(InGame = true)]
    static void ChapterRevenue(int count, int exp = 0) => TipsUIManager.Instance.ShowAwardPageUI(SampleAwards(count, exp), true);

    static List<ItemInfo> SampleAwards(int count, int exp)
    {
        RequireCount(count, MostShown);
        List<ItemInfo> awards = [.. Enumerable.Range(0, count).Select(static _ => new ItemInfo(SampleItem, SampleCount))];
        if (exp > 0) awards.Add(new(EXP_ITEM_ID, exp));
        return awards;
    }

    [DebugCommand]
    static void FlyItem(int flyType, int itemId, int count)
    {
        Need(TableDataManager.GetById<TableItems>(itemId, false), "没有这个道具");
        RequirePositive(count);
        switch (flyType)
        {
            case 1: UIItemFlyManager.FlyWind(itemId, count, default); break;
            case 2: UIItemFlyManager.FlyWindSpecificWindDegree(itemId, 1, default, .5f, .5f); break;
            case 3: UIItemFlyManager.Fly(itemId, count, FlyTime); break;
            case 4: UIItemFlyManager.FlyBezier(new() { [itemId] = count }, default); break;
            case 5: UIItemFlyManager.FlyMoney(Money(), FlyTime, count, default); break;
            case 6: UIItemFlyManager.AddMoney(Money(), FlyTime, count, default); break;
            default: throw new Refusal("飞行类型应为1到6");
        }

        MONEY_TYPE Money() =>
            MoneyItems.KindOf(itemId) ?? throw new Refusal($"没有这种道具对应的货币类型（GlobalConst.ItemIdToMoneyType()），propId={itemId}");
    }

    [DebugCommand]
    static void HpChange(int id, int value, int times = 1)
    {
        RequireCount(times, MostShown);
        var origin = Need(GMTools.Instance.Overlay, "没有测试面板").tsfMiscMark.Position;
        for (int i = 0; i < times; i++) HPChangeMgr.Instance.CreateHPChange(new(origin, id, 0, value, GMOverlay.SortingOrder + 10));
    }

    // ---- Effects ----

    [DebugCommand]
    void EffectCreateByResID(int resId, int layer = 0)
    {
        Need(TableDataManager.GetById<TableResource>(resId, false), "没有这个资源");
        CreateEffect(ZOEffectContext.Get().SetDataByResID(resId, sortingOrder: Math.Max(layer, 0), specificCanvasSortingOrder: layer > 0));
    }

    [DebugCommand]
    void EffectCreateByEffectID(int effectId, int layer = 0)
    {
        Require(ZOEffectConfig.Instance.HasEffect(effectId), "没有这个特效");
        CreateEffect(ZOEffectContext.Get().SetDataByEffectID(effectId, sortingOrder: Math.Max(layer, 0), specificCanvasSortingOrder: layer > 0));
    }

    void CreateEffect(ZOEffectContext context)
    {
        long uuid = ZOEffectMgr.Instance.CreateEffect(context);
        context.Release();
        Require(uuid != 0, "没有这个特效");
        gmCreateEffectUUIDList.Add(uuid);
    }

    [DebugCommand]
    void EffectClearTestEffect()
    {
        ZOEffectMgr.Instance.RemoveEffect(gmCreateEffectUUIDList);
        gmCreateEffectUUIDList.Clear();
    }

    // ---- Clips ----

    /// <summary>On the first animator of a node, which is named as in a tour. The log shows the events that come.</summary>
    [DebugCommand]
    static void PlayClip(string node, string clip)
    {
        var animator = Need(Tour.Find(node)?.GetInChildren<Animator>(), $"{node}没有动画");
        var player = animator.Node.GetOrAdd<AnimatorHelperCtrl>();
        Need(animator.ClipOf(clip), $"没有动画{clip}，这里有：{string.Join('、', player.GetAnimationClipNames())}");
        player.PlayAnimation(clip);
    }
}
