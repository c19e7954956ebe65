namespace Yunfan.Game;

/// <summary>A building as the server describes it, apart from any city. Those on the map are <see cref="LCCityBuildingVo"/>.</summary>
public sealed class BuildDataVo
{
    readonly Countdown construction = new();

    public build_data Data { get; private set; } = new();
    public BuildProductQueue ProduceItemLis { get; } = [];
    public List<ItemInfo> ProductItem { get; private set; } = [];

    /// <summary>Seconds until it stands.</summary>
    public long creatEndTime => construction.Seconds;

    public void FillData(build_data data)
    {
        Data = data;
        construction.Milliseconds = data.CreatEndTime;
        ProduceItemLis.Fill(data.ProduceItems);
        ProductItem = data.PackItems.ToItemInfos();
    }
}
