namespace Yunfan.Game;

/// <summary>Merges manuals of the bag into one of the next rank. The first one picked is the base: its recipe says what else is needed.</summary>
public class OfficialManualMergePanel : UIViewBase
{
    public ExpandTipsCircularScrollView list;
    public ButtonScaler btnMerge, btnAkeyPutIn;
    public PropItem targetItem;
    public Node manualInfo, Formula, Hint, Empty;

    List<ManualVo> _manualList = [];

    /// <summary>The base, then the materials in the order in which they were picked.</summary>
    readonly List<ManualVo> chosen = [];

    ManualVo Base => chosen.FirstOrDefault();
    bool IsComplete => Base != null && chosen.Count >= Base.manualCount;

    public void Init()
    {
        chosen.Clear();
        _manualList = [.. BagConfig.Instance.GetManualItemListByDicNotContainRed().OrderByDescending(static manual => manual.rank)];
        btnMerge.onClick = () => OfficialSystem.Instance.SendManualMeger(chosen.Select(static manual => manual.id));
        btnAkeyPutIn.onClick = FillUp;
        Empty.Active = _manualList.Count == 0;
        list.Init(Fill, (_, index) => Touch(_manualList[index - 1]));
        list.ShowList(_manualList.Count);
        Refresh();
    }

    // ---- Choosing ----

    /// <summary>The base counts against its own rank in the recipe.</summary>
    bool HasRoomFor(ManualVo manual) =>
        !IsComplete && chosen.Count(other => other.rank == manual.rank) < Base.manualDic.GetValueOrDefault(manual.rank);

    void Touch(ManualVo manual)
    {
        if (manual.rank > BriefcaseRules.BestRankToMerge) TipsUIManager.Instance.Show("红色手册不能合成");
        else if (manual == Base) chosen.Clear();
        else if (chosen.Contains(manual)) chosen.Remove(manual);
        else if (Base == null || HasRoomFor(manual)) chosen.Add(manual);
        Refresh();
    }

    /// <summary>The manuals with the lowest skills go first: a merge uses them up.</summary>
    void FillUp()
    {
        foreach (var manual in _manualList.OrderBy(static manual => manual.curSkills.Sum(static skill => skill.tableSkillData.manualSkillLevel)))
            if (!chosen.Contains(manual) && HasRoomFor(manual)) chosen.Add(manual);
        if (!IsComplete) TipsUIManager.Instance.Show("没有足够多的材料");
        Refresh();
    }

    // ---- Showing ----

    void Refresh()
    {
        Formula.Active = Base != null;
        Hint.Active = Base == null;
        btnMerge.Node.Active = IsComplete;
        btnAkeyPutIn.Node.Active = Base != null && !IsComplete;
        list.UpdateList();
        if (Base == null) return;
        ShowTarget();
        manualInfo.ShowCopies<PropItem>(Base.manualCount, (slot, i) => FillSlot(slot, chosen.ElementAtOrDefault(i)));
    }

    void ShowTarget()
    {
        var target = BagConfig.Instance.GetItemConfigDic().GetValueOrDefault(BriefcaseRules.MergeResult((int)Base.Config.id));
        if (target == null)
            ZOLogger.LogError(E_ZOLogType.Official, "手册道具id 特殊规则 道具id需要顺着配置！当前要升级的手册下一级找不到，请检查道具id {0}", Base.id);
        targetItem.SetData(target, 1, true);
    }

    void FillSlot(PropItem slot, ManualVo manual)
    {
        slot.SetData(manual);
        slot.Get<ButtonScaler>().onClick = manual == null ? static () => TipsUIManager.Instance.Show("请选择合成材料") : () => Touch(manual);
    }

    void Fill(Node cell, int index)
    {
        var manual = _manualList[index - 1];
        var item = cell.Get<ManualItem>();
        item.SetData(manual);
        item.SetSelect(chosen.Contains(manual));
        item.objLock.Active = Base != null && manual != Base && !manual.GetIsMergeLock(Base);
    }
}

/// <summary>A manual in the merge list; locked while the base's recipe has no use for it.</summary>
public sealed class ManualItem : PickableItem
{
    public Node objLock;
}

public class OfficialManualSuccessUIView : UIViewBase
{
    public ButtonScaler bg_return, btnOk;
    public PropItem ManuallItem;
    public Label itemName, hpValue, attackValue, skillOneName, skillOneDesc, skillTwoName, skillTwoDesc;
    public Node skillOne, skillTwo;
}

/// <summary>Shows the manual that a merge has made. Opened with its object id.</summary>
public class OfficialManualSuccessUI : UIPageRelateView<OfficialManualSuccessUIView>
{
    static ManualVo ManualOf(object[] args) => BagConfig.Instance.GetItem(args.Arg(0, 0L), tryGet: true) as ManualVo;

    public override bool IsCanOpen(object[] args) => ManualOf(args) != null;

    public override void OnShow(object[] args)
    {
        var manual = ManualOf(args);
        CloseBy(view.bg_return, view.btnOk);
        view.ManuallItem.SetData(manual, 1, false);
        view.itemName.Text = manual.Config.name;
        view.hpValue.Text = manual.Config.tableData.hp.ToString();
        view.attackValue.Text = manual.Config.tableData.attack.ToString();
        ShowSkill(manual.curSkills.ElementAtOrDefault(0), view.skillOne, view.skillOneName, view.skillOneDesc);
        ShowSkill(manual.curSkills.ElementAtOrDefault(1), view.skillTwo, view.skillTwoName, view.skillTwoDesc);
    }

    static void ShowSkill(ManualSkillVo skill, Node card, Label title, Label description)
    {
        card.Active = skill != null;
        if (skill != null) (title.Text, description.Text) = (skill.Title, skill.Description.TrimEnd());
    }
}
