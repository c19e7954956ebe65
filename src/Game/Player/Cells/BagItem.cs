namespace Yunfan.Game;

/// <summary>A place in the bag: a stack, a mount, or nothing.</summary>
public sealed class BagItem : BasePropItem
{
    const int HeroTab = 1;

    /// <summary>The one calls to the tab too, the other only says that the item can be used.</summary>
    public Node redPoint, redUsePoint;
    /// <summary>How far the pieces of a hero's card are together.</summary>
    public ProgressBar personBar;
    public Label personFragmentNum;

    public void SetData(ItemVo stack, int tab)
    {
        base.SetData(stack);
        ShowPoints(stack?.Config, stack != null && BagConfig.Instance.IsItemCanUseRedPoint(stack));
        var use = tab == HeroTab ? stack?.Config.itemUseVo?.tableData : null;
        if (!Show(personBar, use != null)) return;
        textNum.Node.Active = false;
        long have = BagConfig.Instance.GetItemNum(stack.config.id);
        personFragmentNum.Text = $"{have}/{use.useUpNum}";
        personBar.SetPercentage(use.useUpNum > 0 ? (float)have / use.useUpNum : 0);
    }

    public void SetRideData(RideVo ride)
    {
        var config = ride == null ? null : BagConfig.Instance.GetConfig(ride.Config.tableData.ItemId);
        base.SetData(config);
        if (Show(stars, config != null)) stars.SetPersonStar(config.pConfigStarNum);
        ShowPoints(null, false);
        Show(personBar, false);
        if (textNum) textNum.Node.Active = false;
    }

    void ShowPoints(ItemConfigVo config, bool on)
    {
        if (redPoint) redPoint.Active = on && config.redPointTypeKV.Key == 1;
        if (redUsePoint) redUsePoint.Active = on && config.redPointTypeKV.Key == 2;
    }
}
