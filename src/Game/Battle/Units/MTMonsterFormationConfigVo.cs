using System.Numerics;

namespace Yunfan.Game;

/// <summary>Where a unit stands: a cell of the battle area, an offset from it, and the cells in which gems hit it.</summary>
/// <param name="pHeroIndex">The slot, from 1, of a hero who is placed by this formation.</param>
public sealed record MTMonsterStandPosConfigVo(
    CellPos pCentPos, Vector3 pPosOffset, bool pFlip, IReadOnlyList<CellPos> pOccupyPosList, int pHeroIndex)
{
    public E_FormationRow pFormationRow => pOccupyPosList[0].x switch
    {
        0 => E_FormationRow.front,
        1 => E_FormationRow.middle,
        _ => E_FormationRow.behind,
    };
}

/// <summary>The places of a wave's units, and those of the monsters that are summoned into it.</summary>
public sealed class MTMonsterFormationConfigVo(TableMTMonsterFormation row)
{
    readonly List<MTMonsterStandPosConfigVo> _standPosList =
        ParseFormationData(row.centerPosList, row.posOffset, row.isFlip, row.occupyPosListList, row.heroPosIndexList);

    readonly List<MTMonsterStandPosConfigVo> _summonPosList =
        ParseFormationData(row.summonCenterPosList, row.summonPosOffset, row.summonIsFlip, row.summonOccupyPosListList, null);

    public int GetFormationID() => row.id;
    public IReadOnlyList<MTMonsterStandPosConfigVo> GetStandPosList() => _standPosList;
    public int GetSummonPosCount() => _summonPosList.Count;

    // Null beyond the list.
    public MTMonsterStandPosConfigVo GetStandPos(int index) => _standPosList.ElementAtOrDefault(index);
    public MTMonsterStandPosConfigVo GetSummonPos(int index) => _summonPosList.ElementAtOrDefault(index);

    /// <summary>No places at all when the texts name different numbers of them; a malformed place ends the list.</summary>
    static List<MTMonsterStandPosConfigVo> ParseFormationData(
        string centerText, string offsetText, string flipText, string occupyText, string heroText)
    {
        var (centers, offsets) = (ListText.IntGroups(centerText), CellLists.FloatGroups(offsetText));
        var (flips, occupied, heroIndexes) = (ListText.Ints(flipText), ListText.IntGroups(occupyText), ListText.Ints(heroText));
        List<MTMonsterStandPosConfigVo> places = [];
        if (offsets.Count != centers.Count || flips.Count != centers.Count || occupied.Count != centers.Count) return places;
        for (int i = 0; i < centers.Count; i++)
        {
            if (centers[i] is not [var centerRow, var centerColumn] || offsets[i] is not [var x, var y]) break;
            if (occupied[i] is not [var occupiedRow, .. { Count: > 0 } columns]) break;
            var cells = columns.Order().Select(column => new CellPos(occupiedRow, column)).ToList();
            places.Add(new(new(centerRow, centerColumn), new(x, y, 0), flips[i] > 0, cells, i < heroIndexes.Count ? heroIndexes[i] : i + 1));
        }
        return places;
    }
}
