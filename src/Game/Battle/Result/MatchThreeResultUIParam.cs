namespace Yunfan.Game;

/// <summary>The end of a battle, as the result page shows it.</summary>
public sealed class MatchThreeResultUIParam
{
    public E_MTResultType pRetType;
    public E_Fight_Type pFightType;

    /// <summary>Without the player's experience, which is <see cref="pExp"/>. Null until there is a reward.</summary>
    public List<ItemInfo> pRewardList;
    public long pExp;

    /// <summary>An extra amount of the last reward, which is presented by itself.</summary>
    public ItemInfo pSPAwardInfo;

    /// <summary>The sea's progress when the battle ended; at 0 the page asks the sea.</summary>
    public int pFinishChapter, pRemainFloor;

    /// <summary>The most valuable unit and its shares of the team's deeds, in percent.</summary>
    public int pMVPMonsterOrPersonID, pMVPDmgRatio, pMVPDefRatio, pMVPHealRatio;

    /// <summary>The stored battle; without one there is no replay and no next fight.</summary>
    public long pFightRecordID;
    public bool pDontShowRetUI;

    /// <summary>The sorting order of the page that shows it.</summary>
    public int pDepth;

    public void SetData(E_MTResultType result) => pRetType = result;
    public void SetFightRecordID(long recordID) => pFightRecordID = recordID;
    public void SetChapterData(int finishChapter, int remainFloor) => (pFinishChapter, pRemainFloor) = (finishChapter, remainFloor);

    public void SetMvpData(int unitID, int dmgRatio, int defRatio, int healRatio) =>
        (pMVPMonsterOrPersonID, pMVPDmgRatio, pMVPDefRatio, pMVPHealRatio) = (unitID, dmgRatio, defRatio, healRatio);

    public void ParseMVPData(fight_mvp_statis_data mvp)
    {
        if (mvp != null) SetMvpData(mvp.WaiterId, mvp.AttPercent, mvp.DefPercent, mvp.AddHpPercent);
    }

    public void AddAwardItem(int itemID, long count) => Add(new(itemID, count));

    public void CopyFromRewardList(IEnumerable<ItemInfo> rewards)
    {
        (pRewardList, pExp) = ([], 0);
        foreach (var reward in rewards) Add(reward);
    }

    void Add(ItemInfo reward)
    {
        if (reward.id < 1 || reward.num < 1) return;
        pRewardList ??= [];
        if (reward.id == EXP_ITEM_ID) pExp += reward.num;
        else pRewardList.Add(reward);
    }
}
