using System.Globalization;
using System.Text.RegularExpressions;
using System.Xml;
using System.Xml.Linq;

namespace Yunfan.ContentBuild;

/// <summary>A misspelt setting of an XML config, or a value that cannot be read, would be passed over, and the default would hold.</summary>
static partial class ConfigNameCheck
{
    /// <summary>They belong to the files' form, though nothing goes by them.</summary>
    static readonly string[] idle = ["FirstHintDrag", "isDown", "lineSpacing"];

    /// <summary>They are there for who reads the file.</summary>
    static readonly string[] labels = ["name", "desc"];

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
                foreach (var attribute in element.Attributes())
                {
                    Check(attribute.Name.LocalName, attribute);
                    bool isRead = Value().IsMatch(attribute.Value) && !labels.Contains(attribute.Name.LocalName);
                    if (isRead && !attribute.Value.Split(',').All(CanBeRead))
                        Report(attribute, $"{attribute} holds neither numbers nor a name that code knows");
                }
            }

            bool CanBeRead(string value) =>
                value is [>= 'A', ..] ? known.Contains(value) : double.TryParse(value, CultureInfo.InvariantCulture, out _);

            void Check(string name, IXmlLineInfo place)
            {
                // "role0" is read as "role" with a number.
                if (!known.Contains(name) && !known.Contains(name.TrimEnd([.. "0123456789"]))) Report(place, $"no code asks for {name}");
            }

            void Report(IXmlLineInfo place, string text) => content.Problems.Add(new("configs/" + Path.GetFileName(path), place.LineNumber, text));
        }
    }

    [GeneratedRegex(@"\w+")]
    private static partial Regex Word();

    /// <summary>No colour, and no text for the player.</summary>
    [GeneratedRegex("^[-.]?[0-9A-Za-z][!-~]*$")]
    private static partial Regex Value();
}
