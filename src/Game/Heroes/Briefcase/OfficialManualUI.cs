using System.Numerics;

namespace Yunfan.Game;

public class OfficialManualUIView : UIViewBase
{
    public ButtonScaler bg_return, btn_return;
    public SwipingTabs tab;
    public Node pageRecast, pageMerge;
}

/// <summary>
/// Recasts one manual, and merges those of the bag. Opened with the manual and the panel type; for one in a briefcase also with the
/// wearer and the position.
/// </summary>
public class OfficialManualUI : UIPageRelateView<OfficialManualUIView>
{
    public override bool IsCanOpen(object[] args) => args is [ManualVo, ..];

    public override void OnShow(object[] args)
    {
        var (recast, merge) = (view.pageRecast.View<OfficialManualRecastPanel>(), view.pageMerge.View<OfficialManualMergePanel>());
        var (wearer, pos) = (args.Arg<PersonVo>(2), args.Arg(3, 0));
        CloseBy(view.bg_return, view.btn_return);
        view.tab.Init(_ => recast.DropResult());
        recast.Init(args.Arg<ManualVo>(0), wearer?.id ?? 0, pos);
        merge.Init();
        Listen(EventName.EVENT_PERSON_EQUIPOFFICIAL_CALLBACK, () => UIManager.Instance.ClosePage(ID));
        Listen(EventName.EVENT_OFFICIAL_EQUIPMANUAL_CALLBACK, () =>
        {
            if (wearer != null && wearer.Official.manualVoList[pos] == null) UIManager.Instance.ClosePage(ID);
        });
        Listen(EventName.EVENT_MANUAL_RESET_CALLBACK, recast.ShowResult);
        Listen(EventName.EVENT_MANUAL_RESETOK_CALLBACK, recast.OnReplaced);
        Listen(EventName.EVENT_MANUAL_RESETOK_CALLBACK, merge.Init);
        Listen(EventName.EVENT_MANUAL_MEGER_CALLBACK, _ => UIManager.Instance.ClosePage(ID));
    }
}

/// <summary>Shows a manual alone, or after a recast beside the one that is offered in its place.</summary>
public class OfficialManualRecastPanel : UIViewBase
{
    const float _moveTime = .3f;

    static readonly Vector2 _curInitPos = new(0, 57), _curEndPos = new(-160, 57), _targetInitPos = new(500, 57), _targetEndPos = new(160, 57);

    public Node curProperty, targetProperty, unknown, arrow;
    public OwnedPrice consume;
    public ButtonScaler btnRecastManual, btnCancel, btnReplace;

    ManualVo manual;
    Tween _seqAnim;

    (int Item, long Count) Cost => OfficialConfig.Instance.GetManualRecastNum(manual.rank);

    public void Init(ManualVo shown, int heroId, int pos)
    {
        manual = shown;
        btnRecastManual.onClick = () =>
        {
            if (OwnedPrice.CanPayOrShowSource(Cost)) OfficialSystem.Instance.SendRefreshManual(manual.id, heroId, pos);
        };
        btnReplace.onClick = () => OfficialSystem.Instance.SendRefresghManualOK(manual.id, heroId, pos, true);
        btnCancel.onClick = DropResult;
        (curProperty.Box.AnchoredPosition, targetProperty.Box.AnchoredPosition) = (_curInitPos, _targetInitPos);
        ShowCurrent();
        DropResult();
    }

    public void ShowResult()
    {
        ShowCurrent();
        if (manual.preItemId == 0)
        {
            ZOLogger.LogError(E_ZOLogType.Official, "手册{0} 待确定的道具id 找不到", manual.Config.name);
            return;
        }
        targetProperty.Active = true;
        targetProperty.View<ManualCard>().Show(BagConfig.Instance.GetConfig(manual.preItemId), manual.preSkills);
        ShowButtons(compares: true);
        _seqAnim = Tween.Sequence()
            .Append(curProperty.Box.SlideTo(_curEndPos, _moveTime))
            .Append(targetProperty.Box.SlideTo(_targetEndPos, _moveTime))
            .Then(() => arrow.Active = true);
    }

    public void OnReplaced()
    {
        ShowCurrent();
        DropResult();
    }

    /// <summary>Only hides the offer: the server keeps it until the next recast.</summary>
    public void DropResult()
    {
        ShowButtons(compares: false);
        _seqAnim = Tween.Sequence()
            .Append(targetProperty.Box.SlideTo(_targetInitPos, _moveTime / 2))
            .Append(curProperty.Box.SlideTo(_curInitPos, _moveTime))
            .Then(() => targetProperty.Active = false);
    }

    void ShowCurrent()
    {
        curProperty.View<ManualCard>().Show(manual.Config, manual.curSkills);
        consume.Show(Cost);
        btnRecastManual.AvailableAtPrice(Cost);
    }

    void ShowButtons(bool compares)
    {
        _seqAnim?.Kill();
        arrow.Active = false;
        unknown.Active = btnRecastManual.Node.Active = !compares;
        btnCancel.Node.Active = btnReplace.Node.Active = compares;
        // They take each other's place: the second half of a double tap would take the new manual unseen, or pay for another.
        foreach (var button in new[] { btnRecastManual, btnCancel, btnReplace }) button.Rest(2 * _moveTime);
    }
}

public class ManualCard : UIViewBase
{
    public PropItem item;
    public Label itemName, itemAttackHp, skillDesc;

    public void Show(ItemConfigVo manual, List<ManualSkillVo> skills)
    {
        List<string> values = [];
        if (manual.tableData.attack > 0) values.Add($"攻击:{manual.tableData.attack}");
        if (manual.tableData.hp > 0) values.Add($"生命:{manual.tableData.hp}");
        item.SetData(manual, 1, false);
        itemName.Text = manual.name;
        itemAttackHp.Text = string.Join('\n', values);
        skillDesc.Text = ManualSkillVo.Describe(skills);
    }
}
