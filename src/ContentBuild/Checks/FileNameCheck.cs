namespace Yunfan.ContentBuild;

/// <summary>A bundle finds its files by their names alone, so within a folder of content/ each name may stand only once.</summary>
public static class FileNameCheck
{
    [Rule]
    public static void Run(Content content)
    {
        foreach (var (folder, files) in content.Files)
            foreach (var twins in files.GroupBy(f => Path.GetFileName(f.Path)).Where(g => g.Count() > 1))
                foreach (var file in twins.Skip(1))
                    content.Problems.Add(new(Source(folder, file), 1, $"{Source(folder, twins.First())} has the same file name"));
    }

    static string Source(string folder, Asset file) => folder + file.Path[file.Path.IndexOf('/')..];
}
