namespace Yunfan.Game;

public class MunicipaSectionBounsUIView : UIViewBase
{
    public ButtonScaler BtnClose, bgReturn;
    public ExpandTipsCircularScrollView scrollList;
    public TabSelection TabBtns;
    public Label titleName, expText, expTwoText, extraExpText;
    public Image office, expIcon, expTwoIcon;
    public Node ItemTwoInfo;
}

/// <summary>One department at a time: what it brings, and what raises that: its members and its functions.</summary>
public class MunicipaSectionBounsUI : UIPageRelateView<MunicipaSectionBounsUIView>
{
    MunicipalHallVo _data;

    static MunicipalHallModel Model => MunicipalHallModel.Instance;

    public override void OnShow(object[] args)
    {
        _data = args.Arg<MunicipalHallVo>(0) ?? _data ?? Model.municipalList[0];
        CloseBy(view.BtnClose, view.bgReturn);
        Listen(EventName.EVENT_NUNICIPALHALL_STAYIN_CALLBACK, Refresh);
        Listen(EventName.EVENT_NUNICIPALHALL_PERCENT_CALLBACK, Refresh);
        Listen(EventName.EVENT_USERDATA_FIGHTDATA, Refresh);
        Listen(EventName.EVENT_NUNICIPALHALL_SYSTEMITEM_LEVEL_CALLBACK, OnRaised);
        view.scrollList.Init((cell, index) => cell.View<MunicipaSectionBounItem>().SetData(_data, _data.systemIdList[index - 1]));

        foreach (var department in Model.municipalList) TabOf(department).SetText(department.tableData.name.TrimEnd('科'));
        view.TabBtns.SetTabIndex(_data.tableId - 1, true);
        view.TabBtns.clickDelegate = tab =>
        {
            _data = Model.municipalList[tab];
            Refresh();
        };
        Refresh();
        AddScrollRectPreventSlippery(view.scrollList.ScrollRectView);
    }

    void OnRaised(int function, int level)
    {
        Refresh();
        UIManager.Instance.OpenPage(nameof(MunicipalHallItemLevelSuccessUI), function, level);
    }

    void Refresh()
    {
        (view.titleName.Text, view.office.Sprite) = (_data.tableData.name, SpriteManager.GetDepartmentOffice(_data.tableId));
        view.scrollList.ShowList(_data.systemIdList.Count);
        var items = _data.outItemList;
        view.ItemTwoInfo.Active = items.Count > 1;
        Show(view.expIcon, view.expText, items[0]);
        if (items.Count > 1) Show(view.expTwoIcon, view.expTwoText, items[1]);
        view.extraExpText.Text = $"额外{BagConfig.Instance.GetConfig(items[^1].id)?.name}产出{_data.percent * .01:0.##}%";
        foreach (var department in Model.municipalList) TabOf(department).pointRed.Active = Model.GetTabRedPoint(department.tableId);
    }

    TabHelper TabOf(MunicipalHallVo department) => view.TabBtns.GetTabHelper(department.tableId - 1);

    void Show(Image icon, Label text, ItemInfo item)
    {
        icon.Sprite = SpriteManager.GetItem(item.id);
        text.Text = BagConfig.Instance.GetConfig(item.id)?.name + Model.OutputText(_data, item.id);
    }

    public override GuideTargetInfo GetGuideTargetByGuideName(E_GuideEnum guideEnum) => guideEnum switch
    {
        E_GuideEnum.MunicipaSectionBounsUI_appoint => new(FirstShown("btnGoTo")),
        E_GuideEnum.MunicipaSectionBounsUI_return => new(view.BtnClose.Node),
        _ => base.GetGuideTargetByGuideName(guideEnum),
    };
}

/// <summary>A function of a department: how far it is, and the way to get further.</summary>
public class MunicipaSectionBounItem : UIViewBase
{
    const string Bonus = "当前加成:<color=#01FF19>{0}%</color>";

    /// <summary>Where a function's value grows.</summary>
    static readonly Dictionary<int, int> jumps = new()
    {
        [1] = 4200, [2] = 211001, [3] = 4100, [4] = 300, [5] = 4601, [7] = 111106, [8] = 201,
    };

    const int Members = 0, LoginDays = 6;

    public Label itemName, itemDesc, curBonus;
    public ButtonScaler btnGoTo, btnLevelUp;
    public Node gotoRedPoint, upLevelRedPoint;

    static MunicipalHallModel Model => MunicipalHallModel.Instance;

    public void SetData(MunicipalHallVo department, int function)
    {
        btnGoTo.Node.Active = btnLevelUp.Node.Active = gotoRedPoint.Active = upLevelRedPoint.Active = false;
        if (Model.FunctionOf(function) is not { } row) return;
        if (function == Members) ShowMembers(department, row);
        else ShowFunction(function, row);
    }

    void ShowMembers(MunicipalHallVo department, TableMunicipalHallPropLevel row)
    {
        itemName.Text = string.Format(row.systemName, PersonModel.Instance.GetAllStarByMapList(department.personIds));
        itemDesc.Text = row.desc;
        curBonus.Text = string.Format(Bonus, MunicipalHallModel.BonusOf(department, department.personIds));
        btnGoTo.Node.Active = true;
        btnGoTo.onClick = () => UIManager.Instance.OpenPage(nameof(MunicipaMemberChooseUI), department);
        gotoRedPoint.Active = Model.PositionRedPoint(department);
    }

    void ShowFunction(int function, TableMunicipalHallPropLevel row)
    {
        long value = MunicipalHallModel.ValueOf(function);
        bool reached = value >= row.condition, top = Model.IsTop(row);
        itemName.Text = string.Format(row.systemName, row.systemNameParam);
        itemDesc.Text = top ? "已满级"
            : string.Format(row.desc, $"<color={(reached ? "#01FF19" : "#FF3901")}>{value}</color>", row.condition);
        curBonus.Text = string.Format(Bonus, $"{row.curBonus * .01:0.##}");
        // Days pass by themselves: nothing leads there.
        btnLevelUp.Node.Active = !top && (reached || function == LoginDays);
        btnGoTo.Node.Active = !top && !btnLevelUp.Node.Active;
        btnLevelUp.Available = reached;
        upLevelRedPoint.Active = !top && reached;
        btnGoTo.onClick = () => JumpManager.Instance.Jump(jumps[function], 0);
        btnLevelUp.onClick = () =>
        {
            if (reached) MunicipalHallSystem.Instance.SendSystemLevelUp(function);
            else TipsUIManager.Instance.Show("升级条件不足");
        };
    }
}
