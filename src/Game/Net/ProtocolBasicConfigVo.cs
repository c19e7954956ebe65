using System.Xml.Linq;

namespace Yunfan.Game;

/// <summary>Names for ranges of command ids, for instance all of one feature.</summary>
public class ProtocolBasicConfigVo : XmlBasicConfigVo
{
    readonly List<ProtocolGroupVo> _groupVoList = [];
    readonly Dictionary<int, ProtocolGroupVo> _groupVoCacheDic = [];

    public override void FromXml(XElement node_)
    {
        base.FromXml(node_);
        _groupVoList.Clear();
        _groupVoCacheDic.Clear();
        foreach (var element in node_.Elements("ProtocolGroupList"))
        {
            var group = new ProtocolGroupVo();
            group.FromXml(element);
            _groupVoList.Add(group);
        }
    }

    /// <summary>The first group that a command belongs to, or null.</summary>
    public ProtocolGroupVo GetProtocolGroupVo(int cmd)
    {
        if (!_groupVoCacheDic.TryGetValue(cmd, out var group))
            _groupVoCacheDic[cmd] = group = _groupVoList.Find(g => g.IsThisGroup(cmd));
        return group;
    }

    public class ProtocolGroupVo : XmlBasicConfigVo
    {
        readonly List<(int Min, int Max)> _idRangeList = [];

        public string pName { get; private set; }

        public override void FromXml(XElement node_)
        {
            base.FromXml(node_);
            pName = node_.Read("name", (string)null);
            _idRangeList.Clear();
            int min = 0, max = 0;
            foreach (var range in node_.Elements("ID"))      // what one leaves out it takes from the one before
            {
                (min, max) = (range.Read("min", min), range.Read("max", max));
                _idRangeList.Add((min, max));
            }
        }

        public bool IsThisGroup(int cmd) => _idRangeList.Exists(range => range.Min <= cmd && cmd <= range.Max);
    }
}
