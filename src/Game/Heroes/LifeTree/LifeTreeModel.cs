namespace Yunfan.Game;

/// <summary>An unlocked slot of the life tree.</summary>
/// <param name="waiterObjid">The hero who is bound to it; 0 while it is empty.</param>
/// <param name="cd">When it takes a hero again, on the clock of <see cref="TimeHelper.GetTime"/>.</param>
public record TreeLifePosInfoVo(int index, int waiterObjid, float cd)
{
    public float SecondsToWait => cd - TimeHelper.Instance.GetTime();
}

/// <summary>The life tree ("hall of fame" on the wire) and its halo ("ring"). Only the server's two pushes change it.</summary>
public class LifeTreeModel : Proxy<LifeTreeModel>
{
    const int LeastLevelLimit = 250;

    public int level;

    /// <summary>0: it grows with the top heroes. 1: a break-through is due. Else its levels are bought, up to <see cref="levelLimit"/>.</summary>
    public int status;
    public int levelLimit = LeastLevelLimit;
    public int bindPosNum, unlockPosNum;

    /// <summary>How many slots were paid for in either way: each has its own rising price.</summary>
    public int diamondUnLockNum, itemUnLockNum;

    /// <summary>The heroes whose levels the tree follows, and those whom it lifts, by object id.</summary>
    public readonly List<int> topPersonInfo = [], slotPersonInfo = [];

    /// <summary>The lowest level first.</summary>
    public readonly List<PersonVo> topPersonVoLis = [];
    public readonly List<TreeLifePosInfoVo> posInfoLis = [];

    /// <summary>The halo's level, and the life fruits eaten.</summary>
    public int GuangHuangLevel, PropTimes;

    public override void OnReset()
    {
        FullData(new());
        FullGuangHuanData(new());
        levelLimit = LeastLevelLimit;
    }

    public void FullData(SMHofInfo data)
    {
        var tree = data.Hof ?? new();
        (level, status, bindPosNum, unlockPosNum) = (tree.Level, tree.Status, tree.BindSlot, tree.UnlockSlot);
        (diamondUnLockNum, itemUnLockNum) = (tree.CoinTimes, tree.PropTimes);
        levelLimit = Math.Max(levelLimit, tree.MaxLevel);

        posInfoLis.Clear();
        foreach (var slot in data.Slots) posInfoLis.Add(new(slot.Index, slot.WaiterId, TimeHelper.Instance.GetTime() + slot.Cd / 1000));
        slotPersonInfo.Clear();
        slotPersonInfo.AddRange(data.Slots.Select(static slot => slot.WaiterId).Where(static id => id != 0).Distinct());

        topPersonInfo.Clear();
        topPersonInfo.AddRange(data.Headers);
        topPersonVoLis.Clear();
        topPersonVoLis.AddRange(Known(topPersonInfo).OrderBy(static hero => hero.GetCurLevel()));
    }

    public void FullGuangHuanData(SMRingInfo data) => (GuangHuangLevel, PropTimes) = (data.Level, data.PropTimes);

    /// <summary>A top hero by his place, counted from 1 for the lowest; null when there are fewer.</summary>
    public PersonVo GetLifeTreePersonVo(int pos) => topPersonVoLis.ElementAtOrDefault(pos - 1);

    /// <summary>The slot of a hero; 0 when he has none.</summary>
    public int getPosByObjid(int personObjid) => posInfoLis.Find(slot => slot.waiterObjid == personObjid)?.index ?? 0;

    static IEnumerable<PersonVo> Known(List<int> ids) => ids.Select(static id => PersonModel.Instance.GetPerson(id)).OfType<PersonVo>();
}
