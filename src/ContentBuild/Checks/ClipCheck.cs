using System.Globalization;
using System.Text.RegularExpressions;
using Yunfan.Engine;
using Yunfan.Game;

namespace Yunfan.ContentBuild;

/// <summary>
/// Reads all clips and compares them with what the game waits for: a number that never comes leaves the player stuck. Clips that code
/// plays by name must be there, and so must the nodes that a layout's own clips move.
/// </summary>
public static partial class ClipCheck
{
    [Rule]
    public static void Run(Content content)
    {
        int told = content.Problems.Count;
        var clips = Run(content.Folders.Sources, content.Problems);
        if (content.Problems.Count > told) return;      // who needs those clips would only say that they are missing
        CodeNameCheck.Each(content, PlayCall(), name => clips.Find("", name) != null, "clip");
        FindMoved(content, clips);
    }

    public static ClipLibrary Run(string sources, List<Problem> problems)
    {
        var folder = Path.Combine(sources, "clips");
        LayoutNames.Add();
        var library = new ClipLibrary();
        int told = problems.Count;
        if (!Directory.Exists(folder)) return library;
        foreach (var file in TableBuilder.Files(sources, "clips", "*" + ClipLibrary.Extension))
        {
            try { library.Add(File.ReadAllText(file), "clips/" + Path.GetFileName(file)); }
            catch (ContentException e) { Report(e); }
        }
        if (problems.Count == told) library.Finish(Report);      // clips that take over one of an unread file would only miss it
        if (problems.Count > told) return library;
        int line = 0;
        foreach (var text in File.ReadLines(Path.Combine(folder, "awaited.txt")))
        {
            line++;
            var words = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
            if (words.Length == 0 || words[0][0] == '#') continue;
            var wanted = words.Skip(1).TakeWhile(w => int.TryParse(w, CultureInfo.InvariantCulture, out _))
                .Select(w => int.Parse(w, CultureInfo.InvariantCulture));
            var clip = library.Find("", words[0]);
            var missing = wanted.Where(n => clip?.Events.Any(e => e.Number == n) != true).ToList();
            if (clip == null) problems.Add(new("clips/awaited.txt", line, $"there is no clip {words[0]}"));
            else if (missing.Count > 0) problems.Add(new("clips/awaited.txt", line, $"{words[0]} never reports {string.Join(", ", missing)}"));
        }

        return library;

        void Report(ContentException e) => problems.Add(new(e.File, e.Line, e.Problem));
    }

    static void FindMoved(Content content, ClipLibrary clips)
    {
        var layouts = LayoutCheck.Read(content, []);
        foreach (var template in layouts.Templates.ToList())
        {
            Node root;
            try { root = layouts.Build(template); }
            catch (ContentException) { continue; }   // LayoutCheck reports it
            foreach (var animator in root.GetAllInChildren<Animator>(inactive: true))
            {
                if (animator.Clips != "" && clips.Table(animator.Clips).Count == 0) Report($"there is no table {animator.Clips}");
                if (animator.StartState != "" && clips.Find(animator.Clips, animator.StartState) == null)
                    Report($"there is no clip {animator.StartState}");
                // Figures have fewer parts than their clips know, and animators of a page may share its table; but something must move.
                var moved = clips.Table(animator.Clips).SelectMany(c => c.Tracks).Select(t => t.Node).Distinct().ToList();
                if (moved.Count > 0 && !moved.Exists(name => Has(animator.Node, name)))
                    Report($"its clips move {string.Join(", ", moved)}, which are not there");

                void Report(string problem) => ReportAt(animator.Node, problem);
            }
            foreach (var relay in root.GetAllInChildren<AnimationDelegate>(inactive: true))
                if (relay.Get<Animator>() is null) ReportAt(relay.Node, "an AnimationDelegate hears only the Animator on its own node");

            void ReportAt(Node node, string problem) =>
                content.Problems.Add(ViewCheck.Place(content, template) with { Text = $"{template}: {node.Name}: {problem}" });
        }
    }

    static bool Has(Node node, string name) => name == "." || node.Find(name) != null || node.FindDeep(name) != null;

    [GeneratedRegex(@"\.Play\(""(?<name>\w+)""")]
    private static partial Regex PlayCall();
}
