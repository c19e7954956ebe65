namespace Yunfan.Game;

public class MergeUIView : UIViewBase
{
    public ButtonScaler bg_return, btn_return, btnOk, btnCancel, btnMax, btnAdd, btnMinus;
    public Label textTitle, textConfirm, curItemName, tarItemName, itemUseNum, textNumCount, desc, MergeType;
    public PropItem curItem, tarItem;
}

/// <summary>Makes other things of a stack, as often as it suffices.</summary>
public class MergeUI : UIPageRelateView<MergeUIView>
{
    const string TooFew = "10200009";

    int mergeCount;
    bool bUsing;

    public override bool IsCanOpen(object[] args) => ShownItem.Of(args.Arg<object>(0)).Config?.itemUseVo != null;

    public override void OnShow(object[] args)
    {
        CloseBy(view.bg_return, view.btn_return, view.btnCancel);
        var item = ShownItem.Of(args.Arg<object>(0));
        if (item.Config?.itemUseVo is not { } vo) return;
        var use = vo.tableData;
        int most = use.useUpNum > 0 ? (int)Math.Min(item.Have / use.useUpNum, int.MaxValue) : 0;
        (view.textTitle.Text, view.textConfirm.Text) = (use.strTitle, use.strBtn);
        view.curItem.SetData(item.Config.id, 1);
        view.curItemName.Text = item.Config.name;
        view.desc.Text = item.Config.des;
        view.itemUseNum.Text = $"{item.Have}/{use.useUpNum}";
        if (vo.willGetItemList is [var gain, ..])
        {
            view.tarItem.SetData(gain.id, gain.num);
            view.tarItemName.Text = view.tarItem.config.name;
            view.MergeType.Text = view.tarItem.config.tableData.typeDesc;
        }
        bUsing = false;
        view.btnOk.Available = most >= 1;
        view.btnMax.onClick = () => Choose(most);
        view.btnAdd.onClick = () => Choose(Math.Min(mergeCount + 1, most));
        view.btnMinus.onClick = () => Choose(Math.Max(mergeCount - 1, Math.Min(mergeCount, 1)));
        view.btnOk.onClick = () =>
        {
            if (most < 1) TipsUIManager.Instance.ShowWordsById(TooFew);
            else if (!bUsing)
            {
                bUsing = true;
                BagSystem.Instance.SendMerge(use.id, item.ObjectId, mergeCount, 0);
            }
        };
        Listen(EventName.EVENT_ITEM_USE, OnUsed);
        Choose(most);
    }

    /// <summary>A broken connection may have swallowed the request for good.</summary>
    public override void OnFocus()
    {
        base.OnFocus();
        bUsing = false;
    }

    void OnUsed(bool done) => UIManager.Instance.ClosePage(ID);

    void Choose(int count)
    {
        mergeCount = count;
        view.textNumCount.Text = count.ToString();
    }
}
