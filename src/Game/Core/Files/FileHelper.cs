namespace Yunfan.Game;

/// <summary>Whole files and folders. Texts are UTF-8.</summary>
public static class FileHelper
{
    public static string ReadFile(string filePath) => File.ReadAllText(filePath);
    public static void WriteFile(string filePath, string text) => File.WriteAllText(filePath, text);
    public static void CopyFile(string srcPath, string desPath) => File.Copy(srcPath, desPath, overwrite: true);

    /// <summary>Copies a folder with all below it over another one, which must not lie inside it.</summary>
    public static void CopyDirectory(string srcDir, string tgtDir)
    {
        string from = FullPath(srcDir), to = FullPath(tgtDir);
        if (to.StartsWith(from, StringComparison.OrdinalIgnoreCase))
            throw new IOException("父目录不能拷贝到子目录！");
        if (!Directory.Exists(from)) return;
        Directory.CreateDirectory(to);
        foreach (var file in Directory.GetFiles(from)) CopyFile(file, Path.Combine(to, Path.GetFileName(file)));
        foreach (var folder in Directory.GetDirectories(from)) CopyDirectory(folder, Path.Combine(to, Path.GetFileName(folder)));
    }

    // With the separator at its end, "data2" does not lie inside "data".
    static string FullPath(string folder) => Path.TrimEndingDirectorySeparator(Path.GetFullPath(folder)) + Path.DirectorySeparatorChar;

    /// <summary>Deletes all that is in a folder; the folder stays.</summary>
    public static void CleanDirectory(string dir)
    {
        foreach (var folder in Directory.GetDirectories(dir)) Directory.Delete(folder, recursive: true);
        foreach (var file in Directory.GetFiles(dir)) File.Delete(file);
    }

    /// <summary>All files of a folder and of those below it, with "/" between the names.</summary>
    public static void Recursive(string path, List<string> filesList)
    {
        foreach (var file in Directory.GetFiles(path)) filesList.Add(file.Replace('\\', '/'));
        foreach (var folder in Directory.GetDirectories(path)) Recursive(folder, filesList);
    }
}
