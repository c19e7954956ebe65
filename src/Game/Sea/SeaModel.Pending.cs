namespace Yunfan.Game;

// What the battle asks of the sea, until the sea's own come.
public record struct SeaBattleUIParam(int pDungeonID, long pSelfMoney, long pEnemyMoney);

public partial class SeaModel
{
    public int pCurChapter => 1;
    public int GetCurrentChapterRemainMainIslandCount() => 0;
    public int GetFinishChapterCount() => 0;
    public void ClearWillGettedRefugeeNum() { }
}
