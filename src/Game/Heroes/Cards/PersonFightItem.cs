namespace Yunfan.Game;

/// <summary>A place of a team: its hero with the button that takes him out, or the sign that it is free or closed.</summary>
public class PersonFightItem : BasePersonItem
{
    public enum E_ItemState { Empty = 0, Fight = 1, Lock = 2, CanUnlock = 3 }

    /// <summary>Taking out a hero of this level makes the tutorial show his rebirth.</summary>
    public const int WorthARebirth = 30;

    public ButtonScaler btnRemove;
    public Node objInfo, imgAdd, objLock, noPersonRedPoint, fightRedPoint;
    public Label textLevel, textNum;

    int _teamID = -1;

    public E_ItemState itemState { get; private set; }
    public TablePersonUnLock unlockData { get; private set; }

    static PersonModel Model => PersonModel.Instance;

    public Node GetTsfBtnRemove() => btnRemove.Node;

    /// <param name="spareHeroes">How many heroes are outside the team.</param>
    public void SetData(int teamId, int pos, PersonVo hero, int spareHeroes)
    {
        (_teamID, unlockData) = (teamId, TableDataManager.GetById<TablePersonUnLock>(pos + 1));
        bool open = pos < Model.unlockPosCount, reached = UserDataModel.Instance.Level >= unlockData.unLockLevel;
        if (open) itemState = hero != null ? E_ItemState.Fight : E_ItemState.Empty;
        else itemState = reached ? E_ItemState.CanUnlock : E_ItemState.Lock;
        SetData(open ? hero : null);

        bool taken = itemState == E_ItemState.Fight;
        objInfo.Active = btnRemove.Node.Active = taken;
        btnRemove.onClick = OnBtnRemoveClick;
        fightRedPoint.Active = taken && Model.FightPersonRedPoint(hero);
        noPersonRedPoint.Active = itemState == E_ItemState.Empty && spareHeroes > 0 && Model.isHaveCanFightPersonByTempList();

        objLock.Active = pos > Model.unlockPosCount;
        imgAdd.Active = !taken && !objLock.Active;
        textLevel.Text = open ? "" : reached ? "等级已达成" : $"{unlockData.unLockLevel}级解锁";
        textNum.Text = open || unlockData.unLockGold <= 0 ? "" : $"{unlockData.unLockGold} 解锁";
    }

    void OnBtnRemoveClick()
    {
        // These steps of the tutorial point at the hero himself.
        if (GuideManager.Instance.GetGuideTarget() is E_GuideEnum.PersonUIFirstPerson or E_GuideEnum.PersonUI_Level80Person
            or E_GuideEnum.PersonUI_FirstCanRead
            or (>= E_GuideEnum.PersonUILevelUp_personId_start and <= E_GuideEnum.PersonUILevelUp_personId_end)) return;
        if (pPersonData is not { } hero) return;
        PersonSystem.Instance.SendPersonFight(_teamID, 0, unlockData.id - 1);
        if (hero.level < WorthARebirth) return;
        Model.pLastRemoveFight30PersonObjID = hero.id;
        GuideManager.Instance.TriggerEventTriggerGuide(PersonSystem.GuideRebirth);
    }
}
