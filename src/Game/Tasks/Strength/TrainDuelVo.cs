namespace Yunfan.Game;

/// <summary>One thing in which the player is compared with another.</summary>
public record TrainDuelItemVo(TableTrainDuelTrain table, long myData, long otherData)
{
    /// <summary>Within a tenth of the larger value both are level.</summary>
    public E_TrainCompared e_TrainCompared => myData - otherData > myData / 10 ? E_TrainCompared.comparedLead
        : otherData - myData > otherData / 10 ? E_TrainCompared.comparedBehind : E_TrainCompared.comparedFair;

    /// <summary>How much of its bar a value fills: the larger one all of it.</summary>
    public float ShareOf(long value) => value > 0 ? (float)value / Math.Max(myData, otherData) : 0;
}

/// <summary>A comparison of the player with another, in power or in wealth. A rank of 0 is no rank.</summary>
public class TrainDuelVo
{
    const int PowerTab = 0, WealthTab = 2;

    public readonly compare_object other;
    public readonly int myRank;
    public readonly List<TrainDuelItemVo> dataListTrain = [], dataListMoney = [];

    public TrainDuelVo(sm_to_be_stronger msg)
    {
        (other, myRank) = (msg.CompareInfo ?? new(), msg.MyRank);
        foreach (var item in msg.Data)
        {
            var row = TableDataManager.GetById<TableTrainDuelTrain>((int)item.Id);
            if (row == null) ZOLogger.LogError(E_ZOLogType.others, "养成对决：  服务器传过来的 id{0} 客户端  TrainDuelTrain 表找不到！！！！", item.Id);
            else if (row.tab == PowerTab) dataListTrain.Add(new(row, item.Me, item.To));
            else if (row.tab == WealthTab) dataListMoney.Add(new(row, item.Me, item.To));
        }
    }
}
