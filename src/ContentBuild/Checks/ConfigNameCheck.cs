using System.Xml;
using System.Xml.Linq;

namespace Yunfan.ContentBuild;

/// <summary>A misspelt setting of an XML config would be passed over, and its default would hold.</summary>
static class ConfigNameCheck
{
    /// <summary>They belong to the files' form, though nothing goes by them.</summary>
    static readonly string[] idle = ["FirstHintDrag", "isDown", "lineSpacing"];

    [Rule]
    public static void Run(Content content)
    {
        var known = new HashSet<string>(idle);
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
                if (known.Contains(name)) return;
                // "role0" is read as "role" with a number.
                if (content.Code.Any(file => file.Text.Contains(name.TrimEnd([.. "0123456789"])))) known.Add(name);
                else content.Problems.Add(new("configs/" + Path.GetFileName(path), place.LineNumber, $"no code asks for {name}"));
            }
        }
    }
}
