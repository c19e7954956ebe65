using System.Xml.Linq;

namespace Yunfan.Game;

/// <summary>Finds the XML configs. A row that leads nowhere, or a file that is no XML, is a mistake in the content and ends the start.</summary>
public static class XmlConfigHelper
{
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
        var asset = AssetSystem.Instance.LoadAsset<TextAsset>(path_) ?? throw new FileNotFoundException($"There is no config {path_}");
        try { return XDocument.Parse(asset.text).Root; }
        catch (System.Xml.XmlException e) { throw new InvalidDataException($"{path_}: {e.Message}", e); }
    }
}
