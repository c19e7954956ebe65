namespace Yunfan.Game;

/// <summary>An enchantment that lies on gems: its effect when it comes and while it lasts, for each colour.</summary>
public sealed class MTElementEffectConfigVo(TableMTElementEffect row)
{
    readonly List<int> _bornEffectIDList = ListText.Ints(row.bornEffectID);
    readonly List<int> _runningEffectIDList = ListText.Ints(row.runningEffectID);

    public TableMTElementEffect pTableData => row;

    public int GetBornEffectID(int elementID) => _bornEffectIDList.ElementAtOrDefault(elementID - 1);
    public int GetRunningEffectID(int elementID) => _runningEffectIDList.ElementAtOrDefault(elementID - 1);
}
