namespace Yunfan.Game;

/// <summary>A level of the keepsakes of one rank.</summary>
public record EquipUpStarPropsVo(TableEquipUpStarProps tableData)
{
    public E_UpStarType upStarType => tableData.UpStarType == 1 ? E_UpStarType.MaxStar : E_UpStarType.Normal;
}

/// <summary>What a keepsake does at one level.</summary>
public record EquipDescVo(TableEquipDesc tabledata)
{
    public string Text(bool isExclusive) =>
        StrParser.Unescape(tabledata.basisDesc.Replace("{0}", isExclusive ? tabledata.exclusiveName : tabledata.noExclusiveName));
}

/// <summary>The levels and descriptions of keepsakes.</summary>
public class EquipConfig : Proxy<EquipConfig>
{
    readonly Dictionary<(int Rank, int Star), EquipUpStarPropsVo> _upStarPropDic = [];
    readonly Dictionary<(int Item, int Rank, int Star), EquipDescVo> _equipDescDic = [];
    readonly Dictionary<int, int> _equipMaxStarDic = [];

    public override void OnInit()
    {
        foreach (var row in TableDataManager.GetAll<TableEquipUpStarProps>())
        {
            _upStarPropDic[(row.rank, row.star)] = new(row);
            _equipMaxStarDic[row.rank] = Math.Max(row.star, GetEquipMaxStarByRank(row.rank));
        }
        foreach (var row in TableDataManager.GetAll<TableEquipDesc>()) _equipDescDic[(row.itemId, row.rank, row.star)] = new(row);
    }

    public EquipUpStarPropsVo GetEquipUpStarPropsVo(int equipRank, int star) => _upStarPropDic.GetValueOrDefault((equipRank, star));
    public EquipDescVo GetEquipDescVo(int itemId, int equipRank, int star) => _equipDescDic.GetValueOrDefault((itemId, equipRank, star));
    public int GetEquipMaxStarByRank(int rank) => _equipMaxStarDic.GetValueOrDefault(rank);
}
