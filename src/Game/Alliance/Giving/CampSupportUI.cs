namespace Yunfan.Game;

public class CampSupportUIView : UIViewBase
{
    public ButtonScaler bg_return, btn_Close, btnRequest, btnCancel, btnReward;
    public ExpandTipsCircularScrollView other_ScrollList;
    public Label canHelpCount, goldSupportCount, dayRequestCount, dayRequestMaxCount, DaySupportGet, helperName;
    public PropItem requestIcon;
    public Node freeSupport, goldSupport, requesting, helped, notAsking, img_empty;
}

/// <summary>The player's own request for an item, and the open requests of all members.</summary>
public class CampSupportUI : UIPageRelateView<CampSupportUIView>
{
    static CampModel Model => CampModel.Instance;
    static CampHelpInfoVo OwnRequest => Model.CampUserInfo.helpInfoList.FirstOrDefault();
    static int RequestsLeft => TableUnionConfig.DayRequestHelpCount - Model.CampUserInfo.day_beHelp_count;

    protected override void BindView()
    {
        base.BindView();
        CloseBy(view.bg_return, view.btn_Close);
        view.btnRequest.onClick = Ask;
        view.btnCancel.onClick = CampSystem.Instance.SendCampCancelHelp;
        view.btnReward.onClick = Collect;
        view.other_ScrollList.Init(static (cell, index) => cell.View<CampSupport_Item>().SetData(Model.CampOtherHelpInfoList[index - 1]));
        view.DaySupportGet.Text = $"{TableUnionConfig.DaySupportGet}";
        view.dayRequestMaxCount.Text = $"{TableUnionConfig.DayRequestHelpCount}";
        Listen(EventName.EVENT_CAMP_HELPINFO_MY_UPDATE, OnSupportInfoUpdate);
        Listen(EventName.EVENT_CAMP_ON_CANCLEHELP, OnSupportInfoUpdate);
        Listen(EventName.EVENT_CAMP_USERINFO_UPDATE, OnSupportInfoUpdate);
        Listen(EventName.EVENT_CAMP_HELPINFO_ORH_UPDATE, OnSupportListUpdate);
    }

    public override void OnShow(object[] args)
    {
        OnSupportInfoUpdate();
        CampSystem.Instance.SendCampRequestHelpList();
    }

    static void ShowLeft(Label label, int left) => (label.Text, label.Color) = ($"{left}", left < 1 ? UIColors.Loss : UIColors.Gain);

    void OnSupportInfoUpdate()
    {
        var own = OwnRequest;
        view.requestIcon.Node.Active = own != null;
        view.btnRequest.Node.Active = view.notAsking.Active = own == null;
        view.btnCancel.Node.Active = view.requesting.Active = own is { can_get_num: < 1 };
        view.btnReward.Node.Active = view.helped.Active = own is { can_get_num: > 0 };
        if (own != null) view.requestIcon.SetData(own.item_id, own.max_request_num);
        view.helperName.Text = own?.help_name ?? "";
        view.btnRequest.Available = RequestsLeft > 0;
        ShowLeft(view.dayRequestCount, RequestsLeft);
        UpdateSupportCount();
    }

    /// <summary>The free helps, and when they are used up, those that cost diamonds.</summary>
    void UpdateSupportCount()
    {
        int free = TableUnionConfig.DaySupportFreeCount - Model.CampUserInfo.day_help_count;
        view.goldSupport.Active = free < 1 && TableUnionConfig.DaySupportGoldCount > 0;
        view.freeSupport.Active = !view.goldSupport.Active;
        ShowLeft(view.canHelpCount, free);
        ShowLeft(view.goldSupportCount, free + TableUnionConfig.DaySupportGoldCount);
    }

    void OnSupportListUpdate()
    {
        UpdateSupportCount();
        view.img_empty.Active = Model.CampOtherHelpInfoList.Count == 0;
        view.other_ScrollList.ShowList(Model.CampOtherHelpInfoList.ConvertAll(static request => (long)request.request_id));
    }

    static void Ask()
    {
        if (RequestsLeft > 0) UIManager.Instance.OpenPage(nameof(CampSupportItemUI));
        else TipsUIManager.Instance.Show("今日求助次数已用完");
    }

    static void Collect()
    {
        if (OwnRequest is { } own) CampSystem.Instance.SendCampGetSupport(own.request_id);
        else ZOLogger.LogError(E_ZOLogType.Camp, "没有求助信息");
    }
}

public class CampSupport_Item : CampMemberFace
{
    const int UsedUpWord = 30800023, PaidHelpWord = 31100009, PaidHelpTitleWord = 31100010;

    public ButtonScaler btn_help;
    public Node leader;
    public PropItem icon;

    public void SetData(CampHelpInfoVo request)
    {
        ShowFace(new()
        {
            char_id = request.charId, name = request.name, offcial_id = request.offcial_id, vip = request.vip,
            head_id = request.head_id, headframe = request.headframe,
        });
        leader.Active = request.offcial_id == AllianceRules.Leader;
        icon.SetData(request.item_id, request.max_request_num);
        btn_help.Node.Active = request.charId != UserDataModel.Instance.UID;
        btn_help.onClick = () => OnClickHelp(request.request_id);
    }

    /// <summary>Negative while some are still free.</summary>
    static int PaidHelps => CampModel.Instance.CampUserInfo.day_help_count - TableUnionConfig.DaySupportFreeCount;

    static void OnClickHelp(int requestId)
    {
        if (PaidHelps >= TableUnionConfig.DaySupportGoldCount) TipsUIManager.Instance.ShowWordsById(UsedUpWord);
        else if (PaidHelps < 0) CampSystem.Instance.SendCampSupport(requestId);
        else MsgBoxUI.ShowConfirmation(WordConfig.GetText(PaidHelpTitleWord), WordConfig.GetText(PaidHelpWord, TableUnionConfig.DaySupportGoldCost),
            yesAction: () => HelpForDiamonds(requestId), whyGone: static () => PaidHelps < 0 ? "今天又可以免费帮忙了" : null);
    }

    static void HelpForDiamonds(int requestId)
    {
        if (UserDataModel.Instance.Gold < TableUnionConfig.DaySupportGoldCost) TipsUIManager.Instance.ShowWordsById(WordIds.TooFewDiamonds);
        else CampSystem.Instance.SendCampSupport(requestId);
    }
}
