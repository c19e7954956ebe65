namespace Yunfan.Game;

/// <summary>A pager with at most eight buttons, which slide along with the chosen page.</summary>
public sealed class GMToolPageTurning : Component
{
    const int MostButtons = 8, Before = 3;

    public ButtonScaler PageFirst, PageLast;

    /// <summary>Its first child is the template of the buttons.</summary>
    public Node PageBtnsParent;

    Action<int> CallBack;
    int PageCount;

    public int CurPageIndex { get; private set; }

    public void InitPageBtnList(int pageCount, Action<int> action)
    {
        (PageCount, CallBack) = (pageCount, action);
        PageFirst.onClick = () => Select(0);
        PageLast.onClick = () => Select(PageCount - 1);
        Select(0);
    }

    void Select(int page)
    {
        CallBack(CurPageIndex = page);
        int count = Math.Min(PageCount, MostButtons), first = Math.Clamp(page - Before, 0, PageCount - count);
        PageBtnsParent.ShowCopies<ButtonScaler>(count, (button, i) =>
        {
            button.Node.GetInChildren<Label>().Text = $"{first + i + 1}";
            (button.Available, button.onClick) = (first + i == page, () => Select(first + i));
        });
    }
}

/// <summary>Three numbers, aligned left, centre and right, roll to what is typed or to the pager's page.</summary>
public sealed class GMTool_TextNumberRollGrow : Component
{
    public TextNumberRollGrow[] numbers = [];
    public TextInput inputField;
    public ButtonScaler button;
    public GMToolPageTurning pager;

    protected override void OnFirstFrame()
    {
        button.onClick = () =>
        {
            if (inputField.Number() is { } number) Roll(number);
        };
        pager.InitPageBtnList(20, page => Roll(1000 * (page + 1)));
    }

    void Roll(int to)
    {
        foreach (var text in numbers) text.number = to;
    }
}

/// <summary>Moves its node along the spiral that its settings describe, for trying them.</summary>
public sealed class OneCircleItemTestCtrl : Component
{
    public Node _tsfBase;
    public float _baseDegree, _degree, _radius, _spiralStaticGainDis, _spiralOneLoopGainDis;

    /// <summary>Sets the degree.</summary>
    public Slider _slider;

    readonly OneCircleItemHelper _circleHelper = new();

    protected override void OnFrame()
    {
        if (!_tsfBase) return;
        if (_slider) _degree = _slider.Value;
        _circleHelper.SetBaseInfo(_baseDegree, new(_tsfBase.Position.X, _tsfBase.Position.Y));
        _circleHelper.SetAngle(_degree);
        _circleHelper.SetRadius(_radius);
        _circleHelper.SetSpiralStaticGainDis(_spiralStaticGainDis);
        _circleHelper.SetSpiralOneLoopGainDis(_spiralOneLoopGainDis);
        (Node.Position, Node.LocalRotation) = (new(_circleHelper.GetPos(), 0), _degree);
    }
}
