namespace Yunfan.Game;

/// <summary>A value that the next level may raise.</summary>
public sealed class CityHallDetailAttribute : Component
{
    /// <summary>The types of which the hall limits the level: works, shops and decorations.</summary>
    public static readonly int[] LevelLimits = [(int)BuildType.BuildProduct, (int)BuildType.BuildBusiness, (int)BuildType.BuildDec];

    /// <summary>Those of which it limits the number: works, shops, homes, landmarks, and all buildings together.</summary>
    public static readonly int[] CountLimits =
    [
        (int)BuildType.BuildProduct, (int)BuildType.BuildBusiness, (int)BuildType.BuildNone, (int)BuildType.BuildSymb, (int)BuildType.BuildMax,
    ];

    public Label _value, _nextvalue;
    public Node _arrow;

    public void SetData(int value, int nextValue)
    {
        bool rises = value != nextValue;
        (_value.Text, _nextvalue.Text) = (value.ToString(), nextValue.ToString());
        _arrow.Active = _value.Node.Active = rises;
    }
}
