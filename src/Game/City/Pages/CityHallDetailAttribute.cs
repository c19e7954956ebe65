namespace Yunfan.Game;

/// <summary>A value that the next level may raise.</summary>
public sealed class CityHallDetailAttribute : Component
{
    public Label _value, _nextvalue;
    public Node _arrow;

    public void SetData(int value, int nextValue)
    {
        bool rises = value != nextValue;
        (_value.Text, _nextvalue.Text) = (value.ToString(), nextValue.ToString());
        _arrow.Active = _value.Node.Active = rises;
    }
}
