using System.Text.RegularExpressions;
using System.Xml;
using System.Xml.Linq;

namespace Yunfan.ContentBuild;

/// <summary>A misspelt setting of an XML config would be passed over, and its default would hold.</summary>
static partial class ConfigNameCheck
{
    /// <summary>They belong to the files' form, though nothing goes by them.</summary>
    static readonly string[] idle = ["FirstHintDrag", "isDown", "lineSpacing"];

    [Rule]
    public static void Run(Content content)
    {
        var known = content.Code.SelectMany(static file => Word().Matches(file.Text)).Select(static word => word.Value).Concat(idle).ToHashSet();
        foreach (var path in TableBuilder.Files(content.Folders.Sources, "configs", "*.xml"))
        {
            XElement root;
            try { root = XDocument.Load(path, LoadOptions.SetLineInfo).Root; }
            catch (XmlException) { continue; }      // ConfigCheck reports it
            foreach (var element in root.Descendants())
            {
                Check(element.Name.LocalName, element);
                foreach (var attribute in element.Attributes()) Check(attribute.Name.LocalName, attribute);
            }

            void Check(string name, IXmlLineInfo place)
            {
                // "role0" is read as "role" with a number.
                if (known.Contains(name) || known.Contains(name.TrimEnd([.. "0123456789"]))) return;
                content.Problems.Add(new("configs/" + Path.GetFileName(path), place.LineNumber, $"no code asks for {name}"));
            }
        }
    }

    [GeneratedRegex(@"\w+")]
    private static partial Regex Word();
}
