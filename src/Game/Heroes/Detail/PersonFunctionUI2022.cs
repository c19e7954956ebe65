using static Yunfan.Game.EventName;

namespace Yunfan.Game;

/// <summary>
/// The page of one hero: his figure and numbers, with a tab for his levels and one for his stars. The other parts hold the levelling
/// and what he wears.
/// </summary>
public partial class PersonFunctionUI2022 : UIPageRelateView<PersonFunctionUI2022View>
{
    const int LevelTab = 0, StarTab = 1, NothingToResetWord = 50000300;

    PersonFuncParam _param;
    PersonVo greeted;
    int curIndex, _curPlaySoundResID;

    public PersonVo Hero => _param.personVo;

    static PersonModel Model => PersonModel.Instance;

    bool IsViewOnly => _param._isTips || _param._isHideEquip;

    public override bool IsCanOpen(object[] args) => args is [PersonFuncParam { personVo: not null }, ..];

    public override void OnShow(object[] args)
    {
        _param = args.Arg(0, _param);
        BindButtons();
        ListenToHero();
        InitLevels();
        InitWorn();
        view.UpLevelBtns.Active = view.CostInfo.Active = view.Btns.Active = view.TopFuncBtnArea.Active = !IsViewOnly;
        SelectTab(LevelTab);
        Refresh();
    }

    public override void OnFocus()
    {
        base.OnFocus();
        ShowAll();
    }

    public override void OnClose() => Model.ClearStarUpChoice();

    void BindButtons()
    {
        view.BtnReturn.onClick = Leave;
        view.btn_Last.onClick = () => Step(-1);
        view.btn_Next.onClick = NextPerson;
        view.Btn_Type1.onClick = () => view.MTElementEdgePanel.Node.Active = true;
        view.MTElementEdgePanel.onClick = () => view.MTElementEdgePanel.Node.Active = false;
        view.Btn_Type2.onClick = () => Open(nameof(PersonStyleIUI));
        view.Btn_Type4.onClick = () => Open(nameof(PersonReadBookUI));
        view.btn_AttributeDetail.onClick = () => Open(nameof(PersonStatsUI));
        view.Btn_Lock.onClick = () => PersonSystem.Instance.SendLockPerson(Hero.id, !Hero.isLock);
        view.Btn_Reset.onClick = OnRebirthClick;
        view.TabSelect.clickDelegate = SelectTab;
    }

    void ListenToHero()
    {
        Listen(EVENT_PERSON_STARUP_UPDATE, OnStarsChanged);
        Listen(EVENT_PERSON_REBIRTH_UPDATE, _ => ChooseAnew());
        Listen(EVENT_PERSON_BOOKREAD_UPDATE, _ => Refresh());
        Listen(EVENT_LIFETREE_UPDATE_DATA, Refresh);
        Listen(EVENT_PERSON_PROPS_UPDATE, ShowAttributes);
        Listen(EVENT_PERSON_DETAIL_ATTRIBUTE_UPDATE, _ => ShowAttributes());
        Listen(EVENT_PERSON_SET_LOCKSTATE, (_, locked) =>
        {
            ShowLock();
            TipsUIManager.Instance.Show(locked ? "该勇士已锁定" : "该勇士已解锁");
        });
    }

    void Open(string page) => UIManager.Instance.OpenPage(page, Hero);

    void Leave()
    {
        if (GuideManager.Instance.GetGuideTarget() != E_GuideEnum.PersonFunctionUIReturnToMainUI) UIManager.Instance.ClosePage(ID);
        else JumpManager.Instance.Jump((int)JumpManager.E_JumpType.MainUI);
    }

    // ---- What shows ----

    /// <summary>Something about the hero has changed, so his attributes may have as well: the server knows them with his gear.</summary>
    void Refresh()
    {
        ShowAll();
        if (Model.Has(Hero)) PersonSystem.Instance.SendRequestPersonAttribute(Hero.id);
    }

    void ShowAll()
    {
        ShowIdentity();
        ShowAttributes();
        ShowLock();
        ShowLevel();
        ShowStars();
        ShowWorn();
        ShowTabPoints();
    }

    void ShowIdentity()
    {
        var row = Hero.tabPerson;
        view.roleItem.Show(row);
        view.stage.Sprite = SpriteManager.GetHeroesBasicInfoBg($"bg_{row.personRank}");
        view.podium.Sprite = SpriteManager.GetHeroesBasicInfoBg($"podium_{row.personRank}");
        view.PersonName.Text = row.personName;
        view.personStars.SetPersonStar(Hero.star);
        view.Icon_zhuzi.Sprite = SpriteManager.GetPersonType(row.personRank);
        view.Icon_DingWei.Sprite = SpriteManager.GetPersonFunctionUI2022Icon($"PType2_{row.personStyleType}");
        view.PersonStyleInfo.SetData(Hero);
        view.PersonSkillInfo.SetData(Hero.personSkillList);
        if (greeted != Hero) Greet();
    }

    void Greet()
    {
        greeted = Hero;
        if (_curPlaySoundResID > 0) AudioManager.Instance.StopSound(_curPlaySoundResID);
        var lines = Hero.tabPerson.personUIShowTimeStoryIDRandomList;
        _curPlaySoundResID = lines is { Length: > 0 } ? HeroStand.VoiceOf(lines[SharedRandom.Range(0, lines.Length)]) : 0;
        if (_curPlaySoundResID > 0) AudioManager.Instance.PlaySound(_curPlaySoundResID);
    }

    void ShowAttributes()
    {
        (view.attack.Text, view.hp.Text) = (Hero.GetAttack().ToString(), Hero.GetHp().ToString());
        view.StrengthValue.Text = (_param.RLM_Power >= 1 ? _param.RLM_Power : Hero.GetPower()).ToString();
    }

    void ShowLock() => (view.Icon_Lock.Active, view.Icon_UnLock.Active) = (Hero.isLock, !Hero.isLock);

    /// <summary>Each tab has a point for what waits behind it while the other one shows.</summary>
    void ShowTabPoints()
    {
        view.starRedPoint.Active = curIndex != StarTab && !IsViewOnly && Model.GetPersonStar(Hero);
        view.PeiYangRedPoint.Active = curIndex != LevelTab
            && (Model.LevelRed(Hero) || Model.isHaveSummountRedPoint(Hero) || Model.HasBetterToWear(Hero));
    }

    // ---- Tabs, and other heroes ----

    void SelectTab(int tab)
    {
        curIndex = tab;
        view.TabSelect.SetTabIndex(tab);
        (view.UplevelArea.Active, view.UpStarArea.Active) = (tab == LevelTab, tab == StarTab);
        view.btn_Last.Node.Active = view.btn_Next.Node.Active = tab == LevelTab && _param._tempList is { Count: > 0 };
        SetEquipAnim(slideIn: tab == LevelTab);
        ChooseMaterials();
        ShowStars();
        ShowTabPoints();
    }

    public void NextPerson() => Step(1);

    void Step(int direction)
    {
        // Heroes of the list may have been used up for a star meanwhile.
        var heroes = _param._tempList?.FindAll(hero => IsViewOnly || Model.GetPerson(hero.id) != null);
        if (heroes is not { Count: > 0 }) return;
        _param = _param with { personVo = PersonModel.Neighbour(heroes, Hero.id, direction) };
        Refresh();
    }

    // ---- Stars and rebirth ----

    void ChooseMaterials()
    {
        Model.ClearStarUpChoice();
        if (curIndex == StarTab && !Hero.isMaxStar) Model.SelectSpareCopies(Hero);
    }

    void ChooseAnew()
    {
        ChooseMaterials();
        Refresh();
    }

    void ShowStars()
    {
        view.btnStarUp.Active = !Hero.isMaxStar || curIndex == StarTab;
        (view.MaxStarObj.Active, view.UpStarSetData.Node.Active) = (Hero.isMaxStar, !Hero.isMaxStar);
        if (curIndex == StarTab && !Hero.isMaxStar) view.UpStarSetData.SetUpStarData(Hero);
    }

    void OnStarsChanged(bool rose, List<int> usedUp)
    {
        if (rose) _isLongClick = false;
        ChooseAnew();
        if (rose) view.UpStarSetData.OpenUpstarPage();
    }

    void OnRebirthClick()
    {
        if (Model.isInFightList(Hero.id)) TipsUIManager.Instance.Show("该勇士在队伍中，无法进行重置");
        else if (HeroCosts.IsGrown(Hero.Growth with { Level = Hero.level })) Open(nameof(PersonRebirthUI));
        else TipsUIManager.Instance.ShowWordsById(NothingToResetWord);
    }

    // ---- The tutorial ----

    public override bool GetInsideLogicalState(int state_) => Hero.GetCurLevel() >= state_;

    /// <summary>With an empty purse the hand would lead from one hero to the next without end.</summary>
    bool IsAnotherToTrain => _param._tempList?.Exists(hero => hero != Hero && Model.LevelRed(hero)) == true;

    public override GuideTargetInfo GetGuideTargetByGuideName(E_GuideEnum guideEnum) => guideEnum switch
    {
        E_GuideEnum.PersonFunctionUIReturn or E_GuideEnum.PersonFunctionUIReturnToMainUI => new(view.BtnReturn.Node),
        E_GuideEnum.PersonFunctionUIUpLevel => new(view.btn_UpLevel.Node),
        E_GuideEnum.PersonFunctionUI_Ride => new(view.Ride.Node),
        E_GuideEnum.PersonFunctionUI_StarUpBtn => new(view.btnStarUp),
        E_GuideEnum.PersonFunctionUI_EquipBtn => new(view.Equip.Node),
        E_GuideEnum.PersonFunctionUI_Right when IsAnotherToTrain => new(view.btn_Next.Node),
        E_GuideEnum.PersonFunctionUI_ResetBtn => new(view.Btn_Reset.Node),
        E_GuideEnum.PersonFunctionUI_WornGear => new(FirstWornGear.Node),
        E_GuideEnum.PersonFunctionUI_AutoEquip when Model.HasBetterToWear(Hero) => new(view.btn_OneKeyEquip.Node),
        _ => base.GetGuideTargetByGuideName(guideEnum),
    };
}
