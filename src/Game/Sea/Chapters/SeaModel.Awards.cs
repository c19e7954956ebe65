namespace Yunfan.Game;

// What the last battle for an island brought besides plain items.
public partial class SeaModel
{
    public int pWillGettedRefugeeNum { get; private set; }
    public List<TablePerson> pWillGettedPersonList { get; } = [];
    /// <summary>The special award of the island that was struck last; the battle's result sets it apart.</summary>
    public ItemInfo pLastSPAwardInfo { get; } = new();

    public void ClearWillGettedRefugeeNum() => pWillGettedRefugeeNum = 0;
    public void ClearWillGettedPerson() => pWillGettedPersonList.Clear();
    public void SetLastSPAwardInfo(int itemID, long num) => pLastSPAwardInfo.SetData(itemID, num);

    public static ItemConfigVo GetRefugeeItemConfigVo()
    {
        const MONEY_TYPE Refugees = MONEY_TYPE.ExtPerson;
        var item = BagConfig.Instance.GetItemConfigByMoneyType((int)Refugees);
        if (item == null) ZOLogger.LogError(E_ZOLogType.City, "在道具表中未找到外来人口货币【{0} ({1})】的配置", Refugees, (int)Refugees);
        return item;
    }

    /// <summary>The heroes' cards stay among the rewards: nothing but the result page presents them.</summary>
    void OnMTFightDoneAward(List<ItemInfo> awardList)
    {
        if (!GameStageManager.CheckStage(EGameState.MatchThree) || awardList is not { Count: > 0 }) return;
        ClearWillGettedPerson();
        pWillGettedRefugeeNum = (int)(awardList.Find(static item => MoneyItems.KindOf(item.id) == MONEY_TYPE.ExtPerson)?.num ?? 0);
        pWillGettedPersonList.AddRange(awardList.Select(static item => HeroOnCard(item.id)).OfType<TablePerson>());
    }

    /// <summary>The hero whom a card brings; null for any other item.</summary>
    static TablePerson HeroOnCard(int item)
    {
        var row = TableDataManager.GetById<TableItems>(item, false);
        bool isCard = row?.itemType == (int)TableItemTypeEnum.CharacterCharActivation;
        return isCard ? TableDataManager.GetById<TablePerson>(row.subType, false) : null;
    }

    void ForgetAwards()
    {
        ClearWillGettedRefugeeNum();
        ClearWillGettedPerson();
        SetLastSPAwardInfo(0, 0);
    }
}
