using System.Xml.Linq;

namespace Yunfan.Game;

/// <summary>Finds the XML configs. A row that leads nowhere, or a file that is no XML, is a mistake in the content and ends the start.</summary>
public static class XmlConfigHelper
{
    /// <summary>While the configs are reloaded: the folder in which an author has changed them.</summary>
    static string sources;

    /// <summary>Takes up what has changed in this folder while the game runs. A file that is no XML is logged, and changes nothing.</summary>
    public static void Reload(string folder)
    {
        sources = folder;
        try
        {
            GameLogic.Instance.OnReloadConfig();
            EventManager.TriggerEvent(EventName.EVENT_RELOAD_CONFIG);
        }
        finally { sources = null; }
    }

    /// <summary>False when the resource table has no such row: the record then keeps its defaults.</summary>
    public static bool LoadXml(int resID_, XmlBasicConfigVo basicConfigVo_)
    {
        if (LoadRoot(resID_) is not { } root) return false;
        basicConfigVo_.FromXml(root);
        return true;
    }

    public static void LoadXml(string path_, XmlBasicConfigVo basicConfigVo_) => basicConfigVo_.FromXml(LoadRoot(path_));

    /// <summary>The root element, for those who read the document themselves.</summary>
    public static XElement LoadRoot(int resID_) => TableDataManager.GetById<TableResource>(resID_) is { } row ? LoadRoot(row.path) : null;

    public static XElement LoadRoot(string path_)
    {
        try { return XDocument.Parse(TextOf(path_)).Root; }
        catch (System.Xml.XmlException e) { throw new InvalidDataException($"{path_}: {e.Message}", e); }
    }

    static string TextOf(string path) => sources != null ? File.ReadAllText(Path.Combine(sources, Path.GetFileName(path)))
        : AssetSystem.Instance.LoadAsset<TextAsset>(path)?.text ?? throw new FileNotFoundException($"There is no config {path}");
}
