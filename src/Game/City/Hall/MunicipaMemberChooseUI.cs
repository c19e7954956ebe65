namespace Yunfan.Game;

public class MunicipaMemberChooseUIView : UIViewBase
{
    public ButtonScaler BtnClose, bgReturn, btnAppoint, btnOK, btnTips, personManagerBtn;
    public ExpandTipsCircularScrollView fightPersonList, personList;
    public Label personBounsText;
    public Node personManager, noItemInfo;
}

/// <summary>Appoints heroes to a department: the manager first, then assistants for the seats that are open.</summary>
public class MunicipaMemberChooseUI : UIPageRelateView<MunicipaMemberChooseUIView>
{
    const int HelpWord = 13500010;

    readonly List<PersonMapVo> _personList = [];
    MunicipalHallVo _municipalHallData;
    /// <summary>The choice so far, a hero for each seat.</summary>
    int[] _tempSelectList = new int[HallRules.Seats];
    int bounsAllNum, _curBouns, _curStar;

    static MunicipalHallModel Model => MunicipalHallModel.Instance;

    public override void OnShow(object[] args)
    {
        _municipalHallData = args.Arg<MunicipalHallVo>(0) ?? _municipalHallData ?? Model.municipalList[0];
        CloseBy(view.BtnClose, view.bgReturn);
        view.btnTips.onClick = static () => UIManager.Instance.OpenPage(nameof(KillsCityTipsUI), HelpWord);
        view.btnAppoint.onClick = Appoint;
        view.btnOK.onClick = Confirm;
        view.personManagerBtn.onClick = () => Dismiss(0);
        Listen(EventName.EVENT_NUNICIPALHALL_STAYIN_CALLBACK, OnAppointed);

        FindCandidates();
        _tempSelectList = [.. _municipalHallData.personIds];
        view.personList.Init(FillCandidate, (_, index) => Choose(_personList[index - 1].personId));
        view.fightPersonList.Init(FillSeat, (_, index) => Dismiss(index));
        view.personList.ShowList(_personList.Count);
        view.fightPersonList.ShowList(HallRules.Seats - 1);
        AddScrollRectPreventSlippery(view.personList.ScrollRectView);
        AddScrollRectPreventSlippery(view.fightPersonList.ScrollRectView);
        view.noItemInfo.Active = _personList.Count == 0;
        ShowManagerAndBonus();
        (_curBouns, _curStar) = (bounsAllNum, StarsOf(_municipalHallData));
    }

    static int StarsOf(MunicipalHallVo department) => PersonModel.Instance.GetAllStarByMapList(department.personIds);

    /// <summary>The department's own hero first, then its members, then those who are free, each by stars.</summary>
    void FindCandidates()
    {
        _personList.Clear();
        List<PersonMapVo> heroes = [];
        PersonModel.Instance.GetPersonMapLessThanStar(MunicipalHallModel.STARNUM, heroes);
        _personList.AddRange(heroes.OrderByDescending(h => h.personId == _municipalHallData.exclusivePersonId)
            .ThenBy(h => ServesHere(h.personId) ? 0 : IsFree(h.personId) ? 1 : 2).ThenByDescending(static h => h.personMaxStar));
    }

    bool ServesHere(int hero) => Model.GetStayInMunicipaDepartmentIdByPersonId(hero) == _municipalHallData.tableId;
    static bool IsFree(int hero) => Model.GetStayInMunicipaDepartmentIdByPersonId(hero) == 0;

    // ---- The choice ----

    void Choose(int hero)
    {
        int seat = Array.IndexOf(_tempSelectList, hero);
        if (seat >= 0) _tempSelectList[seat] = 0;
        else if (_tempSelectList[0] == 0) _tempSelectList[0] = hero;
        else if (Model.GetPosIsLock(_municipalHallData.tableId, _tempSelectList))
        {
            TipsUIManager.Instance.Show("人数已满");
            return;
        }
        else _tempSelectList[Array.IndexOf(_tempSelectList, 0, 1)] = hero;
        Refresh();
    }

    void Dismiss(int seat)
    {
        if (MunicipalHallModel.LevelOf(_municipalHallData.tableId, seat) > LCModel.Instance.CityHallLevel) TipsUIManager.Instance.Show("请提升市政厅等级");
        else if (_tempSelectList[seat] == 0) TipsUIManager.Instance.Show("请上阵勇士");
        else
        {
            _tempSelectList[seat] = 0;
            Refresh();
        }
    }

    /// <summary>Fills the seats by itself: nobody is called away from another department but the own hero.</summary>
    void Appoint()
    {
        if (_personList.Count == 0)
        {
            TipsUIManager.Instance.Show("没有可上阵的勇士");
            return;
        }
        var heroes = _personList.Select(static h => h.personId)
            .Where(id => id == _municipalHallData.exclusivePersonId || IsFree(id) || ServesHere(id))
            .Take(Model.GetLockPos(_municipalHallData.tableId)).ToList();
        _tempSelectList = [.. heroes, .. new int[HallRules.Seats - heroes.Count]];
        Refresh();
    }

    bool IsNobodyChosen => Array.TrueForAll(_tempSelectList, static id => id == 0);

    void Confirm()
    {
        if (IsNobodyChosen) TipsUIManager.Instance.Show("请选人上阵勇士");
        else MunicipalHallSystem.Instance.SendMunicipaHallPersonStayIn(_municipalHallData.tableId, _tempSelectList);
    }

    void OnAppointed()
    {
        UIManager.Instance.ClosePage(ID);
        if (_curBouns >= bounsAllNum) return;
        int stars = StarsOf(_municipalHallData);
        UIManager.Instance.OpenPage(nameof(MunicipalHallItemLevelSuccessUI), 0, _curStar, stars, _curBouns, bounsAllNum);
    }

    // ---- What shows ----

    void Refresh()
    {
        view.fightPersonList.UpdateList();
        view.personList.UpdateList();
        ShowManagerAndBonus();
    }

    void ShowManagerAndBonus()
    {
        view.personManager.View<MunicipaMemberChooseFightItem>().SetData(_municipalHallData, 0, _tempSelectList[0]);
        view.btnOK.Available = !IsNobodyChosen;
        int bonus = MunicipalHallModel.BonusOf(_municipalHallData, _tempSelectList);
        if (bonus < 0) return;
        bounsAllNum = bonus;
        view.personBounsText.Text = $"勇士加成：{bonus}%";
    }

    void FillCandidate(Node cell, int index)
    {
        var hero = _personList[index - 1];
        cell.View<MunicipaMemberChooseItem>().SetData(hero, _municipalHallData, _tempSelectList.Contains(hero.personId));
    }

    void FillSeat(Node cell, int index) =>
        cell.View<MunicipaMemberChooseFightItem>().SetData(_municipalHallData, index, _tempSelectList[index]);

    public override GuideTargetInfo GetGuideTargetByGuideName(E_GuideEnum guideEnum) => guideEnum switch
    {
        E_GuideEnum.MunicipaMemberChooseUI_appoint => new(view.btnAppoint.Node),
        E_GuideEnum.MunicipaMemberChooseUI_confirm => new(view.btnOK.Node),
        _ => base.GetGuideTargetByGuideName(guideEnum),
    };
}
