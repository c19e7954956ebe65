using System.Diagnostics;

namespace Yunfan.ContentBuild;

/// <summary>Turns content/ into the packaged content, and shows what is in it.</summary>
static class Program
{
    /// <summary>The build leaves some of the machine to others.</summary>
    public static readonly int Cores = Math.Clamp(Environment.ProcessorCount / 2, 1, 4);

    static readonly (string Name, string Help, Func<Folders, string[], int> Run)[] Commands =
    [
        ("check", "             only what is wrong in the sources", (f, words) => IsSound(f, out var content) ? 0 : 1),
        ("tables", "[TABLE...]   how many rows each table has, or these tables as the game reads them",
            (f, names) => TablePrinter.Print(f.Sources, names)),
        ("sheet", "ATLAS...      every picture of these atlases with its name, in artifacts/sheets", DrawSheet),
        ("show", "TEMPLATE...    builds what changed, and shows how these page layouts or templates look, in artifacts/sheets",
            (f, names) => Build(f) == 0 ? TemplateShot.Take(f, names) : 1),
        ("effects", "[NAME]      every effect, or those with such a name, at eight moments, in artifacts/sheets/effects",
            (f, names) => EffectSheet.Write(f, names.FirstOrDefault(""))),
        ("sounds", "            how loud and long every sound is, and which ones are out of place", static (_, _) => SoundSheet.Print()),
        ("publish", "            builds what changed as an update, which the game's next start offers", (f, _) => Publisher.Run(f, Build)),
    ];

    static int Main(string[] args)
    {
        var folders = Folders.Find();
        if (args.Length == 0) return Build(folders);
        foreach (var command in Commands)
            if (command.Name == args[0]) return command.Run(folders, args[1..]);
        Console.Error.WriteLine("Without a word: build what changed");
        foreach (var command in Commands) Console.Error.WriteLine($"{command.Name} {command.Help}");
        return 2;
    }

    static int Build(Folders folders)
    {
        var watch = Stopwatch.StartNew();
        if (!IsSound(folders, out var content)) return 1;
        using var turn = WaitForTurn(folders);
        try
        {
            new PackageWriter(folders, Console.WriteLine).Write(
            [
                BundleSource.Of("tables", content.Tables.Assets), .. content.Files.Select(f => BundleSource.Of(f.Folder, f.Files)),
                content.Pictures.Bundle(), .. SoundBundles.All(), .. content.Atlases.Select(AtlasDrawer.Bundle),
            ]);
        }
        catch (AggregateException e) when (e.InnerExceptions.All(static wrong => wrong is InvalidDataException))
        {
            foreach (var wrong in e.InnerExceptions) Console.Error.WriteLine(wrong.Message);
            return 1;
        }
        LooseFiles.Write(content);
        Console.WriteLine($"Content is ready ({watch.Elapsed.TotalSeconds:0.0} s)");
        return 0;
    }

    /// <summary>Two builds at once would write the same files. Who has waited finds nearly all of it made.</summary>
    static FileStream WaitForTurn(Folders folders)
    {
        Directory.CreateDirectory(folders.Output);
        for (; ; Thread.Sleep(100))
            try
            {
                return new(folders.Output + ".lock", FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
            }
            // Another process holds it: Linux, macOS and Windows each have their own number for that.
            catch (IOException e) when (e.HResult is 11 or 35 or unchecked((int)0x80070020)) { }
    }

    static bool IsSound(Folders folders, out Content content)
    {
        content = new(folders);
        Check.Run(content, content.Problems);
        foreach (var problem in content.Problems) Console.Error.WriteLine(problem);
        if (content.Problems.Count > 0) return false;
        // Not before: a layout that cannot be read seems to lack all its pages.
        foreach (var note in content.Notes) Console.WriteLine(note);
        return true;
    }

    static int DrawSheet(Folders folders, string[] words)
    {
        // The checks find out what the content asks for; much is only drawn then.
        IsSound(folders, out var content);
        var all = content.Atlases;
        var wanted = words.Select(w => Array.Find(all, a => a.Word.Equals(w, StringComparison.OrdinalIgnoreCase))).ToList();
        if (wanted.Count == 0 || wanted.Contains(null))
        {
            Console.Error.WriteLine($"There are: {string.Join(' ', all.Select(a => a.Word))}");
            return 1;
        }
        var folder = Directory.CreateDirectory(Path.Combine(folders.Root, "artifacts", "sheets")).FullName;
        var path = Path.Combine(folder, wanted[0].Word.Replace('/', '_') + ".png");
        Sheet.Write(wanted, path);
        Console.WriteLine(path);
        return 0;
    }
}
