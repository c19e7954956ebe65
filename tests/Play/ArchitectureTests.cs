using System.Reflection;
using System.Text.RegularExpressions;

namespace Yunfan.Tests;

/// <summary>Dependencies point one way, as ARCHITECTURE.md draws them.</summary>
public class ArchitectureTests
{
    [Theory]
    [InlineData("Engine", "")]
    [InlineData("Protocol", "")]
    [InlineData("Config", "")]
    [InlineData("Rules", "Config Protocol")]
    [InlineData("Game", "Engine Rules Config Protocol")]
    [InlineData("Server", "Rules Config Protocol")]
    public void Each_project_knows_only_those_below_it(string project, string allowed)
    {
        var known = Assembly.Load("Yunfan." + project).GetReferencedAssemblies().Select(a => a.Name!).Where(n => n.StartsWith("Yunfan."));
        Assert.Empty(known.Except(allowed.Split(' ').Select(n => "Yunfan." + n)));
    }

    [Fact]
    public void Only_one_folder_knows_the_window_libraries()
    {
        var folders = Directory.EnumerateFiles(Path.Combine(Repository.Root, "src"), "*.cs", SearchOption.AllDirectories)
            .Where(f => Regex.IsMatch(File.ReadAllText(f), @"\b(Raylib_cs|SDL)\b"))
            .Select(f => Path.GetDirectoryName(Path.GetRelativePath(Repository.Root, f)));
        Assert.Equal([Path.Combine("src", "Engine", "Window")], folders.Distinct());
    }
}
