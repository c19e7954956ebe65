using System.Reflection;
using System.Text.RegularExpressions;
using System.Xml;
using System.Xml.Linq;
using Table;
using Yunfan.Game;
using Yunfan.Rules;

namespace Yunfan.ContentBuild;

/// <summary>
/// XML configs have to be well-formed, a long number in one is a resource, an item or a curve, and what tables ask of them is there.
/// </summary>
static partial class ConfigCheck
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

        var ids = documents.Values.SelectMany(d => d.Descendants()).Where(e => e.Attribute("id") != null)
            .ToLookup(e => e.Name.LocalName, e => e.Attribute("id").Value);
        var curves = ids["Curve"].ToHashSet();
        foreach (var (file, document) in documents)
            foreach (var attribute in document.Descendants().Attributes())
                if (int.TryParse(attribute.Value, out int id) && id >= FirstId && !set.Has<TableResource>(id) && !set.Has<TableItems>(id)
                    && !curves.Contains(attribute.Value))
                    problems.Add(new(file, ((IXmlLineInfo)attribute).LineNumber, $"{attribute.Name} {id} is no resource, item or curve"));

        foreach (var table in set.Tables)
            for (int column = 0; column < table.Layout.Columns.Length; column++)
                if (table.Layout.Columns[column].Field.GetCustomAttribute<InConfigAttribute>() is { } named)
                    Follow(set, table, column, named.Element, [.. ids[named.Element]]);

        const string Heroes = "configs/Heroes.xml";
        if (documents.TryGetValue(Heroes, out var heroes) && !HeroCheck.TeamsOpenAsOnServer(heroes, set))
            problems.Add(new(Heroes, 1, "the needLevel of a team is not the level of its function in RuleFunction"));
        Agree("configs/Alliance.xml", "Gift", "dailyGetMaxCount", AllianceRules.NormalGiftsADay);
        Agree("configs/Login.xml", "CreateRole", "nameMaxLength", NameRules.MaxLength);
        Agree("configs/Ladder.xml", "Pvp", "turnTime", LadderRules.TurnSeconds);
        Agree("configs/Ladder.xml", "Formation", "id", [.. LadderRules.Formations]);

        // What the server goes by stands in the rules, and in a config for the client.
        void Agree(string file, string element, string attribute, params int[] server)
        {
            if (!documents.TryGetValue(file, out var document)) return;
            var client = document.Descendants(element).ToList();
            if (client.Select(e => e.Read(attribute, 0)).SequenceEqual(server)) return;
            int line = client.Count > 0 ? ((IXmlLineInfo)client[0]).LineNumber : 1;
            problems.Add(new(file, line, $"{attribute} of {element} is not the server's {string.Join(' ', server)}"));
        }
    }

    static void Follow(TableSet set, BuiltTable table, int column, string element, HashSet<string> known)
    {
        for (int row = 0; row < table.Count; row++)
            foreach (Match id in Number().Matches(table.Cell(row, column)))
                if (id.Value != "0" && !known.Contains(id.Value))
                    set.Report(table, row, $"{table.Layout.Columns[column].Name}: there is no {element} {id} in any config");
    }

    [GeneratedRegex(@"\d+")] private static partial Regex Number();
}
