namespace Yunfan.Game;

public class LifeFruitUIView : UIViewBase
{
    public ButtonScaler btn_Close, bg_return, btn_use;
    public Label LevelLimit, NextLevelLimit, AttackAddValue, NextAttackAddValue, LifeAddValue, NextLifeAddValue, useNum;
    public OwnedPrice UseItem;
    public Node UplevelArea, MaxStarObj, arrow;
}

/// <summary>Life fruits are eaten one at a time. Each adds to all heroes' attack and life, and lets the halo rise further.</summary>
public class LifeFruitUI : UIPageRelateView<LifeFruitUIView>
{
    static int Eaten => LifeTreeModel.Instance.PropTimes;

    public override void OnShow(object[] args)
    {
        CloseBy(view.btn_Close, view.bg_return);
        view.btn_use.onClick = Eat;
        Listen(EventName.EVENT_MINGRENGUANGHUAN_UPDATE_DATA, Refresh);
        Refresh();
    }

    void Refresh()
    {
        var (now, next) = (LifeTreeRules.Fruit(Eaten), LifeTreeRules.Fruit(Eaten + 1));
        bool liftsHalo = next?.LightLevelLimit > now.LightLevelLimit;
        view.UplevelArea.Active = next != null;
        view.arrow.Active = liftsHalo;
        view.MaxStarObj.Active = next == null;
        view.useNum.Text = Eaten.ToString();
        view.LevelLimit.Text = $"Lv.{now.LightLevelLimit}";
        view.AttackAddValue.Text = $"{now.Attack.Plain()}%";
        view.LifeAddValue.Text = $"{now.Hp.Plain()}%";
        view.NextLevelLimit.Text = liftsHalo ? $"Lv.{next.LightLevelLimit}" : "";
        view.NextAttackAddValue.Text = next == null ? "" : $"(+{(next.Attack - now.Attack).Plain()}%)";
        view.NextLifeAddValue.Text = next == null ? "" : $"(+{(next.Hp - now.Hp).Plain()}%)";
        view.UseItem.Show(LifeTreeRules.Cost(now.needItem));
        view.btn_use.AvailableAtPrice(next != null, LifeTreeRules.Cost(now.needItem));
    }

    static void Eat()
    {
        if (LifeTreeRules.Fruit(Eaten + 1) == null) TipsUIManager.Instance.Show("使用数目达到上限");
        else if (OwnedPrice.CanPayOrShowSource(LifeTreeRules.Cost(LifeTreeRules.Fruit(Eaten).needItem)))
            LifeTreeSystem.Instance.SendLifeFruitUpLevel();
    }
}
