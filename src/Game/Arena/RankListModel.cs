namespace Yunfan.Game;

public class RankListModel : Singleton_Object<RankListModel>
{
    public bool IsShowRankRedPoint() => false;
}
