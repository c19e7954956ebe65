namespace Yunfan.Game;

public class CityCollegeMainUIView : UIViewBase
{
    public ButtonScaler BtnReturn;
    public TabSelection tab;
    public CityCollegePageCheck PageCheck;
    public ExpandTipsCircularScrollView chapterList;
    public Animator animator;
    public Node PageChapter, RedPoint;
}

/// <summary>The college: the classes of one chapter on its first tab, the chapters on its second.</summary>
public class CityCollegeMainUI : UIPageRelateView<CityCollegeMainUIView>
{
    const int ClassesTab = 0, ChaptersTab = 1;

    int _curPage;
    CityCollegeClassVo _curCityCollegeClassVo;

    static CityCollegeModel Model => CityCollegeModel.Instance;
    static CityCollegeConfig Config => CityCollegeConfig.Instance;

    public override void OnShow(object[] args)
    {
        Model.FillFightList();
        CloseBy(view.BtnReturn);
        Listen(EventName.EVENT_COLLEGE_STARREWARD_CALLBACK, ShowRedPoint);
        view.tab.clickDelegate = OnTabIndexChange;
        view.chapterList.Init(FillChapter, (_, chapter) => OnChapterClick(chapter));
        ShowClass(Model.Replayed ?? ClassToGoOnWith());
        ShowRedPoint();
    }

    /// <summary>The next class. While its chapter is closed: the last one before it that lacks a star.</summary>
    static CityCollegeClassVo ClassToGoOnWith()
    {
        var next = Model.GetCurCityCollegeClassVo();
        if (next.Chapter == 1 || Config.IsChapterOpen(next.Chapter)) return next;
        var before = Config.GetDataVoByRank(next.Chapter - 1);
        return before.FindLast(static lesson => lesson.CanBeBettered) ?? before[^1];
    }

    void ShowRedPoint() => view.RedPoint.Active = Model.IsMainHaveReward();

    void ShowClass(CityCollegeClassVo lesson)
    {
        (_curCityCollegeClassVo, _curPage) = (lesson, -1);
        view.tab.SetTabIndex(ClassesTab);
        OnTabIndexChange(ClassesTab);
    }

    void OnTabIndexChange(int tab)
    {
        if (tab == _curPage) return;
        _curPage = tab;
        (view.PageCheck.Node.Active, view.PageChapter.Active) = (tab == ClassesTab, tab == ChaptersTab);
        if (tab == ChaptersTab) ShowChapters();
        else
        {
            view.PageCheck.Init(_curCityCollegeClassVo);
            view.animator.Play("CityCollegeMainJoinAnim");
        }
    }

    /// <summary>Those that the player has come to, and the first that is still closed.</summary>
    void ShowChapters()
    {
        int current = Model.GetCurCityCollegeClassVo().Chapter;
        view.chapterList.ShowList(Math.Min(Config.IsChapterOpen(current) ? current + 1 : current, Config.pChaptersList.Count));
        view.chapterList.JumpToIndex(current - 1);
        SlideIn(view.chapterList);
    }

    static void FillChapter(Node cell, int chapter) => cell.View<CityCollegePageChapterItem>().SetData(Config.pChaptersList[chapter - 1]);

    void OnChapterClick(int chapter)
    {
        var classes = Config.GetDataVoByRank(chapter);
        if (!CityCollegePageChapterItem.CanEnter(chapter)) TipsUIManager.Instance.Show("章节未开启");
        else if (!Config.CurChapterIsFinish(chapter)) ShowClass(Model.GetCurCityCollegeClassVo());
        else if (Config.CurChapterIsOver(chapter)) ShowClass(classes.Find(static lesson => lesson.CanBeBettered) ?? classes[^1]);
        else ShowClass(classes[^1]);
    }

    public override GuideTargetInfo GetGuideTargetByGuideName(E_GuideEnum guideEnum) =>
        guideEnum == E_GuideEnum.CityCollegeMainUI_Fight ? new(view.PageCheck.view.btnFight.Node) : base.GetGuideTargetByGuideName(guideEnum);
}

/// <summary>A chapter in the college's list: its stars, or what it takes to open it.</summary>
public class CityCollegePageChapterItem : UIViewBase
{
    public Image bg;
    public Label chapterNum, checkSliderText, descChapterLimit, descStarLimit, descLevelLimit;
    public ProgressBar checkSlider;
    public Node iconPerfect, redPoint, closed;

    static CityCollegeConfig Config => CityCollegeConfig.Instance;

    public static bool CanEnter(int chapter) => chapter == 1 || (Config.IsChapterOpen(chapter) && Config.CurChapterIsFinish(chapter - 1));

    public void SetData(TableCityCollegeChapter chapter)
    {
        int stars = Config.GetStarAllNumByRank(chapter.Id), before = chapter.Id - 1, level = UserDataModel.Instance.Level;
        bool isOpen = CanEnter(chapter.Id);
        bg.Sprite = SpriteManager.GetCityCollegeChapterItemBg(chapter.bgIconId);
        UIGray.SetGray(bg.Node, !isOpen);
        chapterNum.Text = $"第{chapter.Id}章";
        checkSliderText.Text = $"{stars}/{chapter.allStar}";
        checkSlider.SetPercentage((float)stars / chapter.allStar);
        (checkSlider.Node.Active, closed.Active) = (isOpen, !isOpen);
        iconPerfect.Active = stars >= chapter.allStar;
        redPoint.Active = CityCollegeModel.Instance.HasRewardIn(chapter.Id);

        ShowIf(descChapterLimit, !Config.CurChapterIsFinish(before), $"通关第{before}章");
        ShowIf(descLevelLimit, level < chapter.levelLimit, $"{level}/{chapter.levelLimit}级开启");
        ShowIf(descStarLimit, Config.GetStarAllNumByRank(before) < chapter.starLimit, $"第{before}章收集{chapter.starLimit}个");

        static void ShowIf(Label condition, bool isUnmet, string text) => (condition.Node.Active, condition.Text) = (isUnmet, text);
    }
}
