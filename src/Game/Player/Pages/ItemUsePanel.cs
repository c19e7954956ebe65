namespace Yunfan.Game;

public class ItemUsePanelView : ItemPageView
{
    public ButtonScaler btn_Minus, btn_Add, btn_Max, btn_Use, btn_Composed, btn_Jump;
    public Label title, UseTipText, textCount;
    public Slider Slider;
    public Node btnGroup;
    public ExpandTipsCircularScrollView gainList;
}

/// <summary>Chooses how many of an item are used, taken apart or put together. A second argument is the option that was chosen.</summary>
public class ItemUsePanel : ItemPage<ItemUsePanelView>
{
    const string Compose = "合成";
    const int NoChoice = -1, MostAtOnce = 99;

    TableItemUse use;
    int num, max, choice;

    static TableItemUse UseOf(object[] args) => ShownItem.Of(args.Arg<object>(0)).Config?.itemUseVo?.tableData;

    public override bool IsCanOpen(object[] args)
    {
        if (!base.IsCanOpen(args)) return false;
        if (UseOf(args) != null) return true;
        ZOLogger.LogError(E_ZOLogType.Bag, "勇士碎片：{0}      合成！配方找不到！！！  检查配置客户端配置表： TableItemUse", ShownItem.Of(args[0]).Config.name);
        return false;
    }

    public override void OnShow(object[] args)
    {
        base.OnShow(args);
        Listen(EventName.EVENT_ITEM_USE, OnUsed);
        Listen(EventName.EVENT_USERDATA_FIGHTDATA, ShowGains);
        use = UseOf(args) ?? use;
        choice = args.Arg(1, NoChoice);
        max = use.useUpNum > 0 ? (int)Math.Min(item.Have / use.useUpNum, int.MaxValue) : 0;
        bool composes = use.strTitle == Compose;

        view.title.Text = $"选择{use.strTitle}数量";
        view.UseTipText.Text = use.strTitle;
        view.btn_Composed.Node.Active = composes;
        view.btn_Use.Node.Active = !composes;
        view.btn_Jump.Node.Active = use.JumpID > 0;
        view.btnGroup.Active = max > 0;
        ShowGains();
        view.Slider.Set(0);
        view.Slider.Max = Math.Max(max, 1);

        view.btn_Add.onClick = () =>
        {
            if (num < Math.Min(max, MostAtOnce)) Choose(num + 1);
        };
        view.btn_Minus.onClick = () =>
        {
            if (num > 1) Choose(num - 1);
        };
        view.btn_Max.onClick = () => Choose(Math.Min(max, MostAtOnce), Math.Min(max, MostAtOnce));
        view.Slider.ValueChanged = value => Choose(Math.Max((int)value, Math.Min(max, 1)));
        view.btn_Use.onClick = view.btn_Composed.onClick = Use;
        view.btn_Jump.onClick = () => JumpManager.Instance.Jump(use.JumpID, 0);
        Choose(composes ? max : Math.Min(max, 1));
    }

    void OnUsed(bool done) => UIManager.Instance.ClosePage(ID);

    void Choose(int count) => Choose(count, max);

    void Choose(int count, int most)
    {
        num = count;
        view.textCount.Text = $"{num}<color=soft>/{most}</color>";
        view.Slider.Set(num);
        view.gainList.UpdateList();
    }

    /// <summary>What the chosen number of uses gives, or one while there are none; of a choice only the chosen thing.</summary>
    void ShowGains()
    {
        var gains = item.Config.itemUseVo.willGetItemList;
        if (use.SelectSecIDs is { } choices && (uint)choice < choices.Length) gains = [new(choices[choice], use.ItemNumLis[choice])];
        if (IncomeCards.MinutesOf(use.id) is > 0 and var minutes) gains = [new(MoneyItems.SeaCoins, UserDataModel.Instance.GetBusiness * minutes)];
        view.gainList.Node.Active = gains.Count > 0;
        view.gainList.Init((cell, index) => cell.Get<PropItem>().SetData(gains[index - 1].id, gains[index - 1].num * Math.Max(num, 1)));
        view.gainList.ShowList(gains.Count);
    }

    void Use()
    {
        if (num < 1) TipsUIManager.Instance.Show($"没有足够的{item.Config.name}");
        else if (IncomeCards.MinutesOf(use.id) > 0 && UserDataModel.Instance.GetBusiness == 0)
            TipsUIManager.Instance.Show("您当前赚钱能力为0/秒,无法使用道具");
        else
        {
            BagSystem.Instance.SendMerge(use.id, item.ObjectId, num, use.strTitle == Compose ? 0 : choice);
            if (use.strTitle != Compose) UIManager.Instance.ClosePage(ID);
        }
    }
}
