using System.Numerics;

namespace Yunfan.Game;

public class SeaRoverUIView : UIViewBase
{
    public ButtonScaler btn_return, btnRank, btnShop, btnAward;
    public Label timer;
    public Node ships, RedPoint;
    public TabSelection tab;
}

/// <summary>The fleet of one grade: a flagship and its escorts, each of which can be challenged.</summary>
public class SeaRoverUI : UIPageRelateView<SeaRoverUIView>
{
    const int ShopTab = 7, OpenedByWord = 31400001, ClosedWord = 31400002;
    /// <summary>A fleet has sailed in after so many seconds; until then no other can be asked for.</summary>
    const float SwitchRest = 2;

    List<SeaRoverShipItem> _slots = [];
    int _curSelectedTabIndex = -1;
    float _localTime;

    static ClearSeaSideInfoVo Fleet => SeaRoverModel.Instance.pClearSeaSideInfoVo;

    /// <summary>A tab for each grade.</summary>
    public static void AddGradeTabs(TabSelection tabs, Action<TabHelper, TableSeaRoverGrade> fill)
    {
        var grades = SeaRoverModel.Grades;
        tabs.Node.ShowCopies<TabHelper>(grades.Count, (tab, i) =>
        {
            if (tabs.GetTabHelper(i) == null) tabs.PushTab(tab);
            tab.SetText(grades[i].desc);
            tab.lockedText.Text = "";
            fill(tab, grades[i]);
        });
    }

    public override void OnShow(object[] args)
    {
        CloseBy(view.btn_return);
        view.btnRank.onClick = static () => UIManager.Instance.OpenPage(nameof(SeaRoverRankUI));
        view.btnShop.onClick = static () => UIManager.Instance.OpenPage(nameof(MarketUI), ShopTab);
        view.btnAward.onClick = static () => UIManager.Instance.OpenPage(nameof(SeaRoverSuccessGiftsUI));
        Listen(EventName.EVENT_SEAROVER_GRADE_INFO_UPDATE, ShowFleet);
        Listen(EventName.EVENT_SEAROVER_MILEPOST_UPDATE, ShowRedPoint);
        ShowRedPoint();
        _slots = view.ships.GetAllInChildren<SeaRoverShipItem>(inactive: true);
        AddGradeTabs(view.tab, ShowLock);
        view.tab.clickDelegate = OnTabIndexChange;

        int first = Fleet?.stage_id > 0 ? Fleet.stage_id - 1 : Math.Max(0, SeaRoverModel.Grades.FindLastIndex(SeaRoverModel.IsUnlocked));
        if (view.tab.SetTabIndex(first)) OnTabIndexChange(first);
    }

    void ShowRedPoint() => view.RedPoint.Active = SeaRoverModel.Instance.IsRewardWaiting();

    void ShowLock(TabHelper tab, TableSeaRoverGrade grade)
    {
        if (SeaRoverModel.IsUnlocked(grade)) return;
        tab.lockedText.Text = WordConfig.GetText(OpenedByWord, grade.condition);
        view.tab.AddCloseIdString(grade.id - 1, WordConfig.GetText(ClosedWord, grade.condition));
    }

    void OnTabIndexChange(int index)
    {
        if (index < 0 || index == _curSelectedTabIndex || !SeaRoverModel.IsUnlocked(SeaRoverModel.Grades[index])) return;
        (_curSelectedTabIndex, _localTime) = (index, 0);
        foreach (var slot in _slots) slot.Node.Active = false;
        SeaRoverSystem.Instance.cm_searover_grade_info(index + 1);
    }

    void ShowFleet()
    {
        for (int i = 0; i < _slots.Count; i++) _slots[i].SetData(Fleet.monsters.ElementAtOrDefault(i), Fleet);
    }

    public override void OnFrame()
    {
        base.OnFrame();
        view.tab.SetEnableClick((_localTime += Clock.Delta) >= SwitchRest);
        view.timer.Text = Fleet == null ? "" : TimeHelper.Instance.GetRemainDurTimeByTime(Fleet.finish_ts);
    }
}

/// <summary>A ship of the fleet. It sails in from the right and then rocks at its place.</summary>
public sealed class SeaRoverShipItem : Component
{
    /// <summary>By the ship's type: the flagship takes its time.</summary>
    static readonly float[] _showDelayTime = [1, .5f, .1f];
    static readonly Vector2 wayIn = new(500, 50);

    public Image _ship;
    public Node _infoObj, _popObj, _dead, _skillList;
    public Label _title, _name, _popText;

    Vector2? _initPos;
    Tween _seq;

    public void SetData(ClearSeaSideMonsterVo ship, ClearSeaSideInfoVo fleet)
    {
        Node.Active = ship?.pTable != null;
        if (ship?.pTable is not { } row) return;
        Get<ButtonScaler>().onClick = () => UIManager.Instance.OpenPage(nameof(SeaRoverShipInfoUI), ship);
        (_ship.Sprite, _ship.Material) = (SpriteManager.GetSeaRoverShip(row.shipImage), ship.is_dead ? Material.Grayed : null);
        (_title.Text, _name.Text, _dead.Active, _popObj.Active) = (row.title, row.name, ship.is_dead, ship.IsFlagship && !ship.is_dead);
        _popText.Text = $"实力 {fleet.FlagshipStrength}%";
        var lenders = fleet.Escorts.Where(escort => ship.IsFlagship && escort.pTable.skillId > 0).ToList();
        _skillList.ShowCopies<SeaRoverSkillItem>(lenders.Count, (skill, i) => skill.SetData(lenders[i].pTable.skillId, lenders[i].is_dead));
        ShowAnim(_showDelayTime[row.type]);
    }

    void ShowAnim(float delay)
    {
        var (home, time) = (_initPos ??= Box.AnchoredPosition, delay + .5f);
        _seq?.Kill();
        (Get<ButtonScaler>().Enabled, _infoObj.Active, _ship.Color) = (false, false, Color.Clear);
        (Box.AnchoredPosition, _ship.Node.LocalScale) = (home + wayIn, default);
        _seq = Tween.Sequence().Append(Box.SlideTo(home, time)).Join(_ship.Node.ScaleTo(1, time)).Join(_ship.FadeTo(1, time)).Wait(.2f)
            .Then(() => Get<ButtonScaler>().Enabled = _infoObj.Active = true)
            .Wait(SharedRandom.Range(0f, 1f)).SetOwner(this).OnComplete(FloatAnim);

        void FloatAnim() => _seq = Box.SlideTo(home - new Vector2(delay, 4 * delay), delay / 2 + 2, Ease.InOutSine).SetLoops(-1, LoopKind.Yoyo);
    }
}

/// <summary>What an escort lends its flagship; grey when he is sunk. With texts where the layout has them.</summary>
public sealed class SeaRoverSkillItem : Component
{
    public Image icon;
    public Label textName, textDesc;

    public void SetData(int skillID, bool isDead)
    {
        var row = TableDataManager.GetById<TableSeaRoverShipSkill>(skillID);
        (icon.Sprite, icon.Material) = (SpriteManager.GetSeaRoverShipSkill(row.icon), isDead ? Material.Grayed : null);
        if (textName) (textName.Text, textDesc.Text) = (row.name, row.desc);
    }
}
