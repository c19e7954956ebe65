namespace Yunfan.Game;

/// <summary>An item cell that can be given an item's id and a count, and that explains the item when it is touched.</summary>
public class PropItem : BasePropItem
{
    protected bool _bEnableOpenTips;
    protected long _num;

    public ItemConfigVo config { get; private set; }

    /// <summary>Shows so many of an item. The list on which the cell lies keeps moving under drags that begin on it.</summary>
    public virtual void SetData(long templateId, long num, bool bEnableOpenTips = true, ScrollRect scrollRect = null)
    {
        config = BagConfig.Instance.GetConfig(templateId);
        _num = num;
        base.SetData(config);
        SetNum(num);
        SetStar();
        SetEnableOpenTips(bEnableOpenTips, scrollRect);
    }

    public void SetData(BasicVo data, bool bEnableOpenTips, ScrollRect scrollRect = null)
    {
        base.SetData(data);
        _num = data?.num ?? _num;
        SetEnableOpenTips(bEnableOpenTips, scrollRect);
    }

    public void SetData(BasicVo data, long num, bool bEnableOpenTips, ScrollRect scrollRect = null)
    {
        base.SetData(data);
        SetNum(num);
        _num = num;
        SetEnableOpenTips(bEnableOpenTips, scrollRect);
    }

    public void SetStar()
    {
        if (Show(stars, config is { pConfigStarNum: > 0 })) stars.SetPersonStar(config.pConfigStarNum);
    }

    public void SetEnableOpenTips(bool on, ScrollRect scrollRect = null)
    {
        _bEnableOpenTips = on;
        if (!on) return;
        var button = Node.GetOrAdd<ButtonScaler>();
        button.onClick = OnItemClick;
        button.baseScrollRect = scrollRect;
    }

    public void OnItemClick()
    {
        if (_bEnableOpenTips && _data != null) ItemTipsUIManager.Instance.Show(_data, false);
    }
}
