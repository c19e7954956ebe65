namespace Yunfan.Game;

/// <summary>One choice of a drop-down.</summary>
public sealed class SimpleDropDownTip : Component
{
    public ButtonScaler _btn;
    public Label _textTip;
    public List<Label> _textTipList = [];
    public List<Node> _objUnSelectList = [], _objSelectList = [];

    string _strTitle = "";

    public ButtonScaler btn => _btn ? _btn : _btn = Get<ButtonScaler>();
    public string pStrTitle => _textTip ? _textTip.Text : _strTitle;

    public void SetData(string title, ScrollRect scrollRect)
    {
        _strTitle = title;
        if (_textTip) _textTip.Text = title;
        foreach (var label in _textTipList)
            if (label) label.Text = title;
        if (btn) btn.baseScrollRect = scrollRect;
    }

    public void SetSelect(bool selected)
    {
        foreach (var node in _objUnSelectList) node.Active = !selected;
        foreach (var node in _objSelectList) node.Active = selected;
    }
}
