namespace Yunfan.Game;

/// <summary>A department of the municipal hall with its members.</summary>
public class MunicipalHallVo
{
    public readonly TableMunicipalHallBase tableData;
    /// <summary>What the department raises.</summary>
    public readonly List<ItemInfo> outItemList = [];
    /// <summary>The functions that can be raised; 0 stands for the members.</summary>
    public readonly List<int> systemIdList;
    /// <summary>The heroes by their seats, 0 for an empty one.</summary>
    public readonly int[] personIds = new int[HallRules.Seats];
    /// <summary>What it adds to its outputs, in hundredths of a percent.</summary>
    public long percent;

    public int tableId => tableData.Id;
    public int exclusivePersonId => tableData.exclusivePersonId;
    public int curStayInNum => personIds.Count(static id => TableDataManager.GetById<TablePerson>(id, false) != null);

    public MunicipalHallVo(TableMunicipalHallBase row)
    {
        tableData = row;
        StrParser.ParseStrToItemInfoList(row.outPutItem, outItemList);
        systemIdList = [.. row.systemIds.Split('&').Select(int.Parse)];
    }

    public void Seat(IReadOnlyList<int> heroes)
    {
        for (int seat = 0; seat < personIds.Length; seat++) personIds[seat] = seat < heroes.Count ? heroes[seat] : 0;
    }
}

/// <summary>A level of the hall: what it brings in a minute, and what the next one costs.</summary>
public class MunicipalHallLevelVo
{
    public readonly TableMunicipalHallLevel table;
    public readonly List<ItemInfo> itemOutput = [];
    public readonly ItemInfo costItemInfo = new();

    public MunicipalHallLevelVo(TableMunicipalHallLevel row)
    {
        table = row;
        StrParser.ParseStrToItemInfoList(row.items, itemOutput);
        if (ItemList.Parse(row.costItemInfo) is [var (item, count), ..]) costItemInfo.SetData(item, count);
    }

    public long OutputOf(int item) => itemOutput.Find(i => i.id == item)?.num ?? 0;
}

public sealed record MunicipalHallHangUpVo(TableMuinicpalHangupReward table, List<ItemInfo> rewardList);
