namespace Yunfan.Game;

public class KillsCitySupportUIView : UIViewBase
{
    public ButtonScaler BtnReturn, bg_return;
    public TabSelection Tab, TabSelection;
    public ExpandTipsCircularScrollView PanelMy_ScrollList, PanelFriend_ScrollList;
    public Node PanelMy, PanelFriend, PanelFriend_imgNull, PanelMy_Support;
}

/// <summary>Hires a friend's hero on its first tab, and lends one of the player's on its second.</summary>
public class KillsCitySupportUI : UIPageRelateView<KillsCitySupportUIView>
{
    const int FriendsTab = 0, AllColours = 0;

    List<PersonVo> myPersonList = [];
    List<FriendSupportVo> friendSupportList = [];

    static KillsCityModel Model => KillsCityModel.Instance;

    public override void OnShow(object[] args)
    {
        CloseBy(view.BtnReturn, view.bg_return);
        view.Tab.clickDelegate = OnTabSelection;
        view.TabSelection.clickDelegate = colour =>
        {
            (view.PanelFriend.Active ? view.PanelFriend_ScrollList : view.PanelMy_ScrollList).JumpToTop();
            OnPersonTabSelection(colour);
        };
        view.PanelMy_ScrollList.Init((cell, index) => cell.View<KillsCitySupportItem>().SetData(myPersonList[index - 1]));
        view.PanelFriend_ScrollList.Init((cell, index) => cell.View<KillsCitySupportItem>().SetData(friendSupportList[index - 1]));
        Listen(EventName.EVENT_KILLSCITY_MULTIPLE_SUPPORT_UPDATE, ShowAllColours);
        Listen(EventName.EVENT_KILLSCITY_MULTIPLE_FRIENDSUPPORT_UPDATE, ShowAllColours);
        Listen(EventName.EVENT_KILLSCITY_SINGLE_SUPPORT_UPDATE, ShowAllColours);
        Listen(EventName.EVENT_SEACHER_POWER, ShowAllColours);
        Listen(EventName.EVENT_KILLSCITY_MULTIPLE_DATE_UPDATE, () => OnTabSelection(view.Tab.GetTabIndex()));      // a new day sends all home
        view.Tab.SetTabIndex(FriendsTab);
        OnTabSelection(FriendsTab);
    }

    void OnTabSelection(int tab)
    {
        (view.PanelFriend.Active, view.PanelMy.Active) = (tab == FriendsTab, tab != FriendsTab);
        if (tab == FriendsTab) KillsCitySystem.Instance.cm_load_support_waiter_list();
        else ShowAllColours();
    }

    void ShowAllColours()
    {
        view.TabSelection.SetTabIndex(AllColours);
        OnPersonTabSelection(AllColours);
    }

    void OnPersonTabSelection(int colour)
    {
        if (view.PanelFriend.Active) ShowFriends(colour);
        else ShowOwn(colour);
    }

    void ShowFriends(int colour)
    {
        friendSupportList =
            Model.FriendSupportPersonList.FindAll(offer => colour == AllColours || offer.support_waiter.tabPerson.personRank == colour);
        view.PanelFriend_imgNull.Active = friendSupportList.Count == 0;
        view.PanelFriend_ScrollList.ShowList(friendSupportList.Count);
    }

    void ShowOwn(int colour)
    {
        var heroes = PersonModel.Instance.GetTabPersonByRank(colour);
        myPersonList = [.. heroes.OrderByDescending(static hero => hero.GetPower()).ThenByDescending(static hero => hero.id)];
        view.PanelMy_ScrollList.ShowList(myPersonList.Count);
        view.PanelMy_Support.Active = KillsCitySupportItem.LentHero != null;
        if (view.PanelMy_Support.Active) view.PanelMy_Support.View<KillsCitySupportItem>().SetData(KillsCitySupportItem.LentHero);
    }
}

/// <summary>A hero who can be hired or lent.</summary>
public class KillsCitySupportItem : UIViewBase
{
    public BasePersonItem person;
    public Label personName, personPower, friendName;
    public ButtonScaler btnHire, btnChoose;
    public Node ygy, yxz;

    static InstanceMultipleDataVo Teams => KillsCityModel.Instance.Multiple_DataVo;

    /// <summary>Null while the player lends nobody.</summary>
    public static PersonVo LentHero => PersonModel.Instance.GetPerson(Teams?.support_waiter ?? 0);

    public void SetData(PersonVo hero)
    {
        Show(hero, "");
        (yxz.Active, btnChoose.Node.Active) = (hero == LentHero, hero != LentHero);
        btnChoose.Available = LentHero == null;
        btnChoose.onClick = () => Lend(hero);
    }

    public void SetData(FriendSupportVo offer)
    {
        Show(offer.support_waiter, $"来自 {offer.friend_char_name}");
        bool isHired = Teams?.friend_support_waiter?.friend_char_id == offer.friend_char_id;
        (ygy.Active, btnHire.Node.Active) = (isHired, !isHired);
        btnHire.onClick = () => KillsCitySystem.Instance.cm_instance_multiple_get_support(offer.friend_char_id);
    }

    void Show(PersonVo hero, string owner)
    {
        person.SetData(hero);
        (personName.Text, personPower.Text, friendName.Text) = (hero.tabPerson.personName, $"战力 {NumberUtil.Short(hero.GetPower())}", owner);
        ygy.Active = yxz.Active = btnHire.Node.Active = btnChoose.Node.Active = false;
    }

    static void Lend(PersonVo hero)
    {
        if (LentHero != null) TipsUIManager.Instance.Show("今日已援助，无法变更");
        else MsgBoxUI.ShowConfirmation("", "确认后今日将无法变更，是否继续援助", "是", "否", () => KillsCitySystem.Instance.cm_friend_waiter_support(hero.id));
    }
}
