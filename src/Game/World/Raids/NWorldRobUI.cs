namespace Yunfan.Game;

public class NWorldRobUIView : UIViewBase
{
    public ButtonScaler btnReturn, btnSearch, btnRank;
    public Node enemyRedPoint, enemyItems, searchTimerObj, robTimerObj, earthScan, earthScanLine, hideList, hint;
    public Label searchTimer, robTimer, surplusCount;
}

/// <summary>The radar that finds farms to raid. What it has found holds for a while, and the next scan has to wait.</summary>
public class NWorldRobUI : UIPageRelateView<NWorldRobUIView>
{
    public const int NoRaidsLeftWord = 31200066;
    const float ScanTime = 2, ScanWay = 330;

    /// <summary>From the press until the answer.</summary>
    bool isScanning;

    /// <summary>Null before the first answer.</summary>
    static NWorldRobInfoVo Scan => NWorldModel.Instance.NWorldRobInfoVo;
    public static bool HasTargets => Scan?.lock_result_time > Deadline.Now;
    public static int RaidsLeft => TableNWorldBase.RobDayMaxCount - (Scan?.day_finca_rob_num ?? 0);
    bool MayScan => !isScanning && !(Scan?.finca_search_time > Deadline.Now);

    public override void OnShow(object[] args)
    {
        CloseBy(view.btnReturn);
        view.btnSearch.onClick = StartScan;
        view.btnRank.onClick = static () => UIManager.Instance.OpenPage(nameof(NWorldFarmWarRankListUI));
        ShowTargets([]);
        Listen(EventName.EVENT_NWORLD_ROB_INFO_UPDATE, ShowScan);
        Listen(EventName.EVENT_NWORLD_FARMWAR_UPDATE_RANK_REDPOINT, ShowRedPoint);
        Listen(EventName.EVENT_CAMP_USERINFO_UPDATE, AskForScan);      // a new day begins with all raids
        ShowRedPoint();
        AskForScan();
    }

    static void AskForScan() => NWorldSystem.Instance.RequestSystemRecomm(refresh: false);

    public override void OnFrame()
    {
        bool hasTargets = !isScanning && HasTargets;
        view.btnSearch.Available = MayScan;
        view.searchTimerObj.Active = !MayScan && !isScanning;
        view.robTimerObj.Active = view.enemyItems.Active = hasTargets;
        view.hint.Active = !hasTargets && !isScanning;
        view.hideList.Active = !UIManager.Instance.isOpenPage(nameof(NWorldRobInfoUI));
        if (view.searchTimerObj.Active) view.searchTimer.Text = TimeHelper.Instance.GetRemainDurTimeByTime(Scan.finca_search_time);
        if (hasTargets) view.robTimer.Text = TimeHelper.Instance.GetRemainDurTimeByTime(Scan.lock_result_time);
    }

    void ShowRedPoint() => view.enemyRedPoint.Active = NWorldModel.Instance.isHaveEnemyInfoRedPoint;

    void StartScan()
    {
        if (!MayScan) return;
        if (RaidsLeft < 1)
        {
            TipsUIManager.Instance.ShowWordsById(NoRaidsLeftWord);
            return;
        }
        ShowScanning(true);
        view.earthScanLine.Box.AnchoredPosition = new(0, ScanWay);
        view.earthScanLine.Box.SlideTo(new(0, -ScanWay), ScanTime).OnComplete(static () => NWorldSystem.Instance.RequestSystemRecomm(refresh: true));
    }

    void ShowScanning(bool on) => (isScanning, view.earthScanLine.Active, view.earthScan.Active) = (on, on, !on);

    void ShowScan()
    {
        ShowScanning(false);
        view.surplusCount.Text = $"{RaidsLeft}/{TableNWorldBase.RobDayMaxCount}";
        view.surplusCount.Color = RaidsLeft < 1 ? UIColors.LossLight : Color.White;
        ShowTargets(Scan.fight_users);
    }

    void ShowTargets(List<NWorldRobEnemyVo> targets)
    {
        foreach (var (index, slot) in view.enemyItems.Children.Index())
        {
            slot.Active = index < targets.Count;
            if (slot.Active) slot.Get<NWorldRobUI_Item>().SetData(targets[index]);
        }
    }
}

public class NWorldRobUI_ItemView : UIViewBase
{
    public ButtonScaler btn;
    public Image levelImg, campIcon, outPutIcon;
    public Label levelText, name, power, outPutNum, fhzTimer;
    public HeadCtrlNew head;
    public VipInfoCtrl vipInfo;
    public Node fhzObj, canFightObj;
}

/// <summary>A farm on the radar. It takes taps once it has grown to its size.</summary>
public sealed class NWorldRobUI_Item : PageWidget<NWorldRobUI_ItemView>
{
    const int FirstGradeWord = 31200062;
    const float GrowTime = 1;

    NWorldRobEnemyVo _dataVo;

    public void SetData(NWorldRobEnemyVo target)
    {
        _dataVo = target;
        view.levelImg.Sprite = SpriteManager.GetNworldRobSprite($"level_{target.hard_level}");
        view.levelText.Text = WordConfig.GetText(FirstGradeWord + target.hard_level - 1);
        view.head.SetData(target.head_boxId, target.head_id);
        view.campIcon.Sprite = CampinfoCtrl.Crest(target.camp_id);
        view.name.Text = target.name;
        view.vipInfo.SetData(target.vip);
        view.power.Text = $"{target.power}";
        ShowOutput(target.items);

        view.btn.onClick = null;
        Node.KillTweens();
        Node.LocalScale = default;
        Node.ScaleTo(1, GrowTime, Ease.OutBack).OnComplete(() => view.btn.onClick = Open);
    }

    void Open() => UIManager.Instance.OpenPage(nameof(NWorldRobInfoUI), _dataVo);

    void ShowOutput(List<ItemInfo> items)
    {
        view.outPutIcon.Node.Active = view.outPutNum.Node.Active = items.Count > 0;
        if (items.Count == 0) return;
        view.outPutIcon.Sprite = SpriteManager.GetItem(items[0].id);
        view.outPutNum.Text = NumberUtil.Short((items.Find(static item => item.id == WorldRules.FarmIncomeItem) ?? items[0]).num);
    }

    protected override void OnFrame()
    {
        if (_dataVo == null) return;
        bool isShielded = _dataVo.product_time > Deadline.Now;
        (view.fhzObj.Active, view.canFightObj.Active) = (isShielded, !isShielded);
        if (isShielded) view.fhzTimer.Text = TimeHelper.Instance.GetRemainDurTimeByTime(_dataVo.product_time);
    }
}
