using System.Text;
using Yunfan.Engine;
using Yunfan.Game;

namespace Yunfan.ContentBuild;

/// <summary>Builds every layout once, as the game would. Unknown kinds, components, settings, nodes and pictures show up here.</summary>
public static class LayoutCheck
{
    const string Extension = ".layout";

    [Rule]
    public static void Run(Content content)
    {
        int told = content.Problems.Count;
        var library = Read(content, content.Problems);
        // Whoever uses what such a file defines would only say that it is missing.
        if (content.Problems.Count > told) return;
        foreach (var name in library.Templates.ToList())
            try { library.Build(name); }
            catch (ContentException e) { content.Problems.Add(Of(e)); }
    }

    /// <summary>All layouts of the content. Pictures are white ones here; a picture that cannot be drawn is a mistake of its line.</summary>
    public static LayoutLibrary Read(Content content, List<Problem> problems)
    {
        LayoutNames.Add();
        Sprite.Find = name => content.Want(name) ? new() { Texture = Texture.White, Name = name, Width = 4, Height = 4 }
            : throw new FormatException("no atlas has or draws this picture");
        var library = new LayoutLibrary();
        foreach (var file in content.Files.Where(f => f.Folder == "layouts").SelectMany(f => f.Files))
        {
            if (!file.Path.EndsWith(Extension, StringComparison.Ordinal)) continue;
            try { library.Add(Encoding.UTF8.GetString(file.Bytes), "layouts" + file.Path[file.Path.IndexOf('/')..]); }
            catch (ContentException e) { problems.Add(Of(e)); }
        }
        return library;
    }

    static Problem Of(ContentException e) => new(e.File, e.Line, e.Problem);
}
