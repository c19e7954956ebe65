namespace Yunfan.ContentBuild;

/// <summary>
/// The rules that content keeps. Each is a small class of its own; whatever one of them finds stops the build, with file and
/// line. They also tell which pictures are wanted, so they run before anything is drawn.
/// </summary>
public static class Check
{
    static readonly Action<Content>[] All =
    [
        FileNameCheck.Run, ClipCheck.Run, TablePictures.Check, ConfigPictures.Check, LayoutCheck.Run, ViewCheck.Run, ResourceCheck.Run,
        CodeNameCheck.Run, PopUpCheck.Run,
    ];

    public static void Run(Content content)
    {
        foreach (var check in All) check(content);
    }
}
