using System.Net.Sockets;
using System.Reflection;
using System.Runtime.InteropServices;
using Yunfan.Engine;
using Yunfan.Game;
using Yunfan.Server;

namespace Yunfan.Desktop;

static class Program
{
    public const string Incomplete = "游戏文件不全，请重新复制或解压整个文件夹。";
    const string CopyAgain = "Is the game's whole folder here? If not, copy or unpack it again.";
    const string NoWindow = "无法打开游戏窗口。显卡需要支持 OpenGL 3.3，请更新显卡驱动后再试。";

    /// <summary>The program was started by a click on Windows, and nobody reads what it writes.</summary>
    static bool hasNoConsole;

    /// <summary>Uses nothing but .NET itself, so that it can still speak when a library beside the program is missing.</summary>
    static int Main(string[] args)
    {
        if (!args.Contains("--server")) CloseOwnConsole();
        try { return Run(args); }
        // A window that does not open, a library that is missing or cut off, a tour that cannot be read, or a folder that takes no pictures.
        catch (Exception e) when (e is PlatformNotSupportedException or IOException or UnauthorizedAccessException || LacksLibrary(e))
        {
            string why = LacksLibrary(e) ? Reason(e) : e.Message;
            Console.Error.WriteLine(why);
            if (LacksLibrary(e)) Console.Error.WriteLine(CopyAgain);
            if (hasNoConsole) ShowError($"{(e is PlatformNotSupportedException ? NoWindow : Incomplete)}\n\n{why}");
            return 1;
        }
    }

    /// <summary>Whether a library beside the program is missing or cut off, or one of the system that it needs.</summary>
    public static bool LacksLibrary(Exception e) => e.GetBaseException() switch
    {
        // A library is named without a path, any other file with its path.
        FileNotFoundException { FileName: var name } => !Path.IsPathRooted(name),
        var cause => cause is DllNotFoundException or BadImageFormatException or FileLoadException or ReflectionTypeLoadException,
    };

    /// <summary>The cause in a sentence: .NET repeats a missing library for each class that needs it.</summary>
    public static string Reason(Exception e) =>
        e.GetBaseException() is ReflectionTypeLoadException { LoaderExceptions: [{ } first, ..] } ? first.Message : e.GetBaseException().Message;

    static int Run(string[] args)
    {
        if (Options.Parse(args) is not { } options) return args is ["--help"] or ["-h"] ? 0 : 2;
        HttpClient.DefaultProxy = new OutwardProxy(HttpClient.DefaultProxy);
        if (options.Data != null) App.DataPath = Path.GetFullPath(options.Data);
        App.ContentPath = Path.Combine(build ?? AppContext.BaseDirectory, "content");
        Log.Written += (message, stack, level) =>
        {
            if (level != LogLevel.Log) Console.Error.WriteLine(stack == "" ? message : message + "\n" + stack);
        };

        using var end = new ManualResetEventSlim();
        using var signals = new StopSignals(options.Server ? end.Set : () => MainThread.Post(App.Quit));
        if (options.Server)
        {
            try
            {
                var alone = StartServer(options);
                Console.WriteLine($"The local server listens on port {alone.Port}; Ctrl+C ends it.");
                end.Wait();
                return Stop(alone) ? 0 : 1;
            }
            catch (Exception e) when (e is IOException or SaveException or InvalidDataException)
            {
                SayWhy(e);
                return 1;
            }
        }
        // The server starts and the client gets ready while the window opens.
        var server = Task.Run(() => StartServer(options));
        WarmUp.Start();
        int code = 1;
        try { code = Client.Run(options, server.GetAwaiter().GetResult); }
        finally
        {
            if (server is { IsCompletedSuccessfully: true, Result: { } local } && !Stop(local)) code = 1;
        }
        return code;
    }

    /// <summary>
    /// Windows opens a console for a program that is started by a click. It only stands in the way, and who closes it would end the game.
    /// </summary>
    static void CloseOwnConsole()
    {
        if (!OperatingSystem.IsWindows() || GetConsoleProcessList(new uint[2], 2) != 1) return;
        // Windows gives the console's handles to files that are opened later, and no message must be written into the saved game.
        if (!Console.IsOutputRedirected) Console.SetOut(TextWriter.Null);
        if (!Console.IsErrorRedirected) Console.SetError(TextWriter.Null);
        FreeConsole();
        hasNoConsole = true;
    }

    [DllImport("kernel32")]
    static extern uint GetConsoleProcessList(uint[] ids, uint count);

    [DllImport("kernel32")]
    static extern int FreeConsole();

    /// <summary>In a box of Windows, where the game has no window to say it in.</summary>
    static void ShowError(string text)
    {
        const uint ErrorIcon = 0x10;
        MessageBoxW(0, text, Client.Title, ErrorIcon);
    }

    [DllImport("user32", CharSet = CharSet.Unicode)]
    static extern int MessageBoxW(nint owner, string text, string title, uint kind);

    /// <summary>False when the last save has failed.</summary>
    static bool Stop(LocalServer server)
    {
        server.Dispose();
        if (server.Realm.SaveFailure is not { } why) return true;
        Console.Error.WriteLine($"The game could not be saved: {why}");
        return false;
    }

    /// <summary>The folder of the build that made the program, with its newest content; null when the program was taken to another place.</summary>
    static readonly string build = FindBuild();

    /// <summary>Where the content build publishes updates for the local server to offer; null where there is none.</summary>
    public static string UpdateFolder => build == null ? null : Path.Combine(build, "update");

    /// <summary>Null for the guest of another game's server.</summary>
    static LocalServer StartServer(Options options)
    {
        CheckLibraries();
        Versions.CheckPackage(App.ContentPath);
        if (options is { Connect: > 0, Server: false }) return null;
        Task.Run(LocalServer.WarmUp);
        TableFiles.LoadPackaged();
        var setUp = new ServerOptions
        {
            DataFolder = Path.Combine(App.DataPath, "server"),
            UpdateFolder = UpdateFolder,
            Debug = options.Debug,
            // Without a window the client moves it.
            Clock = options is { Headless: true, Server: false } ? new(standingAt: DateTime.UtcNow) : new(),
            // The game's log belongs to the main thread.
            Log = options.Server ? Console.WriteLine : line => MainThread.Post(() => Log.Info(line)),
        };
        if (options.Port is { } port) return new(setUp with { Port = port });
        try { return new(setUp); }
        // Another program has the usual port, or another user's game. Whether this game runs already, the lock of its saved game tells.
        catch (Exception e) when (!options.Server && e.GetBaseException() is SocketException)
        {
            var elsewhere = new LocalServer(setUp with { Port = 0 });
            Console.Error.WriteLine($"Port {setUp.Port} is taken. A second player joins this game by --connect {elsewhere.Port}.");
            return elsewhere;
        }
    }

    /// <summary>
    /// .NET looks for a library only when it is needed. Without one of those that answer a request the player would be sent to check his network.
    /// </summary>
    static void CheckLibraries()
    {
        var libraries = ((string)AppContext.GetData("TRUSTED_PLATFORM_ASSEMBLIES")).Split(Path.PathSeparator, StringSplitOptions.RemoveEmptyEntries);
        if (Array.Find(libraries, static path => new FileInfo(path) is not { Exists: true, Length: > 0 }) is { } missing)
            throw new InvalidDataException($"\"{Path.GetFileName(missing)}\" is missing or damaged");
    }

    public static void SayWhy(Exception e)
    {
        if (e is InvalidDataException)
        {
            Console.Error.WriteLine($"The game's files are not complete: {e.Message}. Copy or unpack its whole folder again.");
            return;
        }
        Console.Error.WriteLine($"The local server does not start: {Reason(e)}");
        if (LacksLibrary(e)) Console.Error.WriteLine(CopyAgain);
        else if (LocalServer.IsPortTaken(e))
            Console.Error.WriteLine("Choose another port by --port. If the game runs already, a second one needs its own --data folder, too.");
        else if (LocalServer.IsTaken(e)) Console.Error.WriteLine("The game runs already. A second one needs its own --data folder.");
    }

    static string FindBuild()
    {
        for (var folder = new DirectoryInfo(AppContext.BaseDirectory); folder != null; folder = folder.Parent)
        {
            var artifacts = Path.Combine(folder.FullName, "artifacts");
            if (File.Exists(Path.Combine(artifacts, "content", Versions.Filename))) return artifacts;
        }
        return null;
    }
}
