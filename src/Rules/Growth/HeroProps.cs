using Google.Protobuf;

namespace Yunfan.Rules;

/// <summary>A hero's attributes while they are added up. Rates are in hundredths of a percent.</summary>
public sealed class HeroProps
{
    public const int Count = (int)TablePersonPropTypeEnum.COUNT;

    readonly long[] values = new long[Count];

    public long this[TablePersonPropTypeEnum attribute]
    {
        get => values[(int)attribute];
        set => values[(int)attribute] = value;
    }

    public long Attack => this[TablePersonPropTypeEnum.attack];
    public long Hp => this[TablePersonPropTypeEnum.hp];
    public int Power => HeroRules.Power(Attack, Hp);

    public void Add(long attack, long hp)
    {
        this[TablePersonPropTypeEnum.attack] += attack;
        this[TablePersonPropTypeEnum.hp] += hp;
    }

    /// <summary>Adds attributes by their numbers, as <see cref="ItemList"/> reads them from a table.</summary>
    public void Add(IEnumerable<(int Attribute, long Value)> attributes)
    {
        foreach (var (attribute, value) in attributes) values[attribute] += value;
    }

    // The message has attribute n in its field n + 1, so its wire form spares us two lists of 53 names.

    public void Add(save_fight_data data)
    {
        using var input = new CodedInputStream(data.ToByteArray());
        while (input.ReadTag() is not 0 and uint tag)
        {
            int attribute = WireFormat.GetTagFieldNumber(tag) - 1;
            long value = input.ReadInt64();
            if (attribute < Count) values[attribute] += value;
        }
    }

    public save_fight_data ToMessage()
    {
        using var bytes = new MemoryStream();
        using var output = new CodedOutputStream(bytes, bufferSize: 256, leaveOpen: true);
        for (int attribute = 0; attribute < Count; attribute++)
        {
            output.WriteTag(attribute + 1, WireFormat.WireType.Varint);
            output.WriteInt64(values[attribute]);
        }
        output.Flush();
        return save_fight_data.Parser.ParseFrom(bytes.ToArray());
    }
}
