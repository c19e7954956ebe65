namespace Yunfan.ContentBuild;

/// <summary>The rules between rows and tables that the game relies on and no type can express.</summary>
public static class ContentCheck
{
    public static void Run(List<BuiltTable> tables, List<Problem> problems)
    {
    }
}
