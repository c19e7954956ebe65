namespace Yunfan.Game;

public class CityClimbTowerMainUIView : UIViewBase
{
    public ButtonScaler BtnReturn, btnRank, btnReward, btnSweep, btnChallenge;
    public Label mainLayer, mainRemainTimes, mainLayerReward, topTitle;
    public ItemCellRow mainRewardList;
    public ProgressBar mainSliderBar;
    public ScrollRect middleScrollView;
    public FigureStand bossHead;
    public Node RewardRedPoint, mainRewardListObj, fightObj, floors;
}

/// <summary>One floor in the picture of the tower.</summary>
public sealed class CityClimbTowerLayerItem : Component
{
    public Image _img, _chest;
    public Label _title;
    public Node _cloud1, _cloud3;
    public Animator _animator;
    public AnimationDelegate animDelegate;

    public void SetData(CityClimbTowerVo floor)
    {
        _img.Sprite = SpriteManager.GetCityClimbTower($"floor_{1 + floor.Id % 2}");
        _title.Text = $"{floor.Id}";
        _cloud1.Active = floor.Id % 3 == 0;
        _cloud3.Active = !_cloud1.Active && floor.Id % 5 == 0;
        _chest.Node.Active = floor.HasSectionReward;
        _chest.Sprite = SpriteManager.GetCommonSprite(CityClimbTowerModel.Instance.IsRewardByLayerId(floor.Id) ? "box_2" : "box_1");
    }

    /// <summary>The floor drops onto the tower.</summary>
    public void PlayAnim(Action onAnimEnd)
    {
        _img.Node.Active = true;
        animDelegate.animationDelegateEnum = type =>
        {
            if (type == AnimationDelegate.AnimationType.CityClimbTowerItemOver) onAnimEnd();
        };
        _animator.Play("CityClimbTowerItemLayer");
    }
}

/// <summary>The tower as far as the player has climbed it, with the next foe on top. Its argument is true after a won fight.</summary>
public class CityClimbTowerMainUI : UIPageRelateView<CityClimbTowerMainUIView>
{
    const float ScrollTime = .5f, LongestBlock = 3.5f;

    /// <summary>The top of a higher tower is out of sight until the page has scrolled there.</summary>
    const int FloorsInSight = 3;

    static CityClimbTowerModel Model => CityClimbTowerModel.Instance;
    static CityClimbTowerConfig Config => CityClimbTowerConfig.Instance;

    float towerHeight;

    public override void OnShow(object[] args)
    {
        Model.FillFightList();
        CloseBy(view.BtnReturn);
        view.btnRank.onClick = static () => UIManager.Instance.OpenPage(nameof(CityClimbTowerRankUI));
        view.btnReward.onClick = static () => UIManager.Instance.OpenPage(nameof(CityClimbTowerRewardUI));
        view.btnChallenge.onClick = static () => UIManager.Instance.OpenPage(nameof(CityClimbTowerBattleUI), Model.CurrentFloor);
        view.btnSweep.onClick = static () =>
            CityClimbTowerSweepUI.Offer(Model.Cleared > 0 ? Config.GetLastCityClimbTowerVo(Model.layerId) : null, Model.GetFreeSweepCount());
        Listen(EventName.EVENT_CLIMBTOWER_FIGHT_CALLBACK, SetMainData);
        Listen(EventName.EVENT_CLIMBTOWER_GETREWARD_CALLBACK, SetMainData);
        Listen(EventName.EVENT_CLIMBTOWER_SWEEP_CALLBACK, SetMainData);
        Listen(EventName.EVENT_SCREEN_RESIZED, FitView);
        SetMainData();
        Climb(hasWon: args.Arg<bool>(0));
    }

    void SetMainData()
    {
        view.RewardRedPoint.Active = Model.IsHaveCanReward();
        view.mainLayer.Text = $"第<size=28>{Model.Cleared}</size>层";
        view.mainRemainTimes.Text = CityClimbTowerSweepUI.SweepsLeftText(Model.GetFreeSweepCount());
        view.btnSweep.Available = Model.Cleared > 0 && Model.GetFreeSweepCount() > 0;
        view.mainSliderBar.SetPercentage((float)Model.Cleared / Config.GetMaxLayer());
        ShowNextReward();
        ShowTower();
    }

    void ShowNextReward()
    {
        var floor = Config.GetNextHaveSectionAwardByLayer(Model.CurrentFloor);
        view.mainRewardListObj.Active = floor != null;
        if (floor == null) return;
        view.mainLayerReward.Text = $"{Model.Cleared}/{floor.Id}";
        view.mainRewardList.Show(floor.sectionItemList);

        var items = view.mainRewardList.Node;
        items.KillTweens();
        items.LocalRotation = 0;
        if (Model.IsHaveCanReward()) items.ShakeTurn(1, degrees: 4).SetLoops(-1);
    }

    void ShowTower()
    {
        var floors = Config.GetListLayerList();
        view.floors.ShowCopies<CityClimbTowerLayerItem>(floors.Count, (item, fromTop) => item.SetData(floors[^(fromTop + 1)]));
        view.topTitle.Text = Model.IsAtTop ? "已达顶层" : $"第{Model.layerId}层";
        view.btnChallenge.Node.Active = !Model.IsAtTop;
        view.bossHead.ShowBoss(Model.CurrentFloor.table.fightId);

        // The floors stand on the tower's foot, and leave room for its top above them.
        var box = view.floors.Box;
        box.Height = floors.Count * view.floors.Children[0].Box.Height;
        towerHeight = box.AnchoredPosition.Y + box.Height + view.fightObj.Box.Height;
        view.fightObj.Box.AnchoredPosition = box.AnchoredPosition with { Y = box.AnchoredPosition.Y + box.Height };
        FitView();
    }

    /// <summary>A short tower stands on the view's foot. Of a higher one the view keeps the top, whatever becomes of the window.</summary>
    void FitView() => view.middleScrollView.Content.Height = MathF.Max(towerHeight, view.middleScrollView.Box.Height);

    /// <summary>The view rises to the top. After a win the new floor then drops into place, and the next foe appears on it.</summary>
    void Climb(bool hasWon)
    {
        var (scroll, newFloor) = (view.middleScrollView, view.floors.Children[0].Get<CityClimbTowerLayerItem>());
        bool grows = hasWon && !Model.IsAtTop;
        view.fightObj.Active = newFloor._img.Node.Active = !grows;
        if (grows) EventManager.TriggerEvent(EventName.EVENT_GUIDE_BLOCK_ALL_UI, true, LongestBlock);

        scroll.VerticalNormalizedPosition = 1;
        var top = scroll.Content.AnchoredPosition;
        scroll.VerticalNormalizedPosition = 0;
        scroll.Lead(top, Model.layerId > FloorsInSight ? ScrollTime : 0, () =>
        {
            if (grows) newFloor.PlayAnim(OnFloorStands);
        });
    }

    void OnFloorStands()
    {
        view.fightObj.Active = true;
        view.fightObj.LocalScale = new(1, 0, 1);
        view.fightObj.ScaleTo(1, .25f, Ease.OutBack);
        EventManager.TriggerEvent(EventName.EVENT_GUIDE_BLOCK_ALL_UI, false, 0f);
    }

    public override GuideTargetInfo GetGuideTargetByGuideName(E_GuideEnum guideEnum) => guideEnum switch
    {
        E_GuideEnum.CityClimbTowerMainUI_Fight when view.fightObj.Active => new(view.btnChallenge.Node),
        E_GuideEnum.CityClimbTowerMainUI_Return => new(view.BtnReturn.Node),
        _ => base.GetGuideTargetByGuideName(guideEnum),
    };
}
