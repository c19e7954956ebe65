namespace Yunfan.Game;

public class TrainDuelConfig : Proxy<TrainDuelConfig>
{
    /// <summary>The items whose sources the strength guide lists.</summary>
    public List<ItemConfigVo> itemConfigVoList =>
        [.. TableDataManager.GetById<TableTrainDuelObtain>(1).itemList.Split('|').Select(id => BagConfig.Instance.GetConfig(int.Parse(id)))];
}
