namespace Yunfan.Game;

public class HundredDrawGiftUIView : UIViewBase
{
    public ButtonScaler BtnClose, bg_return, btnRequest;
    public FreeAppendScrollView ScrollList;
    public Label itemName, itemDesc, itemHave;
    public Image itemBg, itemIcon;
}

/// <summary>The gift that opens level by level: all its stages, with the next one unfolded. Argument: the item in the bag.</summary>
public class HundredDrawGiftUI : UIPageRelateView<HundredDrawGiftUIView>
{
    const int OBTAINRESID = 307015;
    const float Gap = 10, OpenWidth = 580, OpenHeight = 190, ExpandTime = .3f;

    ItemVo itemVo;
    bool[] expandList;

    static List<TableHundredDrawGift> Stages => TableDataManager.GetAll<TableHundredDrawGift>();

    /// <summary>Null when all are opened.</summary>
    TableHundredDrawGift Next => Stages.Find(stage => stage.level > itemVo.lastOpenLevel);

    public override void OnShow(object[] args)
    {
        itemVo = (ItemVo)args[0];
        CloseBy(view.bg_return, view.BtnClose);
        Listen(EventName.EVENT_ITEM_USE, _ => UIManager.Instance.ClosePage(ID));
        view.btnRequest.onClick = Claim;
        view.btnRequest.Available = UserDataModel.Instance.Level >= Next?.level;

        var item = itemVo.Config;
        (view.itemName.Text, view.itemDesc.Text, view.itemHave.Text) = (item.name, item.tableData.desc, $"拥有：{NumberUtil.Short(itemVo.num)}");
        (view.itemIcon.Sprite, view.itemBg.Sprite) = (SpriteManager.GetItem(item.tableData.id), SpriteManager.GetItemRank_N(item.initRank));
        ShowStages();
    }

    void ShowStages()
    {
        var list = view.ScrollList;
        expandList = [.. Stages.Select(stage => stage == Next)];
        list.Init(Fill, expandBeginCallBack: OnExpandBegin);
        list.Clear();
        for (int i = 0; i < Stages.Count; i++)
            list.Append(OBTAINRESID, i, 1, Gap, Gap, bEnableClick: false)
                .SetExpandSize(OpenWidth, OpenHeight, ExpandTime, expandList[i], easeMode: Ease.OutBack).SetFocusWhenExpand(true);
        list.ShowList();
        AddScrollRectPreventSlippery(list.ScrollRectView);
    }

    void Fill(Node cell, int resource, int index) =>
        cell.View<HundredDrawGiftItem>().SetData(Stages[index], expandList[index], isOpened: itemVo.lastOpenLevel >= Stages[index].level);

    void OnExpandBegin(Node cell, int resource, int index, bool isOpen)
    {
        expandList[index] = isOpen;
        if (cell) cell.View<HundredDrawGiftItem>().SetExpand(isOpen, ExpandTime);
    }

    void Claim()
    {
        if (Next == null) TipsUIManager.Instance.Show("已经全部领取了");
        else if (UserDataModel.Instance.Level < Next.level) TipsUIManager.Instance.Show("城市等级不足，不能领取");
        else BagSystem.Instance.SendMerge(itemVo.Config.itemUseVo.tableData.id, itemVo.id, 1, 0);
    }
}

public class HundredDrawGiftItem : UIViewBase
{
    public Label level, desc;
    public ItemCellRow rewards;
    public CanvasGroup itemInfo;
    public Node arrow, select, isGetReward;

    public void SetData(TableHundredDrawGift stage, bool isExpanded, bool isOpened)
    {
        level.Text = $"{stage.level}级";
        desc.Text = string.Join(' ', StrParser.ItemsOf(stage.itemList).Select(item => $"{BagConfig.Instance.GetConfig(item.id).name}*{item.num}"));
        rewards.Show(stage.itemList);
        isGetReward.Active = isOpened;
        SetExpand(isExpanded, 0);
    }

    public void SetExpand(bool isOpen, float time)
    {
        select.Active = isOpen;
        arrow.LocalRotation = isOpen ? 90 : -90;
        itemInfo.KillTweens();
        if (time > 0) itemInfo.FadeTo(isOpen ? 1 : 0, time);
        else itemInfo.Alpha = isOpen ? 1 : 0;
    }
}
