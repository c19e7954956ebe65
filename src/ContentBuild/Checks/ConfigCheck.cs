using System.Xml;
using System.Xml.Linq;
using Table;

namespace Yunfan.ContentBuild;

/// <summary>XML configs have to be well-formed, and a long number in one is a resource, an item or a curve.</summary>
static class ConfigCheck
{
    /// <summary>Ids of resources and curves begin here, those of items that configs name as well; no time, size or order comes near.</summary>
    const int FirstId = 100000;

    public static void Run(string sourceFolder, TableSet set, List<Problem> problems)
    {
        var documents = new Dictionary<string, XDocument>();
        foreach (var path in TableBuilder.Files(sourceFolder, "configs", "*.xml"))
        {
            var file = "configs/" + Path.GetFileName(path);
            try { documents.Add(file, XDocument.Load(path, LoadOptions.SetLineInfo)); }
            catch (XmlException e) { problems.Add(new(file, e.LineNumber, e.Message)); }
        }

        var curves = documents.Values.SelectMany(d => d.Descendants("Curve")).Select(c => (string)c.Attribute("id")).ToHashSet();
        foreach (var (file, document) in documents)
            foreach (var attribute in document.Descendants().Attributes())
                if (int.TryParse(attribute.Value, out int id) && id >= FirstId && !set.Has<TableResource>(id) && !set.Has<TableItems>(id)
                    && !curves.Contains(attribute.Value))
                    problems.Add(new(file, ((IXmlLineInfo)attribute).LineNumber, $"{attribute.Name} {id} is no resource, item or curve"));
    }
}
