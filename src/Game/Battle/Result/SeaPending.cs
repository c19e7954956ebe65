namespace Yunfan.Game;

// What the result page asks of the sea, until the sea's own come.
static class SeaPending
{
    public static int GetCurrentChapterRemainMainIslandCount(this SeaModel sea) => 0;
    public static SeaConfig GetChapterConfigVo(this SeaConfig sea, int chapter) => null;
    public static ItemInfo GetChestLastAward(this SeaConfig chapter) => null;

    extension(SeaModel sea)
    {
        public ItemInfo pLastSPAwardInfo => new();
        public void SetLastSPAwardInfo(int itemID, long num) => sea.pLastSPAwardInfo.SetData(itemID, num);
    }
}
