namespace Yunfan.Game;

/// <summary>Measures that a page's code takes from its layout. The text says what they mean.</summary>
public sealed class InfoHintFloatListCtrl : Component
{
    public string _textDesc = "";
    public float[] _floatValueList = [];

    public float[] pFloatValueList => _floatValueList;
}

/// <summary>The same for whole numbers.</summary>
public sealed class InfoHintIntListCtrl : Component
{
    public string _textDesc = "";
    public int[] _intValueList = [];

    public int[] pIntValueList => _intValueList;
}
