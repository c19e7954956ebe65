namespace Yunfan.Game;

/// <summary>The strength guide's tab of important items. Each card opens out to show where its item comes from.</summary>
public sealed class ObtainPanel : TabSwipeBase
{
    const int OBTAINRESID = 305086;
    const float Width = 640, Gap = 10, ExpandTime = .3f;

    public FreeAppendScrollView scrollView;
    List<ItemConfigVo> items;
    bool[] expanded;

    public override void OnInit(int initIndex, object[] args)
    {
        base.OnInit(initIndex, args);
        items = TrainDuelConfig.Instance.itemConfigVoList;
        expanded = new bool[items.Count];
        scrollView.Init(Fill, expandBeginCallBack: OnExpandBegin);
        foreach (var (index, item) in items.Index())
            scrollView.Append(OBTAINRESID, index, 1, Gap, Gap, bEnableClick: false)
                .SetExpandSize(Width, ObtainItem.HeightOf(item), ExpandTime, easeMode: Ease.OutBack)
                .SetFocusWhenExpand(true);
        scrollView.ShowList();
    }

    void Fill(Node cell, int resource, int index) => cell.View<ObtainItem>().SetData(items[index], expanded[index], scrollView.ScrollRectView);

    void OnExpandBegin(Node cell, int resource, int index, bool isOpen)
    {
        expanded[index] = isOpen;
        if (cell) cell.View<ObtainItem>().SetExpand(isOpen, ExpandTime);
    }
}

public class ObtainItem : UIViewBase
{
    const float HeadHeight = 150, SourceHeight = 113;

    public SimplePropItem itemBtn;
    public Label itemName, itemDesc;
    public Node arrow;
    public CanvasGroup itemInfo;
    public ExpandTipsCircularScrollView scrollList;

    static int[] SourcesOf(ItemConfigVo item) => item.tableData.goToAccess ?? [];

    public static float HeightOf(ItemConfigVo item) => HeadHeight + SourceHeight * SourcesOf(item).Length;

    public void SetData(ItemConfigVo item, bool isOpen, ScrollRect outerList)
    {
        itemBtn.SetData(item.tableData.id, "");
        itemBtn.SetScrollRect(outerList);
        (itemName.Text, itemDesc.Text) = ($"我要{item.name}", item.tableData.desc);
        itemInfo.Box.SizeDelta = itemInfo.Box.SizeDelta with { Y = HeightOf(item) - HeadHeight };
        var sources = SourcesOf(item);
        scrollList.Init((cell, index) =>
        {
            var source = cell.Get<AccessItem>();
            source.SetData(sources[index - 1]);
            source.SetScrollRect(outerList);
        });
        scrollList.UpdateSize();
        scrollList.ShowList(sources.Length);
        SetExpand(isOpen, 0);
    }

    public void SetExpand(bool isOpen, float time)
    {
        itemInfo.KillTweens();
        arrow.LocalRotation = isOpen ? 90 : -90;
        if (time <= 0) (itemInfo.Alpha, itemInfo.Node.Active) = (isOpen ? 1 : 0, isOpen);
        else
        {
            itemInfo.Node.Active = true;
            itemInfo.FadeTo(isOpen ? 1 : 0, time).OnComplete(() => itemInfo.Node.Active = isOpen);
        }
    }
}
