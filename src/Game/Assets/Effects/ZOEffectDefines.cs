namespace Yunfan.Game;

public static class ZOEffectDefines
{
    /// <summary>An effect is named by its id in the effect config, or by the resource id of one template.</summary>
    public enum E_CreateType { effectConfig = 0, directResID = 1 }

    public enum E_SortLayerType { theDefault = 0, City = 1, UI = 2 }
}

public static class ZOEffectHelper
{
    public static string ZOEffectSortLayerTypeToLayerName(ZOEffectDefines.E_SortLayerType type) => type switch
    {
        ZOEffectDefines.E_SortLayerType.theDefault => "Default",
        ZOEffectDefines.E_SortLayerType.City => "dector",
        ZOEffectDefines.E_SortLayerType.UI => "UI",
        _ => "",
    };
}
