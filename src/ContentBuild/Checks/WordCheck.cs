using System.Globalization;

namespace Yunfan.ContentBuild;

/// <summary>The word table takes the first of two texts with one id, and shows a text with a bad place as it stands.</summary>
static class WordCheck
{
    public static void Run(string sourceFolder, List<Problem> problems)
    {
        var known = new HashSet<string>();
        foreach (var path in TableBuilder.Files(sourceFolder, "words", "*.txt"))
        {
            var file = "words/" + Path.GetFileName(path);
            int line = 0;
            foreach (var text in File.ReadLines(path))
            {
                line++;
                if (text == "" || text[0] == '/') continue;
                int at = text.IndexOf('=');
                if (at < 1) problems.Add(new(file, line, "a line is id=text, or begins with /"));
                else if (!known.Add(text[..at])) problems.Add(new(file, line, $"{text[..at]} has a text already"));
                else if (!CanBeFilled(text[(at + 1)..])) problems.Add(new(file, line, "{ and } only stand around the number of what is filled in"));
            }
            if (File.ReadAllBytes(path) is not [.., (byte)'\n'])
                problems.Add(new(file, line, "the last line has to end, or the next file goes on in it"));
        }
    }

    static bool CanBeFilled(string text)
    {
        try { return string.Format(CultureInfo.InvariantCulture, text, new object[10]) != null; }
        catch (FormatException) { return false; }
    }
}
