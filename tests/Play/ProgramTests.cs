using System.Diagnostics;
using System.Net;
using System.Net.Sockets;
using System.Text;
using System.Text.RegularExpressions;

namespace Yunfan.Tests;

/// <summary>The program as a process of its own.</summary>
public sealed class ProgramTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("program").FullName;
    readonly List<Process> started = [];
    string programFolder = AppContext.BaseDirectory;

    /// <summary>Linux's name for the user's folder leads there. It does not exist yet.</summary>
    string NewUser => Path.Combine(folder, "user");

    public void Dispose()
    {
        foreach (var program in started)
        {
            program.Kill();
            program.Dispose();
        }
        Directory.Delete(folder, true);
    }

    Process Start(params string[] options) => StartPlain(["--port", "0", "--data", folder, .. options]);

    Process StartPlain(string[] options)
    {
        var start = new ProcessStartInfo(Path.Combine(programFolder, "Yunfan"), ["--no-update", .. options])
        {
            RedirectStandardOutput = true, RedirectStandardError = true, WorkingDirectory = folder,
        };
        start.Environment.Remove("DISPLAY");
        start.Environment["XDG_DATA_HOME"] = NewUser;
        started.Add(Process.Start(start));
        return started[^1];
    }

    /// <summary>Returns what the console said. A tour that fails ends the program with a 1.</summary>
    static async Task<string> AssertEnds(Process program, int exitCode)
    {
        string said = await program.StandardError.ReadToEndAsync();
        await program.WaitForExitAsync().WaitAsync(GameRun.Patience);
        Assert.True(program.ExitCode == exitCode, $"It ended with {program.ExitCode}\n{said}");
        return said;
    }

    static async Task AssertRefuses(Process program, string why) => Assert.Contains(why, await AssertEnds(program, exitCode: 1));

    [Fact]
    public async Task Without_a_display_it_says_so()
    {
        Assert.SkipUnless(OperatingSystem.IsLinux(), "there is always a display");
        await AssertRefuses(Start(), "is there a display?");
    }

    [Fact]
    public async Task A_tour_that_cannot_be_read_is_named()
    {
        await AssertRefuses(Start("--headless", "--tour", "absent.tour"), "absent.tour");
        await AssertRefuses(Start("--headless", "--tour", folder), folder);
    }

    [Fact]
    public async Task It_runs_once_and_ends_in_good_order_when_the_system_asks_it_to()
    {
        Assert.SkipWhen(OperatingSystem.IsWindows(), "there are no such signals");
        var program = Start("--server");
        string port = Regex.Match(await program.StandardOutput.ReadLineAsync(), "(?<=listens on port )[0-9]+").Value;

        await AssertRefuses(Start("--server"), "The game runs already.");
        await AssertSaysAtStart("游戏已经在运行，请先关闭它，再重新启动。", exitCode: 1);
        await AssertSaysAtStart($"端口{port}已被占用", exitCode: 1, "--data", Path.Combine(folder, "other"), "--port", port);

        // A closed terminal tells it twice. The "kill" is the shell's: a bare system has no program of that name.
        Process.Start("sh", ["-c", $"kill -TERM {program.Id} {program.Id}"]).Dispose();
        await AssertEnds(program, exitCode: 0);
        Assert.True(File.Exists(Path.Combine(folder, "server", "realm.json")));
    }

    [Fact]
    public async Task Another_program_on_the_usual_port_keeps_nobody_out()
    {
        using var other = new TcpListener(IPAddress.Loopback, new ServerOptions().Port);
        try { other.Start(); }
        catch (SocketException) { }      // somebody has it already, which does as well
        string tour = Path.Combine(folder, "start.tour");
        File.WriteAllText(tour, "wait LoginNewUI 60");
        string said = await AssertEnds(StartPlain(["--data", folder, "--headless", "--tour", tour, "--shots", folder]), exitCode: 0);
        Assert.Matches("joins this game by --connect [0-9]+", said);
    }

    [Fact]
    public async Task A_new_users_city_lies_in_his_own_folder()
    {
        Assert.SkipUnless(OperatingSystem.IsLinux(), "the folder cannot be chosen");
        Assert.Contains("listens on port", await StartPlain(["--port", "0", "--server"]).StandardOutput.ReadLineAsync());
        Assert.True(Directory.Exists(Path.Combine(NewUser, "Yunfan", "server")));
    }

    [Theory, InlineData("tester"), InlineData("open MapEditorUI"), InlineData("gm client upToEighteen")]
    public async Task A_tour_has_no_testers_words_without_the_switch(string line)
    {
        string tour = Path.Combine(folder, "tester.tour");
        File.WriteAllText(tour, line);
        await AssertRefuses(Start("--headless", "--tour", tour, "--shots", folder), "needs --debug");
    }

    /// <summary>Without a window the game hurries: what takes its time on the server would never be ready for a tour.</summary>
    [Fact]
    public async Task Without_a_window_the_server_s_clock_goes_with_the_game()
    {
        string tour = Path.Combine(folder, "mail.tour");
        string letter = "gm mail add 港务局 通告 正文 20\nopen MailUI\nwait MailUI/scrollMail/1\ngone MailUI/scrollMail/1 25";
        File.WriteAllText(tour, File.ReadAllText(Path.Combine(GameRun.Tours, "new-account.tour")) + letter);
        await AssertEnds(Start("--headless", "--debug", "--tour", tour, "--shots", folder), exitCode: 0);
    }

    [Theory, InlineData("", "存档文件已损坏", 0), InlineData("\"Version\":900}", "更新的游戏版本", 1)]
    public async Task Trouble_with_the_saved_game_is_said_on_the_start_screen(string saved, string sentence, int exitCode)
    {
        File.WriteAllBytes(Path.Combine(Directory.CreateDirectory(Path.Combine(folder, "server")).FullName, "realm.json"),
            SavedGame.Seal(Encoding.UTF8.GetBytes(saved)));
        Assert.Contains(sentence, await AssertSaysAtStart(sentence, exitCode));
    }

    [Theory, InlineData("ver"), InlineData("sounds.bundle"), InlineData("Config.bytes")]
    public async Task A_folder_that_was_copied_in_part_is_said_on_the_start_screen_and_on_the_console(string lastFile)
    {
        Assert.SkipWhen(OperatingSystem.IsWindows(), "links need rights there");
        CopyProgram();
        var content = Directory.CreateDirectory(Path.Combine(programFolder, "content")).FullName;
        if (lastFile != "ver") Link(ContentFixture.Folder, content);
        File.Delete(Path.Combine(content, lastFile));
        File.WriteAllText(Path.Combine(content, lastFile), "");

        Assert.Contains(lastFile, await AssertSaysAtStart("游戏文件不全，请重新复制或解压整个文件夹。", exitCode: 1));
        await AssertRefuses(Start("--server"), $"\"{lastFile}\" is missing or damaged");
    }

    /// <summary>The window needs some of them for its first picture, and none may stay open without one. Others are needed only much later.</summary>
    [Theory, InlineData("Yunfan.Server"), InlineData("Yunfan.Rules"), InlineData("SkiaSharp.HarfBuzz")]
    public async Task A_library_that_is_missing_is_named_and_ends_the_game(string library)
    {
        Assert.SkipWhen(OperatingSystem.IsWindows(), "links need rights there");
        CopyProgram();
        File.Delete(Path.Combine(programFolder, library + ".dll"));
        string tour = Path.Combine(folder, "start.tour");
        File.WriteAllText(tour, "wait LoginNewUI 1");
        string said = await AssertEnds(Start("--headless", "--tour", tour, "--shots", folder), exitCode: 1);
        Assert.Contains(library, said);
        Assert.Matches("(?i)copy or unpack .* again", said);
    }

    /// <summary>Outside the build, whose content it would find.</summary>
    void CopyProgram()
    {
        var copy = Directory.CreateDirectory(Path.Combine(folder, "program")).FullName;
        Link(programFolder, copy);
        // .NET looks beside the file that a link leads to.
        foreach (var name in new[] { "Yunfan", "Yunfan.dll" })
        {
            File.Delete(Path.Combine(copy, name));
            File.Copy(Path.Combine(programFolder, name), Path.Combine(copy, name));
        }
        programFolder = copy;
    }

    static void Link(string from, string to)
    {
        foreach (var path in Directory.GetFileSystemEntries(from)) File.CreateSymbolicLink(Path.Combine(to, Path.GetFileName(path)), path);
    }

    /// <summary>Returns what the console says besides.</summary>
    async Task<string> AssertSaysAtStart(string sentence, int exitCode, params string[] options)
    {
        string tour = Path.Combine(folder, "notice.tour"), shots = Path.Combine(ContentFixture.Folder, "..", "pictures");
        File.WriteAllText(tour, $"wait Panel/Ok 60\ntext Panel/Content {sentence}\nshot notice-{sentence}\nclick Panel/Ok\nwait LoginNewUI 60");
        string said = await AssertEnds(Start(["--headless", "--tour", tour, "--shots", shots, .. options]), exitCode);
        Assert.DoesNotContain("Tour:", said);
        return said;
    }
}
