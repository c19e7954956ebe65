namespace Yunfan.Game;

/// <summary>Switches for hunting a fault: a developer lets a method return early while its point is on, and a tester flips it by a command.</summary>
public static class GMTestReturnHelper
{
    public enum E_TestType
    {
        SeaBattleUI_OnShow_1 = 100, SeaBattleUI_OnShow_2, SeaBattleUI_OnShow_3, SeaBattleUI_OnShow_4, SeaBattleUI_OnShow_5, SeaBattleUI_OnShow_6,
        SeaBattleUI_OnShow_7,
    }

    static readonly OrderedDictionary<E_TestType, bool> _testDataDic = [];

    public static void SetTestReturn(E_TestType testType, bool isReturn) => _testDataDic[testType] = isReturn;
    public static void ClearTestReturn() => _testDataDic.Clear();
    public static bool IsReturn(E_TestType testType) => _testDataDic.GetValueOrDefault(testType);

    public static void PrintTestReturn() =>
        ZOLogger.Log(E_ZOLogType.testReturn, string.Concat(_testDataDic.Keys.Where(IsReturn).Select(static point => $"{point}, ")));
}
