using Yunfan.Art;

namespace Yunfan.ContentBuild;

/// <summary>All that the build has read, and what is wrong with it: the checks look at it and add to the problems.</summary>
public sealed class Content
{
    public readonly Folders Folders;
    public readonly TableBuild Tables;
    public readonly Atlas[] Atlases = Art.Atlases.All();

    /// <summary>Files that are packed as they are, by their bundle.</summary>
    public readonly List<(string Folder, List<Asset> Files)> Files;

    /// <summary>Single pictures that resources ask for.</summary>
    public readonly Pictures Pictures = new();

    /// <summary>The game's code by file, for what it asks for by a fixed name.</summary>
    public IReadOnlyList<(string File, string Text)> Code => field ??=
    [
        .. Directory.GetFiles(Path.Combine(Folders.Root, "src", "Game"), "*.cs", SearchOption.AllDirectories).Order(StringComparer.Ordinal)
            .Select(file => (Path.GetRelativePath(Folders.Root, file).Replace('\\', '/'), File.ReadAllText(file))),
    ];

    public readonly List<Problem> Problems;

    /// <summary>What is worth telling but stops nothing.</summary>
    public readonly List<string> Notes = [];

    public Content(Folders folders)
    {
        Folders = folders;
        Tables = TableBuilder.Build(folders.Sources);
        Problems = Tables.Problems;
        Files = [.. PlainFiles.Read(folders.Sources)];
    }

    public Atlas Atlas(string word) => Array.Find(Atlases, a => a.Word == word);

    /// <summary>Makes sure that "Atlas/picture" will be drawn; false when nobody can draw it.</summary>
    public bool Want(string picture)
    {
        int at = picture.LastIndexOf('/');
        return Atlas(at < 0 ? "Common" : picture[..at])?.Want(picture[(at + 1)..]) == true;
    }

    /// <summary>The drawing of "Atlas/picture", which somebody must have wanted.</summary>
    public Sprite Sprite(string picture)
    {
        int at = picture.LastIndexOf('/');
        return Atlas(picture[..at]).Sprites[picture[(at + 1)..]];
    }
}
