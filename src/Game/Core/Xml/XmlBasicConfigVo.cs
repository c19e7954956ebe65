using System.Xml.Linq;

namespace Yunfan.Game;

/// <summary>
/// A feature's hand-written settings. Its fields begin with their defaults; <see cref="FromXml"/> picks each section by name and reads
/// its attributes with <see cref="XmlUtil.Read(XElement, string, float)"/>, giving the field's own value as the default. Public fields that
/// are marked with <see cref="XmlValueAttribute"/> are filled without a word.
/// </summary>
public abstract class XmlBasicConfigVo
{
    public virtual void FromXml(XElement node_) => XmlValueAttribute.Fill(this, node_);
}
