namespace Yunfan.Game;

public class CityCollegePageCheckView : UIViewBase
{
    public ButtonScaler btnSweep, btnRank, btnReward, btnTips, btnFight;
    public ItemCellRow itemsPopUp;
    public Image picture;
    public Label curCheckNum, className, recommendPower, checkDesc2, checkDesc3, mainRemainTimes, checkInfo, checkSliderText;
    public Label nextOpenStarText, nextOpenCityLevelText;
    public ProgressBar checkSlider;
    public Node nextInfoRect, nextOpenStarObj, nextOpenCityLevelObj, nextOpenOverObj, checkFullfillBar;
    public Node checkItemList, rewardListCtrl, star1, star2, star3, RewardRedPoint;
}

/// <summary>A chapter of the college: its classes, the stars of the selected one, and the chests of its goals.</summary>
public sealed class CityCollegePageCheck : PageWidget<CityCollegePageCheckView>
{
    const int RulesWord = 13500007;
    const float ConditionsHeading = 50, ConditionLine = 30;

    CityCollegeClassVo curClickData;

    static CityCollegeModel Model => CityCollegeModel.Instance;
    static CityCollegeConfig Config => CityCollegeConfig.Instance;

    /// <summary>The city's level that a fight takes. The first chapter has none of its own and takes the second's.</summary>
    int NeededLevel => Config.pChaptersList[Math.Max(curClickData.Chapter - 1, 1)].levelLimit;

    public void Init(CityCollegeClassVo lesson)
    {
        curClickData = lesson;
        view.btnSweep.onClick = static () =>
            CityClimbTowerSweepUI.Offer(Config.GetCityCollegeClassVoByLayer(Model.Cleared), Model.GetFreeSweepCount());
        view.btnRank.onClick = static () => UIManager.Instance.OpenPage(nameof(CityCollegeRankUI));
        view.btnReward.onClick = static () => UIManager.Instance.OpenPage(nameof(CityCollegeRewardUI));
        view.btnTips.onClick = static () => UIManager.Instance.OpenPage(nameof(KillsCityTipsUI), RulesWord);
        view.btnFight.onClick = OnBtnFightClick;
        listeners.Clear();
        listeners.On(EventName.EVENT_COLLEGE_SWEEP_CALLBACK, SetData).On(EventName.EVENT_COLLEGE_STARREWARD_CALLBACK, SetData)
            .On(EventName.EVENT_COLLEGE_GETREWARD_CALLBACK, SetData);
        SetData();
    }

    void SetData()
    {
        ShowClass();
        ShowChapter();
        ShowConditions();
        view.mainRemainTimes.Text = CityClimbTowerSweepUI.SweepsLeftText(Model.GetFreeSweepCount());
        view.btnSweep.Available = Model.Cleared > 0 && Model.GetFreeSweepCount() > 0;
        view.RewardRedPoint.Active = Model.HasStageReward();
        view.btnFight.Available = WhyNoFight() == null;
    }

    void ShowClass()
    {
        var (lesson, result) = (curClickData, curClickData.cityCollegeServerVo);
        view.curCheckNum.Text = $"{lesson.Chapter}-{lesson.Place}关";
        view.className.Text = lesson.table.name;
        view.recommendPower.Text = NumberUtil.Short(lesson.table.recommendPower);
        view.itemsPopUp.Show(lesson.itemList);
        view.checkDesc2.Text = string.Join("，", lesson.MixTexts());
        view.checkDesc3.Text = lesson.table.bossDesc;
        view.star1.Active = result is { conditionWin: true };
        view.star2.Active = result is { conditionPersonType: true };
        view.star3.Active = result is { conditionLive: true };
    }

    void ShowChapter()
    {
        var classes = Config.GetDataVoByRank(curClickData.Chapter);
        int stars = Config.GetStarAllNumByRank(curClickData.Chapter), allStars = CollegeRules.StarsOfAClass * classes.Count;
        view.picture.Sprite = SpriteManager.GetCityCollegeChapterItemBg(Config.pChaptersList[curClickData.Chapter - 1].bgIconId);
        view.checkSlider.SetPercentage((float)stars / allStars);
        view.checkSliderText.Text = $"({stars}/{allStars})";
        view.checkFullfillBar.Active = stars == allStars;
        view.checkItemList.ShowCopies<CityCollegePageCheckItem>(classes.Count,
            (item, index) => item.SetData(classes[index], classes[index] == curClickData, OnClassClick));
        view.rewardListCtrl.ShowCopies<CityCollegeRewardBoxCtrl>(CollegeRules.GoalsOfAChapter, (box, index) => box.SetData(curClickData, index + 1));
    }

    /// <summary>What the player still lacks for the next chapter.</summary>
    void ShowConditions()
    {
        var next = Config.pChaptersList.ElementAtOrDefault(curClickData.Chapter);
        view.nextInfoRect.Active = next != null;
        if (next == null) return;
        int stars = Config.GetStarAllNumByRank(curClickData.Chapter), level = UserDataModel.Instance.Level;
        var lessons = Config.GetDataVoByRank(curClickData.Chapter);
        view.checkInfo.Text = Lacking(lessons.Count(static lesson => lesson.cityCollegeServerVo != null), lessons.Count);
        view.nextOpenStarText.Text = Lacking(stars, next.starLimit);
        view.nextOpenCityLevelText.Text = Lacking(level, next.levelLimit);
        view.nextOpenStarObj.Active = stars < next.starLimit;
        view.nextOpenCityLevelObj.Active = level < next.levelLimit;
        view.nextOpenOverObj.Active = !Config.CurChapterIsFinish(curClickData.Chapter);
        int lines = new[] { view.nextOpenStarObj, view.nextOpenCityLevelObj, view.nextOpenOverObj }.Count(static line => line.Active);
        view.nextInfoRect.Active = lines > 0;
        view.nextInfoRect.Box.Height = ConditionsHeading + lines * ConditionLine;

        static string Lacking(int owned, int needed) => $"<color=#EE4343>{owned}/</color><color=#07FF00>{needed}</color>";
    }

    /// <summary>A tap selects the class and goes straight on to its fight.</summary>
    void OnClassClick(CityCollegeClassVo lesson)
    {
        if (lesson.HasAllStars)
        {
            TipsUIManager.Instance.Show("该关卡已满星");
            return;
        }
        curClickData = lesson;
        SetData();
        OnBtnFightClick();
    }

    string WhyNoFight()
    {
        if (curClickData.Id > Model.layerId) return "需先通过上一关卡";
        if (curClickData.HasAllStars) return "当前关已满星";
        return UserDataModel.Instance.Level < NeededLevel ? $"请提升城市到{NeededLevel}级" : null;
    }

    void OnBtnFightClick()
    {
        if (WhyNoFight() is { } why)
        {
            TipsUIManager.Instance.Show(why);
            return;
        }
        Model.Replayed = curClickData.Id < Model.layerId ? curClickData : null;
        UIManager.Instance.OpenPage(nameof(CityCollegeBattleUI), curClickData.Chapter, curClickData);
    }
}

/// <summary>A class among those of its chapter.</summary>
public sealed class CityCollegePageCheckItem : Component
{
    public Label checkNum;
    public MiscStars stars;
    public Node select, locked;

    public void SetData(CityCollegeClassVo lesson, bool isSelected, Action<CityCollegeClassVo> picked)
    {
        checkNum.Text = $"{lesson.Chapter}-{lesson.Place}";
        stars.SetMaxStar(CollegeRules.StarsOfAClass);
        stars.SetStar(lesson.Stars);
        select.Active = isSelected;
        locked.Active = lesson.Id > CityCollegeModel.Instance.layerId;
        stars.Node.Active = !locked.Active;
        Get<ButtonScaler>().onClick = () => picked(lesson);
    }
}

/// <summary>The chest of a star goal. It shakes while its reward waits.</summary>
public sealed class CityCollegeRewardBoxCtrl : Component
{
    public Label starNum;
    public Node boxClose, boxWaiting, boxOpen;

    public void SetData(CityCollegeClassVo lesson, int goal)
    {
        var state = CityCollegeModel.Instance.StateOfGoal(goal, lesson.Chapter);
        (boxClose.Active, boxWaiting.Active, boxOpen.Active) = (state == GoalState.Locked, state == GoalState.Claimable, state == GoalState.Claimed);
        starNum.Text = $"{CollegeRules.StarsFor(goal)}星";
        Get<ButtonScaler>().onClick = () => UIManager.Instance.OpenPage(nameof(CityCollegeStarRewardUI), lesson);
    }
}
