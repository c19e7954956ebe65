using System.Xml;
using System.Xml.Linq;

namespace Yunfan.ContentBuild;

/// <summary>The pictures that XML configs name.</summary>
public static class ConfigPictures
{
    static readonly (string File, string Element, string Attribute, string Atlas)[] Places = [("HPChange.xml", "PrefixImg", "name", "HPChange")];

    [Rule]
    public static void Check(Content content)
    {
        foreach (var (file, element, attribute, atlas) in Places)
        {
            var path = Path.Combine(content.Folders.Sources, "configs", file);
            if (!File.Exists(path)) continue;
            foreach (var name in XDocument.Load(path, LoadOptions.SetLineInfo).Descendants(element).Attributes(attribute))
                if (name.Value != "" && !content.Want($"{atlas}/{name.Value}"))
                    content.Problems.Add(new("configs/" + file, ((IXmlLineInfo)name).LineNumber,
                        $"no picture {name.Value} can be drawn for the atlas {atlas}"));
        }
    }
}
