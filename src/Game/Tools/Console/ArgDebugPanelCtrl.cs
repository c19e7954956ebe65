using System.Globalization;

namespace Yunfan.Game;

/// <summary>A value of a page that testers may tune. Whoever registered it hears of changes by EVENT_GM_ARG_DEBUG_VAL_UPDATE.</summary>
public sealed class ArgDebugValueVo(string uiName, string label, string key, object value, float min, float max)
{
    public string pLabel => label;

    /// <summary>An int, a float or a bool.</summary>
    public object pValue { get; private set; } = value;

    public float pMin { get; set; } = min;
    public float pMax { get; set; } = max;

    public void Update(object to) => EventManager.TriggerEvent(EventName.EVENT_GM_ARG_DEBUG_VAL_UPDATE, uiName, key, pValue = to);
}

public class ArgDebugPanelView : UIViewBase
{
    public Label textCurFocusUI;
    public Node objEmpty;
    public ExpandTipsCircularScrollView list;
}

/// <summary>Shows the values that are registered for the page in focus. Registering works whether or not the panel exists.</summary>
public sealed class ArgDebugPanelCtrl : GMToolPanelBase
{
    static readonly Dictionary<string, List<ArgDebugValueVo>> _dataDic = [];

    List<ArgDebugValueVo> _curDataList = [];

    ArgDebugPanelView view => field ??= Node.View<ArgDebugPanelView>();

    // A range is widened to hold its value.
    public static void AddDebugCtrl(string uiName, string label, string key, int min, int max, int val) =>
        ValuesOf(uiName).Add(new(uiName, label, key, val, Math.Min(min, val), Math.Max(max, val)));

    public static void AddDebugCtrl(string uiName, string label, string key, float min, float max, float val) =>
        ValuesOf(uiName).Add(new(uiName, label, key, val, Math.Min(min, val), Math.Max(max, val)));

    public static void AddDebugCtrl(string uiName, string label, string key, bool val) => ValuesOf(uiName).Add(new(uiName, label, key, val, 0, 0));
    public static void ClearDebugCtrl(string uiName) => _dataDic.Remove(uiName);

    static List<ArgDebugValueVo> ValuesOf(string uiName) => _dataDic.TryGetValue(uiName, out var values) ? values : _dataDic[uiName] = [];

    protected override void OnCreated()
    {
        view.list.Init((cell, n) => cell.Get<ArgDebugValueItem>().SetData(_curDataList[n - 1]));
        listeners.On(EventName.EVENT_UIPAGE_FOCUS_CHANGE, OnUIFocusChange);
    }

    public override bool SetPanelShow(bool bShow)
    {
        if (!base.SetPanelShow(bShow)) return false;
        OnUIFocusChange();
        return true;
    }

    void OnUIFocusChange()
    {
        if (!IsPanelShow) return;
        view.textCurFocusUI.Text = UIManager.Instance.GetCurrentFocusPageName();
        _curDataList = [.. _dataDic.GetValueOrDefault(view.textCurFocusUI.Text, [])];
        view.objEmpty.Active = _curDataList.Count == 0;
        view.list.ShowList(_curDataList.Count);
    }
}

/// <summary>A number with its slider and bounds, or a switch.</summary>
public sealed class ArgDebugValueItem : Component
{
    public Label _textLabel, _textVal;
    public Node _objNumber;
    public TextInput _inputMin, _inputMax;
    public Slider _slider;
    public Toggle _toggle;

    public void SetData(ArgDebugValueVo data)
    {
        // Filling the row tells nobody.
        (_inputMin.ValueChanged, _inputMax.ValueChanged, _slider.ValueChanged) = (null, null, null);
        _textLabel.Text = data.pLabel;
        (_toggle.Node.Active, _objNumber.Active) = (data.pValue is bool, data.pValue is not bool);
        _toggle.Show(data.pValue is true);
        _toggle.ValueChanged = on => data.Update(on);
        if (data.pValue is bool) return;

        bool isWhole = data.pValue is int;
        string Format(float number) => number.ToString(isWhole ? "f0" : "f2", CultureInfo.InvariantCulture);
        (_slider.WholeNumbers, _slider.Min, _slider.Max) = (isWhole, data.pMin, data.pMax);
        _slider.Set(Convert.ToSingle(data.pValue));
        (_inputMin.Text, _inputMax.Text, _textVal.Text) = (Format(data.pMin), Format(data.pMax), Format(_slider.Value));
        _inputMin.TakeNumber(min => _slider.Min = data.pMin = min);
        _inputMax.TakeNumber(max => _slider.Max = data.pMax = max);
        _slider.ValueChanged = number =>
        {
            data.Update(isWhole ? (object)(int)number : number);
            _textVal.Text = Format(number);
        };
    }
}
