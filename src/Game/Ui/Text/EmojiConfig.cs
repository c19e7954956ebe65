using System.Globalization;
using System.Xml.Linq;

namespace Yunfan.Game;

/// <summary>How pictures stand in a text.</summary>
public static class EmojiConfig
{
    const string EMOJI_XML_RES_PATH = "TextAsset/Configure/Emoji.xml";

    static float? downOffset;

    /// <summary>How far they hang below the line, in sizes of the text.</summary>
    public static float DownOffset => downOffset ??= Read();

    static float Read()
    {
        var text = AssetSystem.Instance.LoadAsset<TextAsset>(EMOJI_XML_RES_PATH)?.text;
        var value = text == null ? null : XDocument.Parse(text).Root?.Element("Basic")?.Attribute("downOffset")?.Value;
        return float.TryParse(value, CultureInfo.InvariantCulture, out float offset) ? offset : 0;
    }
}
