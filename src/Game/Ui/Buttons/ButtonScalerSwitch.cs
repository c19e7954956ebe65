namespace Yunfan.Game;

/// <summary>A button with several looks, of which exactly one shows: off and on, mostly.</summary>
public sealed class ButtonScalerSwitch : ButtonScaler
{
    public Node[] objSwitchList = [];
    public Label[] _textList = [];

    public int switchIndex { get; private set; } = -1;

    public void SetSwitchIndex(int index)
    {
        if (objSwitchList.Length == 0) return;
        switchIndex = Math.Clamp(index, 0, objSwitchList.Length - 1);
        for (int i = 0; i < objSwitchList.Length; i++)
            if (objSwitchList[i]) objSwitchList[i].Active = i == switchIndex;
    }

    public Label GetTextByIndex(int index) => (uint)index < _textList.Length ? _textList[index] : null;

    public void SetStringToText(string text, int index)
    {
        if (GetTextByIndex(index) is { } label) label.Text = text;
    }

    public void SetStringToAllText(string text)
    {
        foreach (var label in _textList)
            if (label) label.Text = text;
    }
}
