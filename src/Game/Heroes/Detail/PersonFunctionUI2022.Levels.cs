using static Yunfan.Game.EventName;

namespace Yunfan.Game;

// Levels: a press adds up to five, a held button one after another, and at a cap the button gives way to the break or the life tree.
public partial class PersonFunctionUI2022
{
    const float RepeatTime = .2f;

    /// <summary>Above this level a press adds only one.</summary>
    const int LongPressInitLevel = 60;

    const int LevelSound = 64, BreakSound = 113;

    bool _isLongClick;
    float _longClickLocalTime;

    TablePersonUpLevelProps LevelRow => HeroRules.LevelRow(Hero.GetCurLevel());

    bool IsAtHighestLevel => !Hero.IsLifeTreePos() && Hero.level >= Math.Max(Hero.tabPerson.level, Hero.tabPerson.LifeTreeMaxLevel);

    void InitLevels()
    {
        view.btn_UpLevel.onClick = LevelUp;
        view.btn_UpLevel.onLongPress = () => _isLongClick = true;
        view.btn_UpLevel.onUp = () =>
        {
            _isLongClick = false;
            ShowLevel();
        };
        view.btn_Surmount.onClick = OnSurmountClick;
        view.btn_LifeTree.onClick = OnLifeTreeClick;
        Listen(EVENT_PERSON_LVUP_UPDATE, _ => OnLevelGained());
        Listen(EVENT_PERSONSUMOUNT_UPDATE, OnBrokenThrough);
        Listen(EVENT_CLOSE_PERSON_SUMOUNTORUNLOCKSKILL, view.btn_UpLevel.Clear);
        Listen(EVENT_PERSON_OPENSKILLANIM_COMPLETE, place =>
        {
            view.UnLockSkillEffect.Position = place;
            view.UnLockSkillEffect.PlayAgain();
        });
    }

    public override void OnFrame()
    {
        base.OnFrame();
        if (!_isLongClick || (_longClickLocalTime += Clock.Delta) < RepeatTime) return;
        _longClickLocalTime = 0;
        LevelUp();
    }

    // Effects would play again each time that the page comes back into sight.
    public override void OnDeactivated() => view?.UI_yingxiongshengji.Active = view.UnLockSkillEffect.Active = _isLongClick = false;

    /// <summary>What one press adds and costs now.</summary>
    (int Levels, List<(int Item, long Count)> Price) NextPress() =>
        Hero.AffordableLevels(_isLongClick || Hero.level > LongPressInitLevel ? 1 : HeroCosts.MostLevelsAtOnce);

    // ---- What shows ----

    void ShowLevel()
    {
        // The level that the life tree lends knows no cap.
        bool hidesCap = _param._isTips || Hero.IsLifeTreePos();
        view.LevelTip.Text = hidesCap ? $"等级:{Hero.GetCurLevel()}" : $"等级:{Hero.GetCurLevel()}/{Hero.GetMaxLv()}";
        view.PersonTitle.Text = LevelRow?.OrderDes ?? "";
        if (IsViewOnly) return;

        var state = Hero.GetPersonUpLevelState();
        bool breaks = state is UpLevelBtnState.Surmount or UpLevelBtnState.SurmountNeedUpStar;
        _isLongClick &= state == UpLevelBtnState.UpLevel;
        view.btn_UpLevel.Node.Active = state == UpLevelBtnState.UpLevel;
        view.btn_Surmount.Node.Active = breaks;
        view.btn_LifeTree.Node.Active = state == UpLevelBtnState.LifeTree;
        view.CostInfo.Active = state != UpLevelBtnState.LifeTree;
        view.LifeTreeBtnTip.Text = IsAtHighestLevel ? "已满级" : "前往名人堂";
        view.sumountCondition.Text = state == UpLevelBtnState.SurmountNeedUpStar ? $"突破条件：勇士升至{Hero.personSummountVo.starLimit}星" : "";
        if (breaks) ShowBreakPrice();
        else if (state == UpLevelBtnState.UpLevel) ShowLevelPrice();
    }

    void ShowLevelPrice()
    {
        var (levels, price) = NextPress();
        if (levels == 0) price = HeroCosts.Of(LevelRow);
        view.UpLevelTip.Text = levels < 2 ? "升级" : $"升{levels}级";
        view.levelRedPoint.Active = levels > 0;
        view.btn_UpLevel.AvailableAtPrice(Hero.star >= LevelRow.NeedStar && LifeTreeModel.Instance.level >= LevelRow.NeedLifeTreeLevel, price);
        ShowPrice(price);
    }

    void ShowBreakPrice()
    {
        view.SumRedPoint.Active = Model.isHaveSummountRedPoint(Hero);
        ShowPrice(HeroCosts.Of(Hero.personSummountVo.tableData));
    }

    void ShowPrice(List<(int Item, long Count)> price) => OwnedPrice.ShowAll(price, view.BuildCostNum, view.BuildCostNum2);

    // ---- Clicks ----

    void LevelUp()
    {
        int levels = NextPress().Levels;
        if (levels > 0)
        {
            PersonSystem.Instance.SendPersonLevelUp(Hero.id, levels);
            return;
        }
        _isLongClick = false;
        var row = LevelRow;
        if (Hero.star < row.NeedStar) OfferStars($"需要勇士达到{row.NeedStar}星才能升级，是否前往升星");
        else if (LifeTreeModel.Instance.level < row.NeedLifeTreeLevel)
            MsgBoxUI.ShowConfirmation("前往", $"需要名人堂等级达到{row.NeedLifeTreeLevel}级才能升级，是否前往名人堂", "是", "否", GoToLifeTree);
        else if (Hero.level >= Hero.tabPerson.level) TipsUIManager.Instance.Show("该勇士已经达到最大等级");
        else OwnedPrice.CanPayOrShowSource((row.consumeId1, row.consumeNum1), (row.consumeId2, row.consumeNum2));
    }

    void OfferStars(string question) => MsgBoxUI.ShowConfirmation("去升星", question, "是", "否", () => SelectTab(StarTab));

    static void GoToLifeTree() => JumpManager.Instance.Jump((int)JumpManager.E_JumpType.LifeTree);

    void OnSurmountClick()
    {
        view.btn_UpLevel.Clear();
        if (Hero.GetPersonUpLevelState() != UpLevelBtnState.SurmountNeedUpStar) Open(nameof(PersonSurmountUI));
        else OfferStars($"需要勇士达到{Hero.personSummountVo.starLimit}星才能进阶，是否前往升星");
    }

    void OnLifeTreeClick()
    {
        if (IsAtHighestLevel) TipsUIManager.Instance.Show("已到最高级,请升级更高星级的勇士");
        else GoToLifeTree();
    }

    // ---- Answers ----

    void OnLevelGained()
    {
        view.UI_yingxiongshengji.PlayAgain();
        view.roleItem.Cheer();
        AudioManager.Instance.PlaySound(LevelSound);
        Refresh();
    }

    void OnBrokenThrough()
    {
        AudioManager.Instance.PlaySound(BreakSound);
        Refresh();
        if (Model._param is not { } result) return;
        // The skill that the break has opened will fly to its place on this page.
        Model._param = result with { _PersonSkillInfo = view.PersonSkillInfo };
        UIManager.Instance.OpenPage(nameof(PersonSurmountSuccessUI), Model._param);
    }
}
