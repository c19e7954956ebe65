namespace Table;

/// <summary>
/// Says that a column holds ids of an XML config's elements: "Effect", "HPChange", "Curve". The content build follows them; 0 names nothing.
/// </summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class InConfigAttribute(string element) : Attribute
{
    public readonly string Element = element;
}
