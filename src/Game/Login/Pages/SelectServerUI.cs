namespace Yunfan.Game;

public class SelectServerUIView : UIViewBase
{
    public ButtonScaler btnReturn;
    public ExpandTipsCircularScrollView tabList, serverList;
    public Node objEmpty;
}

public class SelectServerTabItem : UIViewBase
{
    public Label textTabName;
    public Node objUnSelect, objSelect;
}

public class SelectServerInfoItem : UIViewBase
{
    public Node objUnSelect, objSelect, objSuggest, objNew, objHead;
    public Image imgState;
    public HeadCtrlNew head;
    public Label textServerName, textLevel, textDebugInfo;
}

/// <summary>The server list: the player's own servers, the recommended ones, and all others in pages.</summary>
public class SelectServerUI : UIPageRelateView<SelectServerUIView>
{
    const int Own = 0, Recommended = 1, FirstPage = 2;

    int curTabIndex;
    List<UrlVo> shown = [];

    static LoginModel Model => LoginModel.Instance;
    static int Split => LoginConfig.Instance.pBasicConfigVo.pSpliteNum;

    public override void OnShow(object[] args)
    {
        CloseBy(view.btnReturn);
        Listen(EventName.EVENT_UPDATE_SERVER_LIST, ShowServers);
        view.tabList.Init(FillTab, (_, index) => SetTabIndex(index - 1));
        view.serverList.Init(FillServer, (_, index) => Pick(shown[index - 1]));
        AddScrollRectPreventSlippery(view.tabList.ScrollRectView);
        AddScrollRectPreventSlippery(view.serverList.ScrollRectView);
        curTabIndex = -1;
        view.tabList.ShowList(Model.GetServerSplitTabCount() + FirstPage);
        SetTabIndex(Model.IsServerUserDataEmpty() ? Recommended : Own);
    }

    void SetTabIndex(int index)
    {
        if (index == curTabIndex) return;
        curTabIndex = index;
        view.tabList.UpdateList();
        if (index >= FirstPage) LoginSystem.Instance.TryRequestServerList(Split * (index - FirstPage));
        ShowServers();
        int chosen = shown.FindIndex(s => s?.ServerID == Model.pSelectServerID);
        if (chosen >= 0) view.serverList.JumpToIndex(chosen, 0);
    }

    void ShowServers()
    {
        shown = curTabIndex switch
        {
            Own => Model.pUserDataList.ConvertAll(own => Model.GetUrlVo(own.pServerID)),
            Recommended => Model.pRecommandServerList,
            _ => Model.GetPageServerList(Split * (curTabIndex - FirstPage))?.ConvertAll(Model.GetUrlVo) ?? [],
        };
        view.serverList.ShowList(shown.Count);
        view.objEmpty.Active = curTabIndex == Own && shown.Count == 0;
    }

    void FillTab(Node cell, int index)
    {
        var tab = cell.View<SelectServerTabItem>();
        int page = index - 1 - FirstPage;
        tab.textTabName.Text = (index - 1) switch
        {
            Own => "我的服务器",
            Recommended => "推荐服",
            _ => Model.createVersion != "" ? Model.createVersion : $"{Split * page + 1}-{Split * (page + 1)}服",
        };
        tab.objSelect.Active = index - 1 == curTabIndex;
        tab.objUnSelect.Active = !tab.objSelect.Active;
    }

    void FillServer(Node cell, int index)
    {
        var item = cell.View<SelectServerInfoItem>();
        var server = shown[index - 1];
        var role = server == null ? null : Model.GetUserDataVo(server.ServerID);
        bool hasRole = role is { pLevel: > 0, pHeadID: > 0 };
        item.textServerName.Text = server?.Name ?? "";
        item.textDebugInfo.Text = GMTools.Instance.pGMDebug ? $"{server?.ServerID}" : "";
        item.imgState.Sprite = LoginNewUI.StateIcon(server);
        item.objHead.Active = hasRole;
        if (hasRole)
        {
            item.textLevel.Text = $"Lv.{role.pLevel}";
            item.head.SetData(role.pheadframe, role.pHeadID);
        }
        item.objSuggest.Active = server != null && !hasRole && curTabIndex != Own && (curTabIndex == Recommended || Model.IsSuggest(server.ServerID));
        item.objNew.Active = !hasRole && server?.Today > 0;
        item.objSelect.Active = server != null && server.ServerID == Model.pSelectServerID;
        item.objUnSelect.Active = !item.objSelect.Active;
    }

    void Pick(UrlVo server)
    {
        if (server == null) return;
        PrefsManager.Instance.SaveInt(PrefsType.PreferServerID, server.ServerID);
        if (server.ServerID != Model.pSelectServerID)
        {
            Model.pSelectServerID = server.ServerID;
            EventManager.TriggerEvent(EventName.EVENT_CHANGE_SERVER, server);
        }
        UIManager.Instance.ClosePage(ID);
    }
}
