namespace Yunfan.Game;

// What the page says of the chapter: its name and weather, its boss, the next target, and which entries are open.
public partial class SeaMainUI
{
    Tween autoOpenBossUITimer, autoCloseBossUITimer;

    static bool IsAnotherChapterOpen => Model.pSelectChapterID != Model.pCurChapter;

    void SetInfo()
    {
        var chapter = Model.pSelectChapter;
        view.textSeaChapterName.Text = view.textTitleName.Text = chapter.pTitle2;
        view.textSeaChapterNumber.Text = view.textTitleNumber.Text = chapter.pTitle1;
        view.miniMap.SetData();
        view.objMainProgress.SetData(chapter);
        SetWeather(chapter.pChapter);
        SetBoss();
        ShowEntries();
    }

    void PlayTitle()
    {
        view.titleAnimatorCtrl.Node.Active = true;
        view.titleAnimatorCtrl.Play("seaMainName_run");
    }

    void ShowEntries()
    {
        var allowed = Allowed;
        view.mainUITaskWidget.Node.Active = allowed.seaUIShowTaskWidget;
        view.btnReturn.Node.Active = allowed.seaUIShowReturnMainButton;
        view.SeaChapterMainRankCtrl.Node.Active = view.objMainProgress.Node.Active = allowed.seaMainUIShowIslandProgress;
        view.miniMap.Node.Active = allowed.seaMainUIShowMiniMap;
        view.btnWorldMap.Node.Active = allowed.allowSwitchChapter;
        view.objNextWordMapTip.Active = IsAnotherChapterOpen && IsCanClickButton() && !IsLedByTasks;
        view.chartRedPoint.Active = Model.HasChestsLeftBefore(Model.pSelectChapterID);
        view.btnEvent_RedPoint.Active = Model.HasNoFinishedEvent();
        view.btnRevenue.Node.Active = view.revenueBtnQuickFight.Node.Active =
            OpenFuncSystem.Instance.GetFuncOpen(TableOpenFuncEnum.SeaChapterRevenue);
        view.btnSeaRover.Node.Active = GMTools.Instance.pGMDebug || SeaRoverModel.Grades.Exists(SeaRoverModel.IsUnlocked);
        view.roverRedPoint.Active = SeaRoverModel.Instance.IsRewardWaiting();
        OnTargetUpdate();
        ShowCalmSea();
    }

    void OnTargetUpdate()
    {
        var target = SeaTargets.Next;
        view.target.Node.Active = target != null && Allowed.seaMainUIShowBigReward;
        if (target == null) return;
        view.targetItemIcon.Sprite = SpriteManager.GetItem(target.Award().id);
        view.targetPopText.Text = target.IsReached() ? "有大奖可以领取" : string.Format(target.desc, target.targetNed - SeaTargets.Occupied);
        view.targetPopTextAnim.Enabled = view.targetRedPoint.Active = target.IsReached();
    }

    /// <summary>A sea without islands and without a portal says why.</summary>
    void ShowCalmSea()
    {
        bool isCalm = IsCanClickButton() && !IsAnotherChapterOpen && Model.GetSeaChapterVo(Model.pCurChapter)?.IsFinish() == true;
        view.objCalmSea.Active = isCalm;
        if (!isCalm) return;
        // An area that was added to the game after the player's last victory is bought on the map of all chapters.
        bool hasNewArea = SeaConfig.Instance.GetChapterConfigVo(Model.pCurChapter + 1) != null;
        // Tasks that want battles lead here, too.
        string meanwhile = OpenFuncSystem.Instance.GetFuncOpen(TableOpenFuncEnum.FuBen) ? "，先去挑战群岛看看吧" : "";
        view.textCalmSea.Text = Model.MissingLevelText is { } missing ? missing + meanwhile
            : hasNewArea ? "到海图的总览驱散迷雾，前往新的海域" : "所有海域都已平定，去挑战群岛看看吧";
    }

    // ---- Weather and buffs ----

    void SetWeather(int chapter)
    {
        var weather = SeaRules.Weather(chapter);
        view.btnWeather.Node.Active = weather != null;
        if (weather != null) (view.imgWeather.Sprite, view.textWeather.Text) = (SpriteManager.GetSeaChapterWeatherSprite(weather.icon), weather.name);
        view.WeatherBuffList.DestroyChildren();
        foreach (int id in Model.GetChapterBuffIDList(chapter) ?? [])
        {
            var buff = view.WeatherBuffTemp.Node.Copy(view.WeatherBuffList).Get<SeaUIBuffItem>();
            buff.SetData(id);
            Bind(buff.pBtn, () => UIManager.Instance.OpenPage(nameof(SeaBuffTipUI), id));
        }
    }

    // ---- The boss ----

    static SeaBossUI.SeaBossUIParam BossParam()
    {
        var (beaten, all) = (SeaProgressStrip.BeatenIn(Model.pSelectChapterID), Model.pSelectChapter.GetChestMaxNum());
        var row = City.pCurChapterBossDungeonConfigVo.GetTableData();
        return new(City.pCurChapterBossConfigVo, beaten, all - 1, beaten >= all, row.monsterFightPower, row.earnMoneyValue);
    }

    void SetBoss()
    {
        var boss = City.pCurChapterBossConfigVo;
        bool isShown = boss != null && City.pCurNPCIslandChapter >= SeaConfig.Basic.pSeaBossInfo.pShowBossButtonChapter && !IsLedByTasks;
        view.btnBoss.Node.Active = isShown;
        view.bossModelParent.Show(isShown ? boss.pRoleResID : 0);
        view.bossAnimator.Enabled = view.bossHightlightOutline1.Active = isShown && BossParam().CanFight;
    }

    static void OnBossClick()
    {
        if (City.pCurChapterBossDungeonConfigVo != null) UIManager.Instance.OpenPage(nameof(SeaBossUI), BossParam());
        else ZOLogger.LogError(E_ZOLogType.SeaIsland, "什么地方出错了，如果有boss数据应该一定有副本数据");
    }

    /// <summary>A boss who has just turned up introduces himself.</summary>
    void OnCreateBossIsland()
    {
        StopBossTimers();
        view.miniMap.SetData();
        var times = SeaConfig.Basic.pSeaBossInfo;
        if (!view.bossModelParent.Figure || times.pAutoShowUIDelayTime <= 0) return;
        autoOpenBossUITimer = Tween.Call(times.pAutoShowUIDelayTime, () =>
        {
            OnBossClick();
            if (times.pAutoShowUICloseTime <= 0) return;
            autoCloseBossUITimer = Tween.Call(times.pAutoShowUICloseTime, static () => UIManager.Instance.ClosePage(nameof(SeaBossUI)), true);
        });
    }

    void StopBossTimers()
    {
        autoOpenBossUITimer?.Kill();
        autoCloseBossUITimer?.Kill();
    }
}
