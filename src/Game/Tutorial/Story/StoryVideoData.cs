using System.Xml.Linq;

namespace Yunfan.Game;

/// <summary>The story film of the tutorial: what it plays, how long, and from when on it can be left.</summary>
public sealed record StoryVideoData(int pBGSound, string pVideoName, float pVideoTime, float pCanSkipTime)
{
    /// <summary>Null when the guide's settings know of no film.</summary>
    public static StoryVideoData FromXml(XElement guide) => guide?.Element("PlayGuide")?.Element("StoryVideo") is not { } node ? null
        : new(XmlUtil.Read(node, "bgSound", 0), XmlUtil.Read(node, "videoName", ""), XmlUtil.Read(node, "videoTime", 0f),
            XmlUtil.Read(node, "canSkipTime", 0f));
}
