namespace Yunfan.Game;

public partial class ActivityModel
{
    /// <summary>The highest id of the prophet's draws; 0 while there are none.</summary>
    public int activityProphetMaxId;

    /// <summary>The hero whom the player means to exchange his crystals for.</summary>
    public ProphetConvertVo selectProphetConvertVo;

    List<ProphetConvertVo> ProphetConvertList =>
        field ??= TableDataManager.GetAll<TableProphetDrawConver>().ConvertAll(row => new ProphetConvertVo(row)).FindAll(e => e.tablePerson != null);

    /// <summary>The heroes of one colour that can be exchanged; rank 0 gives all.</summary>
    public List<ProphetConvertVo> GetPersonMapByRank(int rank) => ProphetConvertList.FindAll(e => rank == 0 || e.tablePerson.personRank == rank);

    /// <summary>What a draw of the prophet costs; null when the table does not say.</summary>
    public List<ItemInfo> GetConsumeList(int pool, int size)
    {
        var row = TableDataManager.GetAll<TableProphetSummons>().Find(r => r.id == pool && r.teamId == size);
        if (row != null) return StrParser.ItemsOf(row.consume);
        ZOLogger.LogError(E_ZOLogType.Activity, "先知抽卡： teamId:{0} 找不到对应消耗道具信息！！！ 检查服务器配置 “商业化活动表 勇士抽卡” 页签！！！", pool);
        return null;
    }
}

/// <summary>A hero whom the prophet gives for crystals.</summary>
public class ProphetConvertVo
{
    public readonly int id;
    public readonly List<ItemInfo> consumeList, rewardList;

    /// <summary>Null when the reward is no hero.</summary>
    public readonly TablePerson tablePerson;

    public ProphetConvertVo(TableProphetDrawConver row)
    {
        id = row.id;
        consumeList = StrParser.ItemsOf(row.consume);
        rewardList = StrParser.ItemsOf(row.reward);
        int item = rewardList[0].id;
        tablePerson = TableDataManager.GetById<TablePerson>(BagConfig.Instance.GetConfig(item).subType, false);
        if (tablePerson == null) ZOLogger.LogError(E_ZOLogType.Activity, "先知抽卡id：{0}  奖励配置Id:{1} 再勇士表中找不到", id, item);
    }
}
