using System.Diagnostics;

namespace Yunfan.Engine;

/// <summary>The program as its platform sees it.</summary>
public static class App
{
    /// <summary>Where everything goes that the program writes: settings, downloads, the local server's players.</summary>
    public static string DataPath = Path.Combine(UserFolder, "Yunfan");

    /// <summary>A new user may not have it yet, and unless told otherwise .NET then names none.</summary>
    static string UserFolder =>
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify);

    /// <summary>The content that came with the program.</summary>
    public static string ContentPath = Path.Combine(AppContext.BaseDirectory, "content");

    /// <summary>"Linux", "Windows" or "macOS".</summary>
    public static string Platform => OperatingSystem.IsWindows() ? "Windows" : OperatingSystem.IsMacOS() ? "macOS" : "Linux";

    public static int TargetFrameRate = 60;

    public static bool Quitting { get; private set; }
    /// <summary>Raised once, when the program ends.</summary>
    public static event Action Quitted;
    /// <summary>The window was minimised (true) or came back.</summary>
    public static event Action<bool> Paused;
    /// <summary>The window got or lost the keyboard.</summary>
    public static event Action<bool> Focused;

    public static void Quit()
    {
        if (Quitting) return;
        Quitting = true;
        Quitted.Raise(null);
        Store.Save();
    }

    public static void Pause(bool on) => Paused.Raise(null, on);
    public static void Focus(bool on) => Focused.Raise(null, on);

    /// <summary>Opens a web page in the system's browser. Anything but http and https is refused: addresses come from other players too.</summary>
    public static bool OpenUrl(string address)
    {
        if (!Uri.TryCreate(address, UriKind.Absolute, out var uri) || (uri.Scheme != "http" && uri.Scheme != "https"))
        {
            Log.Warn($"Not a web address: {address}");
            return false;
        }
        OpenPage(uri);
        return true;
    }

    /// <summary>What opens a web page; tests listen here.</summary>
    public static Action<Uri> OpenPage = uri =>
        Guard.Run("browser", () => Process.Start(new ProcessStartInfo(uri.AbsoluteUri) { UseShellExecute = true })?.Dispose());

    internal static void Reset()
    {
        Quitting = false;
        (Quitted, Paused, Focused) = (null, null, null);
    }
}
