namespace Yunfan.Game;

/// <summary>A caption.</summary>
public class TipKeyHelper : Component
{
    public Image img;
    public Label textKey;

    public void SetKeyData(string text) => Write(textKey, text);
    public string GetKeyData() => textKey ? textKey.Text : "";

    protected static void Write(Label label, string text)
    {
        if (label) label.Text = text;
    }

    protected static void Show(Component part, bool on)
    {
        if (part) part.Node.Active = on;
    }
}

/// <summary>A caption and its value.</summary>
public class TipKeyValueHelper : TipKeyHelper
{
    public Image img2;
    public Label textValue;

    public void SetData(string key, string value)
    {
        SetKeyData(key);
        SetValueData(value);
    }

    public void SetValueData(string text) => Write(textValue, text);
    public void SetValueActive(bool on) => Show(textValue, on);
    public string GetValueData() => textValue ? textValue.Text : "";
}

/// <summary>A caption, its value, and by how much that will grow.</summary>
public sealed class TipKeyValueUpHelper : TipKeyValueHelper
{
    public Label textUp;

    public void SetUpData(string text) => Write(textUp, text);
    public void SetUpActive(bool on) => Show(textUp, on);
}

/// <summary>Some captions in a fixed order.</summary>
public sealed class TipKeyHelperListCtrl : Component
{
    public TipKeyHelper[] _tipKeyList = [];

    public TipKeyHelper[] GetTipKeyList() => _tipKeyList;
}
