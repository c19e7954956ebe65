namespace Yunfan.Bench;

/// <summary>Where the benches find their tours, and where they may write.</summary>
static class Places
{
    /// <summary>An empty folder, which is deleted when the bench ends.</summary>
    public static string Scratch => field ??= MakeScratch();

    /// <summary>These tours of the play tests as one script, without their pictures.</summary>
    public static string Tours(params string[] names) => string.Concat(
        from name in names
        from line in File.ReadLines(Path.Combine(Repository.Root, "tests", "Play", "Tours", name + ".tour"))
        where !line.StartsWith("shot ")
        select line + "\n");

    static string MakeScratch()
    {
        var folder = Directory.CreateTempSubdirectory("bench");
        AppDomain.CurrentDomain.ProcessExit += (_, _) => folder.Delete(recursive: true);
        return folder.FullName;
    }
}
