namespace Yunfan.Game;

public class ProphetConvertPanelView : UIViewBase
{
    public ButtonScaler btnConvertAdd, btnPersonItem, btnCancel, btnOk;
    public BasePersonItem basePersonItem;
    public Label ConverCostText;
}

/// <summary>The sheet on which crystals are exchanged for a chosen hero. It slides up from below the page.</summary>
public sealed class ProphetConvertPanel : PageWidget<ProphetConvertPanelView>
{
    /// <summary>How far it slides up, and for how long.</summary>
    public float targetPosY = 468, timer = .3f;

    Tween _seq;

    static ProphetConvertVo Choice => ActivityModel.Instance.selectProphetConvertVo;

    protected override void OnCreated()
    {
        view.btnConvertAdd.onClick = view.btnPersonItem.onClick = static () => UIManager.Instance.OpenPage(nameof(ProphetConvertUI));
        view.btnCancel.onClick = SlideOut;
        view.btnOk.onClick = OnBtnOKClick;
        listeners.On(EventName.EVENT_PROPHET_SELECTCALLBACK, SelectUpdateData).On(EventName.EVENT_PROPHET_CONVERTCALLBACK, ConvertUpdateData);
    }

    public void SlideIn()
    {
        Node.Active = true;
        SelectUpdateData();
        Slide(targetPosY);
    }

    void SlideOut() => Slide(0).OnComplete(() => Node.Active = false);

    Tween Slide(float height)
    {
        _seq?.Kill();
        return _seq = Box.SlideTo(new(0, height), timer);
    }

    void SelectUpdateData()
    {
        view.btnPersonItem.Node.Active = Choice != null;
        view.btnConvertAdd.Node.Active = Choice == null;
        view.ConverCostText.Text = Choice == null
            ? "消耗<color=#FFB141>召唤晶币</color>可兑换心仪的勇士"
            : $"消耗<color=#FFB141>{Choice.consumeList[0].num}召唤晶币</color>";
        if (Choice != null) view.basePersonItem.SetData(Choice.tablePerson);
    }

    static void OnBtnOKClick()
    {
        if (Choice?.consumeList[0] is not { } cost) TipsUIManager.Instance.Show("请选择要兑换的心愿勇士");
        else if (BagConfig.Instance.GetItemNum(cost.id) >= cost.num) ActivitySystem.Instance.SendConvert(Choice.id);
        else if (MarketTips.HasSources(cost.id)) AccessUI.Open(cost.id);
        else TipsUIManager.Instance.Show("暂无获得途径");
    }

    void ConvertUpdateData()
    {
        ActivityModel.Instance.selectProphetConvertVo = null;
        SlideOut();
    }
}
