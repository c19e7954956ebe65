namespace Yunfan.Game;

public class WidgetGalleryUIView : UIViewBase
{
    public ButtonScaler btnReturn, btnAmber, grayAmber, grayLeaf, btnAsk, btnToast, btnReward, btnPower;
    public TabSelection tabs;
    public TextInput inputName;
    public Toggle switchSound, switchMusic, checkAgree;
    public MiscStars stars, heroStars;
    public ProgressBar barLeaf, barAmber, barCoral, barSky;
    public TextDance textDance;
    public EmojiText chatLine;
    public PropItem item1, item2, item3, item4, item5;
    public ExpandTipsCircularScrollView list;
}

/// <summary>Shows each widget in its states. People choose from it for a new page, and tests compare its picture.</summary>
public class WidgetGalleryUI : UIPageRelateView<WidgetGalleryUIView>
{
    const int ListCount = 1000;

    List<int> items = [];

    public override void OnShow(object[] args)
    {
        items = [.. (TableDataManager.GetAll<TableItems>() ?? []).Select(row => row.id)];
        view.btnReturn.onClick = () => UIManager.Instance.ClosePage(ID);
        UIGray.SetGray(view.grayAmber.Node, true);
        UIGray.SetGray(view.grayLeaf.Node, true);
        view.tabs.SetTabIndex(1, true);
        view.tabs.AddCloseIdString(3, "15级开放");
        view.switchSound.Show(true);
        view.checkAgree.Show(true);
        view.stars.SetStar(3);
        view.heroStars.SetPersonStar(8);
        view.barLeaf.SetPercentage(.64f);
        view.barAmber.SetPercentage(.9f);
        view.barCoral.SetPercentage(.3f);
        view.barSky.SetPercentage(.8f);
        view.textDance.SetNum(864_000, 1, 0, 2);
        view.chatLine.SetText("一起出海吧[#1][#2] 到 [-2#商店] 看看$#3FA7F0|shop");
        view.chatLine.OnHrefClick = (_, id, parameter) => TipsUIManager.Instance.Show($"链接{id}：{parameter}");
        PropItem[] cells = [view.item1, view.item2, view.item3, view.item4, view.item5];
        for (int i = 0; i < cells.Length; i++)
            if (i < items.Count) cells[i].SetData(items[i * items.Count / cells.Length], i * i * 37L);
        view.list.Init(FillItem);
        view.list.ShowList(items.Count == 0 ? 0 : ListCount);
        view.btnAsk.onClick = () => MsgBoxUI.ShowConfirmation("出海", "要带上今天的补给再出发吗？", "带上", "不用");
        view.btnToast.onClick = () => TipsUIManager.Instance.Show("背包已整理");
        view.btnReward.onClick = () => TipsUIManager.Instance.ShowAwardPageUI([.. items.Take(7).Select((id, i) => new ItemInfo(id, i * 5 + 1))]);
        view.btnPower.onClick = () => UIManager.Instance.OpenPage(nameof(CombatPowerTipUI), 12_840, 13_026);
    }

    void FillItem(Node cell, int index) => cell.Get<PropItem>().SetData(items[(index - 1) % items.Count], index, true, view.list.ScrollRectView);
}
