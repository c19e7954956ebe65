namespace Yunfan.Game;

public class CommonItemListUIView : UIViewBase
{
    public ButtonScaler bg_return, btnReturn;
    public Label textTitle;
    [BindKey("Window")] public Node tsfPanel;
    public ExpandTipsCircularScrollView itemList;
}

/// <summary>What a chest holds: a titled grid of items.</summary>
public class CommonItemListUI : UIPageRelateView<CommonItemListUIView>
{
    const float MIN_PANEL_HEIGHT = 190, MAX_PANEL_HEIGHT = 800, ONE_TIP_HEIGHT = 110;
    const int ONE_ROW_COUNT = 5;

    List<ItemInfo> _dataList = [];

    public override void OnShow(object[] args)
    {
        CloseBy(view.bg_return, view.btnReturn);
        if (args.Arg<List<ItemInfo>>(1) is { } items) (view.textTitle.Text, _dataList) = (args.Arg(0, ""), items);
        int rows = (_dataList.Count + ONE_ROW_COUNT - 1) / ONE_ROW_COUNT;
        view.tsfPanel.Box.Height = MathF.Min(MIN_PANEL_HEIGHT + ONE_TIP_HEIGHT * rows, MAX_PANEL_HEIGHT);
        view.itemList.Init(Fill);
        AddScrollRectPreventSlippery(view.itemList.ScrollRectView);
        view.itemList.ShowList(_dataList.Count);
        Center();
    }

    // A row that is not full stands in the middle.
    void Center()
    {
        var list = view.itemList;
        float step = list.m_CellSceneNode.Box.Width + list.m_X_Spacing;
        int missing = Math.Max(ONE_ROW_COUNT - _dataList.Count, 0);
        list.Box.AnchoredPosition = list.Box.AnchoredPosition with { X = missing * step / 2 };
    }

    void Fill(Node cell, int index)
    {
        var item = _dataList[index - 1];
        var icon = cell.Get<SimplePropItem>();
        icon.SetData(item.id, item.num >= 2 ? item.num.ToString() : "");
        icon.SetScrollRect(view.itemList.ScrollRectView);
    }
}
