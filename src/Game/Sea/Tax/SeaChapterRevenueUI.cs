namespace Yunfan.Game;

public class SeaChapterRevenueUIView : UIViewBase
{
    public ButtonScaler btn_Close, btnReward, btnQuickFight;
    /// <summary>The children of the second are the areas' mists, each named by its area.</summary>
    public Node waveCloud, lockCloud;
    public RevenueBox income;
    public Label occupiedNum;
}

/// <summary>Where the tax comes from: the open areas of the sea send pieces of it into the box.</summary>
public class SeaChapterRevenueUI : UIPageRelateView<SeaChapterRevenueUIView>
{
    const float WaveWay = 255, MistGrowth = 1.5f, MistFadeTime = 1;

    readonly List<Node> openedMistList = [];
    float localTime;

    static SeaModel Model => SeaModel.Instance;
    float popEffCd => openedMistList.Count switch { 1 => 3, 2 => 2.5f, _ => 2 };

    public override void OnShow(object[] args)
    {
        CloseBy(view.btn_Close);
        view.btnReward.onClick = static () => UIManager.Instance.OpenPage(nameof(SeaChapterRevenueRewardUI));
        view.btnQuickFight.onClick = static () => UIManager.Instance.OpenPage(nameof(SeaChapterRevenueQuickFightUI));
        view.occupiedNum.Text = Model.GetFinishChapterCount().ToString();
        foreach (var wave in view.waveCloud.Children) Drift(wave);
        openedMistList.Clear();
        foreach (var mist in view.lockCloud.Children)
        {
            mist.Active = !Model.IsAreaOpened(int.Parse(mist.Name));
            if (!mist.Active) openedMistList.Add(mist);
        }
        Listen(EventName.EVENT_SEA_CHAPTER_OPEN_AREAMIST, LiftMist);
        Listen(EventName.EVENT_SEA_CHAPTER_REVENUE_AWARD_UPDATE, ShowBox);
        ShowBox();
    }

    void ShowBox() => view.income.ShowFilling(Model.IdlePart);

    static void Drift(Node wave)
    {
        wave.KillTweens();
        wave.LocalPosition = wave.LocalPosition with { X = -WaveWay };
        wave.MoveToX(WaveWay, SharedRandom.Range(6, 12), Ease.Linear).OnComplete(() => Drift(wave));
    }

    void LiftMist(int area)
    {
        if (view.lockCloud.Find(area.ToString()) is not { } mist) return;
        mist.ScaleTo(MistGrowth, MistFadeTime / 2);
        mist.GetOrAdd<CanvasGroup>().FadeTo(0, MistFadeTime).OnComplete(() => mist.Active = false);
    }

    public override void OnFrame()
    {
        base.OnFrame();
        if ((localTime += Clock.Delta) < popEffCd || openedMistList.Count == 0) return;
        localTime = 0;
        ShowBox();      // it fills by time alone
        view.income.PopTax(openedMistList[SharedRandom.Range(0, openedMistList.Count)].Box.AnchoredPosition + new System.Numerics.Vector2(69, 43));
    }

    public override int GetInsideLogicalPosition() => TaskModel.Instance.CurrentMainTask is { isFinish: true } ? 1 : 0;

    public override GuideTargetInfo GetGuideTargetByGuideName(E_GuideEnum guideEnum) => guideEnum switch
    {
        E_GuideEnum.SeaChapterRevenueUIReward => new(view.btnReward.Node),
        E_GuideEnum.SeaChapterRevenueUIReturn => new(view.btn_Close.Node),
        _ => base.GetGuideTargetByGuideName(guideEnum),
    };
}

/// <summary>One of four looks of mist, by chance.</summary>
public sealed class SeaChapterRevenueUIMist : Component
{
    protected override void OnCreated() => Get<Image>().Sprite = SpriteManager.GetSeaChapterRevenueSprite($"MistCloud_{SharedRandom.Range(1, 5)}");
}
