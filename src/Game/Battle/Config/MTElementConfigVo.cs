namespace Yunfan.Game;

/// <summary>One colour of gems, with the effects of its special gems.</summary>
public sealed class MTElementConfigVo(TableMTElement row)
{
    readonly List<int> magnetResIDs = ListText.Ints(row.GetEffectUseResID((int)E_Stone_Effect.TypeMagnet));

    public TableMTElement pTableData => row;

    public int GetMonsterWillAtkEffectResID() => row.monsterWillAttackEffectResID;

    /// <summary>What a bomb or a propeller shows when it goes off; 0 for the other kinds.</summary>
    public int GetEffectUseResID(E_Stone_Effect kind) => int.TryParse(row.GetEffectUseResID((int)kind), out int resID) ? resID : 0;

    public int GetMagnetBeginResID() => magnetResIDs.ElementAtOrDefault(0);
    public int GetMagnetAfterResID() => magnetResIDs.ElementAtOrDefault(1);
    public int GetMagnetThunderResID() => magnetResIDs.ElementAtOrDefault(2);
}
