namespace Yunfan.Game;

public class SeaChapterPreviewRewardUIView : UIViewBase
{
    public ButtonScaler bgReturn, BtnClose;
    public ExpandTipsCircularScrollView list;
    public Node SeaFirstPreviewRewardItem;
}

/// <summary>What the idle income holds at the player's floor of the tower, and further up.</summary>
public class SeaChapterPreviewRewardUI : UIPageRelateView<SeaChapterPreviewRewardUIView>
{
    public override void OnShow(object[] args)
    {
        CloseBy(view.bgReturn, view.BtnClose);
        var rewardList = MunicipalHallModel.GetMunicipaHangupVoList();
        view.list.Init((cell, index) => cell.View<SeaChapterPreviewRewardItem>().SetData(rewardList[index - 1], isHeader: false));
        view.list.ShowList(rewardList.Count);
        view.SeaFirstPreviewRewardItem.Active = rewardList.Count > 0;
        if (rewardList.Count > 0) view.SeaFirstPreviewRewardItem.View<SeaChapterPreviewRewardItem>().SetData(rewardList[0], isHeader: true);
    }
}

public class SeaChapterPreviewRewardItem : UIViewBase
{
    public Label itemName;
    public Node items;

    public void SetData(MunicipalHallHangUpVo tier, bool isHeader)
    {
        itemName.Text = isHeader ? "当前掉落" : tier.table.itemName;
        items.ShowCopies<PropItem>(tier.rewardList.Count, (cell, i) => cell.SetData(tier.rewardList[i].id, tier.rewardList[i].num));
    }
}
