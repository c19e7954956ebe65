namespace Yunfan.Server;

/// <summary>How a local server is set up. The defaults are those of the program people run.</summary>
public record ServerOptions
{
    /// <summary>Port of all three ends; 0 takes a free one.</summary>
    public int Port { get; init; } = 7003;

    /// <summary>Folder of the players' state file; without one the players live as long as the server.</summary>
    public string DataFolder { get; init; }

    /// <summary>Folder whose files are served as content updates.</summary>
    public string UpdateFolder { get; init; }

    /// <summary>Accepts GM commands.</summary>
    public bool Debug { get; init; }

    public int Seed { get; init; } = Environment.TickCount;
    public ServerClock Clock { get; init; } = new();
    public Action<string> Log { get; init; } = Console.WriteLine;

    /// <summary>Hears of the server's own faults, besides the log: a handler that failed, a request that nothing answers.</summary>
    public Action<string> Fault { get; init; }

    public string Notice { get; init; } = """
        欢迎来到云帆岛纪！
        升起风帆，建设属于您的海岛之城。

        【新岛主礼包】
        钻石、航海包和改名卡都备好了，礼包码写在“礼物”里。

        【结伴出海】
        点头像，在“推广码”里填写 JIEBAN，领一份见面礼。

        【岛上近况】
        钟楼又开始报时了，码头的信箱也修好了。

        祝一路顺风！
        """;

    /// <summary>Gift codes in capitals, with their items as "item|count,item|count". Each player may use each once.</summary>
    public IReadOnlyDictionary<string, string> GiftCodes { get; init; } = new Dictionary<string, string>
    {
        // The notice at login tells them to everybody.
        ["YUNFAN"] = "102|200,101067|1,101070|1",
        ["HAIFENG"] = "112|2,101023|3,132|1",
    };

    /// <summary>Promotion codes of the publisher, in the same form. The notice tells this one, too.</summary>
    public IReadOnlyDictionary<string, string> PromotionCodes { get; init; } = new Dictionary<string, string> { ["JIEBAN"] = "101041|2" };

    public IReadOnlyList<ServerEntry> Servers { get; init; } = [new(1, "云帆湾"), new(2, "听潮港", IsNew: true)];
}

/// <summary>One line of the server list. Players have a role of their own on each.</summary>
public record ServerEntry(int Id, string Name, bool IsOpen = true, bool IsBusy = false, bool IsNew = false);
