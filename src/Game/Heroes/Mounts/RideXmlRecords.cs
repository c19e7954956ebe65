using System.Xml.Linq;

namespace Yunfan.Game;

// Records of an earlier design of mounts. No config holds such elements.

public record RidePortVo(int id, int openLevel, int addValue)
{
    public static RidePortVo fromXml(XElement node) => new(node.Read("id", 0), node.Read("openLevel", 0), node.Read("addValue", 0));
}

public record RideTmpVo(int tmpId, string name, int needPatch, int quality, int resolveItem, int resolveValue)
{
    public static RideTmpVo FromElem(XElement node) => new(
        node.Read("id", 0), node.Read("name", ""), node.Read("needPatch", 0), node.Read("quality", 0), node.Read("resolveItem", 0),
        node.Read("resolveValue", 0));
}
