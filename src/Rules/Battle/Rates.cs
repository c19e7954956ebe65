namespace Yunfan.Rules;

/// <summary>
/// What gear, passive skills, talents and buffs add to a fighter, by the attributes that the hero pages list: 0.1 is 10 % more. Immutable.
/// </summary>
public sealed class Rates
{
    const double TenThousandth = 0.0001;

    public static readonly Rates None = new();

    readonly double[] _rates = new double[(int)Prop.COUNT];

    public double this[Prop attribute] => _rates[(int)attribute];

    /// <summary>One of the five attributes that follow each other in the order of the colours.</summary>
    public double this[Prop green, int element] => _rates[(int)green + element - 1];

    public static Rates Of(Prop attribute, double rate)
    {
        var rates = new Rates();
        rates._rates[(int)attribute] = rate;
        return rates;
    }

    /// <summary>The rates of a hero. His record has a field for each attribute, in their order, counted from 1.</summary>
    public static Rates Of(save_fight_data data)
    {
        var rates = new Rates();
        for (int attribute = (int)Prop.AttRate; attribute < (int)Prop.COUNT; attribute++)
            rates._rates[attribute] = (long)save_fight_data.Descriptor.Fields[attribute + 1].Accessor.GetValue(data) * TenThousandth;
        return rates;
    }

    public Rates Plus(Rates other, int times = 1)
    {
        if (other == None || times == 0) return this;
        var sum = new Rates();
        for (int i = 0; i < _rates.Length; i++) sum._rates[i] = _rates[i] + other._rates[i] * times;
        return sum;
    }
}
