using System.Globalization;

namespace Yunfan.Desktop;

/// <summary>What the command line asks for.</summary>
sealed record Options
{
    public const string Help = """
        Options:
          --data FOLDER    keep settings, downloads and the city there
          --server         run the local server alone
          --port N         the local server's port (7003, if that is free)
          --connect N      play against the server on this port of the machine; a second player needs his own --data
          --debug          show the testers' tools; the server takes their commands
          --tour FILE      play by this script in the window, then close; several are played in turn
          --headless       with --tour: without a window
          --shots FOLDER   where a tour's pictures go (artifacts/shots)
          --no-update      don't ask for new content
        """;

    public string Data { get; private set; }
    public bool Server { get; private set; }
    /// <summary>Null for the usual one.</summary>
    public int? Port { get; private set; }
    public int Connect { get; private set; }
    public bool Debug { get; private set; }
    public List<string> Tours { get; } = [];
    public bool Headless { get; private set; }
    public string Shots { get; private set; } = Path.Combine("artifacts", "shots");
    public bool Update { get; private set; } = true;

    /// <summary>Null, with a message on the console, when the words make no sense.</summary>
    public static Options Parse(string[] args)
    {
        var o = new Options();
        for (int i = 0; i < args.Length; i++)
        {
            string word = args[i];
            switch (word)
            {
                case "--server": o.Server = true; break;
                case "--debug": o.Debug = true; break;
                case "--headless": o.Headless = true; break;
                case "--no-update": o.Update = false; break;
                case "--data" when i + 1 < args.Length: o.Data = args[++i]; break;
                case "--tour" when i + 1 < args.Length: o.Tours.Add(args[++i]); break;
                case "--shots" when i + 1 < args.Length: o.Shots = args[++i]; break;
                case "--port" when PortNumber(out int port): o.Port = port; break;
                case "--connect" when PortNumber(out int port): o.Connect = port; break;
                case "--help" or "-h":
                    Console.WriteLine(Help);
                    return null;
                default:
                    Console.Error.WriteLine($"What does '{word}' mean here?\n\n{Help}");
                    return null;
            }

            bool PortNumber(out int number)
            {
                number = 0;
                return i + 1 < args.Length && int.TryParse(args[++i], CultureInfo.InvariantCulture, out number)
                    && number is >= 0 and <= ushort.MaxValue;
            }
        }
        return o;
    }
}
