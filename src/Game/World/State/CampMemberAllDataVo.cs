namespace Yunfan.Game;

/// <summary>A member of an alliance with his home island.</summary>
public class CampMemberAllDataVo(bool bSelf)
{
    public readonly CampMemberInfoVo pMemberInfoVo = new();
    public readonly NWIslandVo pIslandVo = new(bSelf);
    public readonly bool pIsSelf = bSelf;

    public long pCharID => pMemberInfoVo.char_id;

    /// <summary>The id of his home's row in the point table; 0 while it is unknown.</summary>
    public int pWorldPos => pIslandVo.pWorldPos;

    public void SetWorldPos(int worldPos) => pIslandVo.pFarmVo.world_pos = worldPos;

    public void FullData(camp_user_finca_data data)
    {
        if (data.BaseInfo != null) pMemberInfoVo.FullData(data.BaseInfo);
        FullData(data.FincaData, init: true);
    }

    /// <param name="init">False lets new plots fly in.</param>
    public void FullData(camp_finca_data data, bool init)
    {
        if (data != null) pIslandVo.FullData(data, init);
    }

    public void FullPlotData(int index, camp_plot_data data)
    {
        if (data != null) pIslandVo.FullPlotData(index, data);
    }
}
