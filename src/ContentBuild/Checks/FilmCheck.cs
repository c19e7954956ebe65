using System.Xml;
using System.Xml.Linq;
using Yunfan.Art;

namespace Yunfan.ContentBuild;

/// <summary>The films that XML configs name are drawn.</summary>
static class FilmCheck
{
    [Rule]
    public static void Run(Content content)
    {
        foreach (var path in TableBuilder.Files(content.Folders.Sources, "configs", "*.xml"))
            foreach (var name in XDocument.Load(path, LoadOptions.SetLineInfo).Descendants().Attributes("videoName"))
                if (!Film.All.Any(film => film.Name == name.Value))
                    content.Problems.Add(new("configs/" + Path.GetFileName(path), ((IXmlLineInfo)name).LineNumber,
                        $"nobody draws the film {name.Value}"));
    }
}
