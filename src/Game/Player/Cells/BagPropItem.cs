namespace Yunfan.Game;

/// <summary>A stack with the marks of the bag: suggested to wear, enough for a use, locked.</summary>
public sealed class BagPropItem : BasePropItem
{
    public Node objEquip, objRedPoint, objLock;
    public Animator animatorCtrl;

    public void SetEquipData(BasicVo data, bool suggested)
    {
        SetData(data);
        objEquip.Active = data != null && suggested;
        objRedPoint.Active = _itemVo?.Config.itemUseVo is { } use && _itemVo.num >= use.tableData.useUpNum;
        objLock.Active = _itemVo is { bLock: true };
        // The lock shares its corner with the other marks.
        bool isCrowded = objLock.Active && (objEquip.Active || objFrag && objFrag.Active);
        if (animatorCtrl) animatorCtrl.Play(isCrowded ? "bagPropItemLock" : "bagPropItemNormal");
    }
}

/// <summary>An item that can be selected, with how many of it are added.</summary>
public sealed class NewBagPropItem : BasePropItem
{
    public Node objSelect, objRedPoint;
    public Label textMyNum;

    public void SetAddNum(int count) => textMyNum.Text = _data != null && count > 0 ? $"x{count}" : "";
    public void SetSelect(bool selected) => objSelect.Active = selected;

    public void SetRedPoint(bool on)
    {
        if (objRedPoint) objRedPoint.Active = on;
    }

    public override void SetNum()
    {
        base.SetNum();
        if (_data is { num: > 1 }) SetNum(_data.num);
    }
}

/// <summary>One tab of the bag as a panel that slides in.</summary>
public sealed class CharacterBagList : TabSwipeBase
{
    public ExpandTipsCircularScrollView scrollList;

    List<ItemVo> stacks = [];
    int tab;

    public override void OnInit(int initIndex, object[] args)
    {
        base.OnInit(initIndex, args);
        scrollList.Init((cell, index) => cell.Get<BagPropItem>().SetEquipData(stacks.ElementAtOrDefault(index - 1), suggested: false));
    }

    public override void OnShow(int index, object[] args)
    {
        tab = index;
        BagRefresh(force: true);
    }

    /// <summary>Without force the same stacks are drawn again.</summary>
    public void BagRefresh(bool force)
    {
        if (force) scrollList.ShowList((stacks = BagConfig.Instance.GetBagItemListByIndex(tab)).Count);
        else scrollList.UpdateList();
    }
}
