using System.Numerics;
using static Yunfan.Game.EventName;

namespace Yunfan.Game;

public class PersonUIView : UIViewBase
{
    public ButtonScaler btnReturn, BookBtn, ResolveBtn, btnInvite, btnMap;
    public ExpandTipsCircularScrollView OutBoundList, PersonList;
    public TabSelection TabSelection, BagTabSelection;
    public Label teamPower;
    public Node resolveRedPoint, mapRedPoint, BtnTeamTwo, noPersonInfo;
    public MainUIBottomAreaCtrl MainUIShortcutBar;
    public PersonUIEffectCtrl EffectArea;
}

/// <summary>The player's heroes: the places of one team above, everybody else below. Its argument is the team to begin with.</summary>
public partial class PersonUI : UIPageRelateView<PersonUIView>
{
    const int HeroesToRecycle = 5;
    const float ScrollTime = .3f;

    /// <summary>All heroes outside the team, and those of them that the filter lets through.</summary>
    List<PersonVo> _tempList = [], shown = [];

    /// <summary>The type that the filter lets through; 0 for all.</summary>
    int _curBagTag;

    /// <summary>Another page has lain over this one, which may have changed anything.</summary>
    bool wasCovered;

    static PersonModel Model => PersonModel.Instance;
    static List<PersonVo> Places => Model.GetCurrentFightList();

    public override void OnShow(object[] args)
    {
        view.btnReturn.onClick = Leave;
        view.BookBtn.onClick = static () => UIManager.Instance.OpenPage(nameof(MapBookUI));
        view.btnInvite.onClick = static () => UIManager.Instance.OpenPage(nameof(PersonSquadUI));
        view.btnMap.onClick = static () => UIManager.Instance.OpenPage(nameof(PersonMapUI));
        view.ResolveBtn.onClick = OpenRecycling;
        view.btnMap.Node.Active = OpenFuncSystem.Instance.GetFuncOpen(TableOpenFuncEnum.PersonMap);

        Listen(EVENT_PERSON_RESOLVE_CALLBACK, Refresh);
        Listen(EVENT_PERSON_STARUP_UPDATE, (_, _) => Refresh());
        Listen(EVENT_PERSON_REBIRTH_UPDATE, _ => Refresh());
        Listen(EVENT_PERSON_OPENPOS_CALLBACK, ShowPlaces);
        Listen(EVENT_PERSON_BOOKREAD_UPDATE, _ => ShowPlaces());
        Listen(EVENT_TEAMPOWER_CALLBACK, ShowPower);
        Listen(EVENT_PERSONMAP_ACTIVE_UPDATE, _ => ShowRedPoints());
        Listen(EVENT_PERSONMAP_UPDATE, ShowRedPoints);
        Listen(EVENT_PERSONUI_FIGHT_UPDATE, OnMoved);

        view.OutBoundList.Init(FillPlace, OnPlaceClick);
        view.PersonList.Init((cell, index) => cell.Get<PersonItem>().SetData(shown[index - 1]), OnHeroClick);
        view.BagTabSelection.SetTabIndex(_curBagTag);
        view.BagTabSelection.clickDelegate = SelectType;
        ShowTeamTabs(Math.Clamp(args.Arg<int>(0), 0, HeroRules.Teams - 1));
    }

    public override void OnLoseFocus()
    {
        base.OnLoseFocus();
        wasCovered = true;
    }

    public override void OnFocus()
    {
        base.OnFocus();
        if (wasCovered) Refresh();
    }

    /// <summary>Pages of other stages open this one too, to have a team changed.</summary>
    void Leave()
    {
        if (GameStageManager.CheckStage(EGameState.Person)) GameStageManager.ChangeStage(EGameState.MainCity);
        else UIManager.Instance.ClosePage(ID);
    }

    // ---- Choosing what shows ----

    void ShowTeamTabs(int first)
    {
        for (int team = 0; team < HeroRules.Teams; team++) view.TabSelection.RemoveCloseIdString(team);
        view.TabSelection.SetTabIndex(first);
        view.TabSelection.clickDelegate = SelectTeam;
        for (int team = 0; team < HeroRules.Teams; team++)
            if (!Model.IsTeamUnlock(team)) view.TabSelection.AddCloseIdString(team, Model.GetTeamLockString(team));
        SelectTeam(first);
    }

    void SelectTeam(int team)
    {
        Model.teamId = (TeamId)team;
        Refresh();
    }

    void SelectType(int type)
    {
        _curBagTag = type;
        ShowHeroes();
        view.PersonList.JumpToIndex(0);
    }

    // ---- What shows ----

    void Refresh()
    {
        ShowHeroes();
        ShowPlaces();
        ShowRedPoints();
    }

    void ShowHeroes()
    {
        _tempList =
        [
            .. Model.personInfoDic.Values.Except(Places).OrderBy(static h => h.team != TeamId.none).ThenByDescending(static h => h.star)
                .ThenByDescending(static h => h.GetCurLevel()).ThenBy(static h => h.tabPerson.personRank).ThenByDescending(static h => h.personId),
        ];
        shown = _tempList.FindAll(hero => _curBagTag == 0 || hero.tabPerson.personType == _curBagTag);
        view.PersonList.ShowList(shown.Count, scrollRectUpdate: false);
        view.noPersonInfo.Active = shown.Count == 0;
    }

    void ShowPlaces()
    {
        view.OutBoundList.ShowList(Places.Count);
        ShowPower();
    }

    void FillPlace(Node cell, int index) => cell.Get<PersonFightItem>().SetData((int)Model.teamId, index - 1, Places[index - 1], _tempList.Count);

    void ShowPower() => view.teamPower.Text = $"{Model.GetTeamPowerFormServer()}";

    void ShowRedPoints() => (view.resolveRedPoint.Active, view.mapRedPoint.Active) = (Model.GetIsHaveCanResolve(), Model.SetMapRedPoint());

    // ---- Clicks ----

    void OnHeroClick(Node cell, int index) => OpenHero(new(shown[index - 1], shown, false, E_PersonToInfoStage.personTemp));

    static void OpenHero(PersonFuncParam param) => UIManager.Instance.OpenPage(nameof(PersonFunctionUI2022), param);

    void OnPlaceClick(Node cell, int index)
    {
        var place = cell.Get<PersonFightItem>();
        switch (place.itemState)
        {
            case PersonFightItem.E_ItemState.Empty:
                view.PersonList.JumpToIndex(0, ScrollTime);
                TipsUIManager.Instance.Show("请上阵勇士");
                break;
            case PersonFightItem.E_ItemState.Fight:
                OpenHero(new(place.GetPersonVo(), Model.GetCurrentFightList(compress: true), true, E_PersonToInfoStage.fight));
                break;
            case PersonFightItem.E_ItemState.Lock:
                TipsUIManager.Instance.Show($"{place.unlockData.unLockLevel}级解锁该位置");
                break;
            default:
                OfferPlace(place.unlockData);
                break;
        }
    }

    static void OfferPlace(TablePersonUnLock place)
    {
        if (UserDataModel.Instance.Gold < place.unLockGold) TipsUIManager.Instance.Show("钻石不足");
        else if (Model.unlockPosCount < place.id - 1) TipsUIManager.Instance.Show("请解锁上一个上阵位置");
        else UIManager.Instance.OpenPage(nameof(PersonUnLockPanelUI), place.unLockGold, place.id - 1);
    }

    static void OpenRecycling()
    {
        if (Model.GetAllPersonCount() < HeroesToRecycle) TipsUIManager.Instance.Show("当前总勇士数量不足5人，无法回收");
        else if (!Model.GetIsHaveCanResolveTips()) TipsUIManager.Instance.Show("没有可回收的勇士");
        else UIManager.Instance.OpenPage(nameof(PersonRecyclingUINew));
    }

    // ---- A hero flies between the list and his place ----

    Node PlaceCell(int pos) => (uint)pos < Places.Count ? view.OutBoundList.GetCell(pos) : null;

    /// <summary>Null while the hero's card is not in sight.</summary>
    Node HeroCell(PersonVo hero) => shown.IndexOf(hero) is >= 0 and int index ? view.PersonList.GetCell(index) : null;

    void OnMoved(int team, int objId, int pos, bool putIn)
    {
        var hero = Model.GetPerson(objId);
        if (hero == null || team != (int)Model.teamId || !activeInHierarchy || (putIn ? HeroCell(hero) : PlaceCell(pos)) is not { } from)
        {
            Refresh();
            return;
        }
        Vector3 start = from.Position;
        ShowHeroes();
        ShowRedPoints();
        if (!putIn) ShowPlaces();
        view.EffectArea.PlayLineAnim(hero.tabPerson.personRank, start, (putIn ? PlaceCell(pos) : HeroCell(hero))?.Position, ShowPlaces);
    }
}
