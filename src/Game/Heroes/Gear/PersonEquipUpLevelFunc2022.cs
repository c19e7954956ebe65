namespace Yunfan.Game;

public class PersonEquipUpLevelFunc2022View : UIViewBase
{
    public ButtonScaler btn_Close, bg_return, btn_QuickSelect, btn_Sure, btn_Tip, btn_ProfitAddDetail;
    public PersonEquipInfo PersonEquipInfo1;
    public Label EquipName1, NextLevel, addLevel, ExpValueTip, SecondAttributeUnLockTip, SkillUnLockTip;
    public ProgressBar ExpProgressBar, AddExpBar;
    public EquipAttributeItem item1, item2, SecondAttribute1, SecondAttribute2;
    public EquipSkillItem EquipSkillItem;
    public ExpandTipsCircularScrollView scrollItemList;
    public OwnedPrice CostNum1;
    public Node NotMaxLevel, MaxLevelObj, NoStones, Rows, item3, item4, item5, item6, zhuangbeishengxing_01, renwushengxing_02;
}

/// <summary>Feeds a piece of gear with whetstones. Opened with the item and, for worn gear, its wearer.</summary>
public class PersonEquipUpLevelFunc2022 : UIPageRelateView<PersonEquipUpLevelFunc2022View>
{
    const int Help = 9, BagTabOfGear = 2;

    OwnedGear gear;
    StoneChoice choice;
    bool isAddLevel;

    public override bool IsCanOpen(object[] args) => OwnedGear.Of(args) != null;

    public override void OnShow(object[] args)
    {
        gear = OwnedGear.Of(args);
        CloseBy(view.btn_Close, view.bg_return);
        view.btn_ProfitAddDetail.onClick = static () => GrowthPages.OpenHelp(Help);
        view.btn_Tip.Node.Active = gear.IsWorn;
        view.btn_Tip.onClick = GoResolve;
        view.btn_QuickSelect.onClick = () => AfterChange(choice.QuickSelect());
        view.btn_Sure.onClick = OnClickSure;
        view.scrollItemList.Init(FillStone, (_, index) => AfterChange(choice.Add(choice.Stones[index - 1])));
        Listen(EventName.EVENT_PERSON_ADDEQUIP2022, _ => UIManager.Instance.ClosePage(ID));
        Listen(EventName.EVENT_PERSON_UPLEVEL_EQUIP2022, hero => OnAnswer(hero == gear.HeroId));
        Listen(EventName.EVENT_ITEM_EQUIP_UPLEVEL2022, item => OnAnswer(item == gear.ItemId));
        BeginChoice();
    }

    void GoResolve()
    {
        UIManager.Instance.ClosePage(ID);
        UIManager.Instance.OpenPage(nameof(BagItemResolveUI), BagTabOfGear, gear.Item, gear.Wearer);
    }

    // ---- Choosing ----

    void BeginChoice()
    {
        choice = new(new(gear.Template, gear.Data.level, gear.Data.exp), static stone => BagConfig.Instance.GetItemNum(stone));
        view.scrollItemList.ShowList(choice.Stones.Count);
        view.NoStones.Active = choice.Stones.Count == 0;
        ShowGear();
        ShowOutcome();
    }

    void FillStone(Node cell, int index)
    {
        var stone = choice.Stones[index - 1];
        cell.View<ItemAddExpItem>().SetData(stone.id, stone.num, () => AfterChange(choice.Remove(stone)));
    }

    void AfterChange(string refusal)
    {
        if (refusal != null)
        {
            TipsUIManager.Instance.Show(refusal);
            return;
        }
        view.scrollItemList.UpdateList();
        ShowOutcome();
    }

    // ---- Showing ----

    void ShowGear()
    {
        var (attributes, skills) = (gear.Data._EffectSecondAttributeVo, gear.Data._EffectSkillVo);
        view.PersonEquipInfo1.SetData(gear.Item);
        view.EquipName1.Text = gear.Item.Config.name;
        view.NotMaxLevel.Active = !choice.Rule.IsAtTop;
        view.MaxLevelObj.Active = choice.Rule.IsAtTop;
        EquipAttributeItem.ShowAll(GearRules.MainAttributes(gear.Template, gear.Data.level), view.item1, view.item2);

        view.item3.Active = gear.Row.OpenSecondAttributeLevel >= 0 && attributes.Count > 0;
        view.item4.Active = gear.Row.OpenSecondAttributeLevel >= 0 && attributes.Count == 0;
        view.SecondAttributeUnLockTip.Text = $"{gear.Row.OpenSecondAttributeLevel}级解锁副属性";
        EquipAttributeItem.ShowAll(attributes, view.SecondAttribute1, view.SecondAttribute2);

        view.item5.Active = gear.Row.OpenSkillLevel >= 0 && skills.Count > 0;
        view.item6.Active = gear.Row.OpenSkillLevel >= 0 && skills.Count == 0;
        view.SkillUnLockTip.Text = $"{gear.Row.OpenSkillLevel}级解锁技能";
        if (skills.Count > 0) view.EquipSkillItem.SetData(skills[0].skill_id);
        view.Rows.Stripe();
    }

    void ShowOutcome()
    {
        var (rule, outcome) = (choice.Rule, choice.Outcome);
        int gain = outcome.Level - gear.Data.level;
        int need = rule.ExpOfLevel(outcome.Level);
        bool reachesTop = outcome.Level >= rule.MaxLevel;
        view.NextLevel.Text = $"+{outcome.Level}";
        view.addLevel.Text = $"+{gain}";
        view.addLevel.Node.Active = gain > 0;
        view.ExpProgressBar.SetPercentage(rule.IsAtTop ? 1 : gain > 0 ? 0 : (float)gear.Data.exp / need);
        view.AddExpBar.SetPercentage(outcome.Added > 0 ? (float)outcome.Exp / need : 0);
        view.ExpValueTip.Text = reachesTop ? "已满级" : $"{outcome.Exp}/{need}";
        view.CostNum1.Show((MoneyItems.Gold, outcome.Cost));
        view.btn_Sure.AvailableAtPrice(choice.Picked.Count > 0, (MoneyItems.Gold, outcome.Cost));

        var next = GearRules.MainAttributes(gear.Template, outcome.Level);
        view.item1.SetNext(gain > 0 && next.Count > 0 ? next[0] : null);
        view.item2.SetNext(gain > 0 && next.Count > 1 ? next[1] : null);
    }

    // ---- Asking ----

    void OnClickSure()
    {
        var outcome = choice.Outcome;
        if (choice.Picked.Count == 0)
        {
            TipsUIManager.Instance.Show("未选择强化石");
            return;
        }
        if (!OwnedPrice.CanPayOrShowSource((MoneyItems.Gold, outcome.Cost))) return;
        if (outcome.StonesBack == 0)
        {
            Send();
            return;
        }
        MsgBoxUI.ShowConfirmation("经验溢出",
            $"强化经验溢出<color=#ff0000>{outcome.Overflow}</color>，确认强化将返还装备强化石【珍奇】*<color=#ff0000>{outcome.StonesBack}</color>，是否强化？",
            "是", "否", Send);
    }

    void Send()
    {
        isAddLevel = choice.Outcome.Level > gear.Data.level;
        PersonSystem.Instance.SendEquipUpLevel2022(gear.HeroId, gear.Slot, gear.ItemId, choice.Picked);
    }

    void OnAnswer(bool isAboutThisGear)
    {
        if (!isAboutThisGear) return;
        if (isAddLevel) view.renwushengxing_02.PlayAgain();
        isAddLevel = false;
        view.zhuangbeishengxing_01.PlayAgain();
        BeginChoice();
    }

    protected override Func<bool>[] GuideQuestions => [() => choice.Outcome.Level > gear.Data.level];
}

/// <summary>A kind of material with how many of it are picked; the minus button takes one back.</summary>
public class ItemAddExpItem : UIViewBase
{
    public Image bg, icon;
    public Label num;
    public ButtonScaler btnMinus;

    public void SetData(int itemId, long chosen, Action minus)
    {
        var item = BagConfig.Instance.GetConfig(itemId);
        bg.Sprite = SpriteManager.GetItemRank(item.initRank);
        icon.Sprite = item.GetSprite();
        num.Text = $"{chosen}/{BagConfig.Instance.GetItemNum(itemId)}";
        btnMinus.onClick = minus;
        btnMinus.Node.Active = chosen > 0;
    }
}
