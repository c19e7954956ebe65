namespace Yunfan.Game;

/// <summary>For whoever writes a board by hand: each check logs what is wrong and answers false.</summary>
public static class BoardChecks
{
    public static bool CheckPosValid(this MTFullStoneDataVo board, int row, int column) =>
        Holds((uint)row < board.pMaxRow, $"行数据异常：{row}") && Holds((uint)column < board.pMaxCol, $"列数据异常：{column}");

    public static bool CheckColorValid(int color) => Holds((uint)color <= byte.MaxValue, $"宝石颜色异常：{color}");
    public static bool CheckStoneEffectValid(E_Stone_Effect kind) => Holds((uint)kind <= byte.MaxValue, $"宝石类型异常：{kind}");

    static bool Holds(bool isValid, string fault)
    {
        if (!isValid) BattleLog.Error($"棋盘数据设置 {fault}");
        return isValid;
    }
}
