using System.Xml;
using System.Xml.Linq;

namespace Yunfan.Game;

/// <summary>Where one deployment reports to, and its ids with the crash and analytics services.</summary>
public sealed record OperationCfg(
    int id, string name, string statistics, string mireloStatistics, string activateAPP, string touTiaoStatistics, string buglyID, string insightID)
{
    public static OperationCfg FromXml(XElement entry)
    {
        string Text(string name) => entry.Element(name)?.Value ?? "";
        return new((int?)entry.Element("id") ?? -1, Text("name"), Text("statistics"), Text("mireloStatistics"), Text("activateAPP"),
            Text("touTiaoStatistics"), Text("buglyID"), Text("insightID"));
    }
}

/// <summary>The deployments of Operation.xml, which lies beside the build's config. One without an entry reports nowhere.</summary>
public static class OperationXmlConfig
{
    const string FileName = "Operation.xml";

    static readonly Dictionary<int, OperationCfg> entries = [];

    public static int OperationType { get; private set; } = 2;

    static OperationCfg Current => entries.GetValueOrDefault(OperationType);

    /// <summary>A file that is missing or broken is logged: the game does without statistics.</summary>
    public static void Load(int operationType)
    {
        OperationType = operationType;
        try
        {
            var list = XDocument.Parse(FileHelper.ReadFile(Path.Combine(App.ContentPath, FileName))).Elements("OperationList");
            foreach (var entry in list.Elements("Operation").Select(OperationCfg.FromXml)) entries[entry.id] = entry;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or XmlException or FormatException or OverflowException)
        {
            Log.Error(e, FileName);
        }
    }

    public static string GetStatisticsPath() => Current?.statistics ?? "";
    public static string GetMireloStatisticsPath() => Current?.mireloStatistics ?? "";
    public static string GetActivateAPPPath() => Current?.activateAPP ?? "";
    public static string GetTouTiaoStatisticsPath() => Current?.touTiaoStatistics ?? "";
    public static string GetBuylyID() => string.IsNullOrWhiteSpace(Current?.buglyID) ? GameAndroidSDK.CrashReportId(true) : Current.buglyID;
    public static string GetInsightID() => string.IsNullOrWhiteSpace(Current?.insightID) ? "debug-appid" : Current.insightID;
}
