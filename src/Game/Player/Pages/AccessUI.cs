namespace Yunfan.Game;

public class AccessUIView : ItemPageView
{
    public ExpandTipsCircularScrollView AccessItemScrollList;
}

/// <summary>Shows where an item comes from.</summary>
public class AccessUI : ItemPage<AccessUIView>
{
    const int MostWays = 5;

    public static void Open(int itemId) => UIManager.Instance.OpenPage(nameof(AccessUI), BagConfig.Instance.GetConfig(itemId));

    public static void Open(MONEY_TYPE money) =>
        UIManager.Instance.OpenPage(nameof(AccessUI), BagConfig.Instance.GetItemConfigByMoneyType((int)money));

    public override void OnShow(object[] args)
    {
        base.OnShow(args);
        ShowWays(this, view.AccessItemScrollList, item.Row.goToAccess ?? []);
    }

    /// <summary>Fills a list with ways to come by something. It ends its sheet, which is as long as they need.</summary>
    public static void ShowWays(UIPage page, ExpandTipsCircularScrollView list, int[] ways)
    {
        list.Init((cell, index) =>
        {
            cell.Get<AccessItem>().SetData(ways[index - 1]);
            cell.Get<AccessItem>().SetScrollRect(list.ScrollRectView);
        });
        var (sheet, cell) = (list.Node.Parent.Box, list.m_CellSceneNode.Box);
        float height = Math.Min(ways.Length, MostWays) * (cell.Height + list.m_Y_Spacing);
        sheet.Height += height - list.Box.Height;
        list.Box.Height = height;
        list.ShowList(ways.Length);
        page.AddScrollRectPreventSlippery(list.ScrollRectView);
    }
}
