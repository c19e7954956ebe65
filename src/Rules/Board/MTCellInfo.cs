namespace Yunfan.Rules;

/// <summary>One cell's gem: its colour (0 = empty), its special kind, and the element effects that lie on it, effect n as bit n - 1.</summary>
public record struct MTCellInfo(int pElementID, E_Stone_Effect pSpecialType, long pElementEffect = 0)
{
    public const int MaxElementEffect = 31;

    public readonly bool IsRocket => pSpecialType is E_Stone_Effect.TypeColBomb or E_Stone_Effect.TypeRowBomb;

    public readonly void GetElementEffectList(List<int> outElementEffectList)
    {
        for (int effect = 1; effect <= MaxElementEffect; effect++)
            if ((pElementEffect >> (effect - 1) & 1) != 0) outElementEffectList?.Add(effect);
    }

    public void AddElementEffect(int effect)
    {
        if (effect is >= 1 and <= MaxElementEffect) pElementEffect |= 1L << (effect - 1);
    }

    public void RemoveElementEffect(int effect)
    {
        if (effect is >= 1 and <= MaxElementEffect) pElementEffect &= ~(1L << (effect - 1));
    }

    public readonly string GetStringInfo() => $"{pElementID}=={pSpecialType}";
}
