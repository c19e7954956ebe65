namespace Yunfan.Game;

/// <summary>The tab of the tree's halo, which makes all heroes stronger.</summary>
public class LifeHaloPanel : UIViewBase
{
    const int Help = 8;

    public ButtonScaler btn_ProfitAddDetail2, btn_upstarTotalShow, btn_LifeFruit, btn_AttributeShow, btn_Surmount;
    public Label GuanghuanLevel, UseFruitNumTip, FruitsFirst, StrengthValue, hp, hpAddValue, attack, attackAddValue;

    /// <summary>The two rates: "defence" is that of attack, "speed" that of life.</summary>
    public Label defence, defenceAddValue, speed, speedAddValue;
    public OwnedPrice CostItem;
    public Node UplevelArea, MaxStarObj, RedPoint2, Effect2;

    int shownLevel;

    static LifeTreeModel Model => LifeTreeModel.Instance;
    static TableLifeTreeLightLevel Now => LifeTreeRules.Halo(Model.GuangHuangLevel);

    /// <summary>Null at the highest level.</summary>
    static TableLifeTreeLightLevel Next => LifeTreeRules.Halo(Model.GuangHuangLevel + 1);

    public void Init()
    {
        btn_ProfitAddDetail2.onClick = static () => GrowthPages.OpenHelp(Help);
        btn_upstarTotalShow.onClick = static () => UIManager.Instance.OpenPage(nameof(LifeTreePersonAtlas));
        btn_LifeFruit.onClick = static () => UIManager.Instance.OpenPage(nameof(LifeFruitUI));
        btn_AttributeShow.onClick = static () => UIManager.Instance.OpenPage(nameof(LifeTreeAttributeShow));
        btn_Surmount.onClick = RaiseLevel;
        shownLevel = Model.GuangHuangLevel;
    }

    public void Refresh()
    {
        var (now, next) = (Now, Next);
        RedPoint2.Active = PersonModel.Instance.isHaveCanGetAtlasItem;
        GuanghuanLevel.Text = $"Lv.{Model.GuangHuangLevel}";
        UseFruitNumTip.Text = $"已使用:{Model.PropTimes}";
        UplevelArea.Active = next != null;
        MaxStarObj.Active = next == null;
        StrengthValue.Text = next == null ? $"{PowerOf(now)}" : $"{PowerOf(now)} (+{PowerOf(next) - PowerOf(now)})";
        Show(attack, attackAddValue, now.Attack, next?.Attack, "");
        Show(hp, hpAddValue, now.Hp, next?.Hp, "");
        Show(defence, defenceAddValue, now.AttackRate, next?.AttackRate, "%");
        Show(speed, speedAddValue, now.HpRate, next?.HpRate, "%");
        bool hasEaten = Model.PropTimes >= now.needFruitLevel;
        CostItem.Show(LifeTreeRules.Cost(now.needItem));
        CostItem.Node.Active = hasEaten;
        FruitsFirst.Text = hasEaten ? "" : $"食用{now.needFruitLevel}颗生命果实后可以点亮";
        btn_Surmount.AvailableAtPrice(next != null && hasEaten, LifeTreeRules.Cost(now.needItem));
        if (Model.GuangHuangLevel > shownLevel) Effect2.PlayAgain();
        shownLevel = Model.GuangHuangLevel;
    }

    static int PowerOf(TableLifeTreeLightLevel level) => HeroRules.Power((long)level.Attack, (long)level.Hp);

    static void Show(Label value, Label gain, float now, float? next, string unit)
    {
        value.Text = now.Plain() + unit;
        gain.Text = next is { } then ? $"(+{(then - now).Plain()}{unit})" : "";
    }

    static void RaiseLevel()
    {
        if (Next == null) TipsUIManager.Instance.Show("已突破至最高级");
        if (Next == null || !OwnedPrice.CanPayOrShowSource(LifeTreeRules.Cost(Now.needItem))) return;
        if (Model.PropTimes < Now.needFruitLevel) TipsUIManager.Instance.Show("请使用光环灵能提升等级上限");
        else LifeTreeSystem.Instance.SendGuangHuanUpLevel();
    }
}

public class LifeTreeAttributeShowView : UIViewBase
{
    public ButtonScaler btn_Close, bg_return;
    public ExpandTipsCircularScrollView ScrollItemScrollList;
}

/// <summary>What the halo gives at some of its levels.</summary>
public class LifeTreeAttributeShow : UIPageRelateView<LifeTreeAttributeShowView>
{
    public override void OnShow(object[] args)
    {
        var rows = TableDataManager.GetAll<TableLifeTreeAttributeBar>();
        CloseBy(view.btn_Close, view.bg_return);
        view.ScrollItemScrollList.Init((cell, index) => cell.View<LifeTreeAttributeShowItem>().SetData(rows[index - 1]));
        view.ScrollItemScrollList.ShowList(rows.Count);
    }
}

public class LifeTreeAttributeShowItem : UIViewBase
{
    public Label _TitleTip, _hp, _attack, _lighthp, _lightattack;

    public void SetData(TableLifeTreeAttributeBar row)
    {
        var level = LifeTreeRules.Halo(row.LifeLightLevel);
        _TitleTip.Text = row.Desc;
        (_hp.Text, _attack.Text) = (level.Hp.Plain(), level.Attack.Plain());
        (_lighthp.Text, _lightattack.Text) = ($"{level.HpRate.Plain()}%", $"{level.AttackRate.Plain()}%");
    }
}
