namespace Yunfan.Game;

/// <summary>The rankings, as the server last sent them.</summary>
public class RankListModel : Singleton_Object<RankListModel>
{
    readonly Dictionary<SORT_TYPE, List<RankListDataVo>> lists = [];

    public bool IsShowRankRedPoint() => false;

    /// <summary>The best first; empty while it has not been asked for.</summary>
    public List<RankListDataVo> GetRankListDataBySortType(SORT_TYPE type) => lists.GetValueOrDefault(type) ?? [];

    public void SetRankListData(sm_sort_list data) => lists[data.SortType] =
        [.. data.Datas.Select(static row => new RankListDataVo(row.Id, row.Name, row.Value, row.HeadIcon, row.HeadBoxId, row.Vip))];

    public void Clear() => lists.Clear();
}

public sealed record RankListDataVo(long Id, string Name, long value, int headIcon, int headframe, int vipLevel)
{
    public bool IsPlayer => Id == UserDataModel.Instance.UID;

    /// <summary>The player's row where a ranking does not list him.</summary>
    public static RankListDataVo OfPlayer()
    {
        var (user, looks) = (UserDataModel.Instance, HeadModel.Instance);
        return new(user.UID, user.UserName, 0, looks.useHead, looks.useHeadFrame, VipSystem.Instance.vipLevel);
    }

    /// <summary>In the sea's ranking a value is 100 x the chapter, and the islands beaten in it.</summary>
    public int GetTowerFinishChapterCount()
    {
        var (chapter, islands) = Math.DivRem((int)value, 100);
        return islands < SeaConfig.Instance.GetChapterConfigVo(chapter)?.GetChestMaxNum() ? chapter - 1 : chapter;
    }
}
