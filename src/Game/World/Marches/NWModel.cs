namespace Yunfan.Game;

public class NWModel : Proxy<NWModel>
{
    public void UpdateLineDataList(IEnumerable<camp_line_data> dataList) { }
    public void UpdateSelfCampLineData(int pos, camp_line_data data) { }
}
