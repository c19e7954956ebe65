namespace Yunfan.Game;

public static class CityDefines
{
    public enum E_DayMode { light = 1, night = 2 }

    /// <summary>How a car leaves its grid: along x up or down the grid, along y to the left or right.</summary>
    public enum EAIMoveDir { U = 1, D = 2, L = 3, R = 4 }

    public static E_Dir EAIMoveDirToEDir(EAIMoveDir dir) => dir switch
    {
        EAIMoveDir.U => E_Dir.upRight,
        EAIMoveDir.D => E_Dir.downLeft,
        EAIMoveDir.R => E_Dir.downRight,
        EAIMoveDir.L => E_Dir.upLeft,
        _ => E_Dir.up,
    };
}
