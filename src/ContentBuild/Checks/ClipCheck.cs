using System.Globalization;
using Yunfan.Engine;

namespace Yunfan.ContentBuild;

/// <summary>Reads all clips and compares them with what the game waits for: a number that never comes leaves the player stuck.</summary>
public static class ClipCheck
{
    public static void Run(string sources, List<Problem> problems)
    {
        var folder = Path.Combine(sources, "clips");
        if (!Directory.Exists(folder)) return;
        var library = new ClipLibrary();
        foreach (var file in Directory.GetFiles(folder, "*" + ClipLibrary.Extension).Order(StringComparer.Ordinal))
        {
            try { library.Add(File.ReadAllText(file), "clips/" + Path.GetFileName(file)); }
            catch (ContentException e) { Report(e); }
        }
        library.Finish(Report);
        int line = 0;
        foreach (var text in File.ReadLines(Path.Combine(folder, "awaited.txt")))
        {
            line++;
            var words = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
            if (words.Length == 0 || words[0][0] == '#') continue;
            var wanted = words.Skip(1).TakeWhile(w => int.TryParse(w, CultureInfo.InvariantCulture, out _)).Select(w => int.Parse(w, CultureInfo.InvariantCulture));
            var clip = library.Find("", words[0]);
            var missing = wanted.Where(n => clip?.Events.Any(e => e.Number == n) != true).ToList();
            if (clip == null) problems.Add(new("clips/awaited.txt", line, $"there is no clip {words[0]}"));
            else if (missing.Count > 0) problems.Add(new("clips/awaited.txt", line, $"{words[0]} never reports {string.Join(", ", missing)}"));
        }

        void Report(ContentException e) => problems.Add(new(e.File, e.Line, e.Problem));
    }
}
