using System.Numerics;

namespace Yunfan.Game;

// Parts of a building menu in another shape. No layout shows them: the player's build menu is in City/Menu.

/// <summary>Gives way under the finger, for things that are no buttons.</summary>
public sealed class MainUIButtonHelper : Component, IPointerDown, IPointerUp
{
    public Vector3 pressedScale = new(.85f, .85f, 1);
    public float transDuration = .1f;

    Vector3 _initScale;

    protected override void OnFirstFrame() => _initScale = Node.LocalScale;

    public void OnPointerDown(PointerEvent e) => Node.ScaleTo(_initScale * pressedScale, transDuration);
    public void OnPointerUp(PointerEvent e) => Node.ScaleTo(_initScale, transDuration);
}

/// <summary>A card that is wider while it is selected.</summary>
public sealed class MainUITabCardCtrl : Component
{
    const float SelectedWidth = 126, IconShift = 14;

    public Node icon;

    Vector2 _initSize;
    Vector3 _initIconPos;

    public void Init()
    {
        (_initSize, _initIconPos) = (Box.Size, icon.LocalPosition);
        SetSelect(false);
    }

    public void SetSelect(bool selected)
    {
        Box.Size = selected ? _initSize with { X = SelectedWidth } : _initSize;
        icon.LocalPosition = selected ? _initIconPos + new Vector3(IconShift, 0, 0) : _initIconPos;
    }
}

/// <summary>One entry of a wheel of buildings.</summary>
public sealed class MainUILunPanMenuCtrl : Component
{
    const int FirstName = 60100105;

    public Node imgSelect, redPoint;
    public Label redPointNum, buildingName;
    public ButtonScaler touchMask;

    string _defName = "";

    public int Index { get; private set; }

    public void Init(Action<int> callback, int index)
    {
        (Index, _defName) = (index, WordConfig.GetText(FirstName + index));
        touchMask.onClick = () => callback?.Invoke(index);
    }

    public void Select(bool selected)
    {
        imgSelect.Active = selected;
        buildingName.Text = selected ? $"<color=#FFB141><size=26>{_defName}</size></color>" : $"<color=#FFFFFF><size=24>{_defName}</size></color>";
    }

    /// <summary>The point has a number when there is one to tell.</summary>
    public void SetRedPointVisible(bool visible, int num)
    {
        redPoint.Active = visible;
        redPointNum.Node.Active = num >= 1;
        redPointNum.Text = num.ToString();
    }
}

/// <summary>A tab of buildings or of roads: its mark shows while it is selected.</summary>
public sealed class BuildingTabCtrl : Component
{
    public Node selectImg;

    public void Select(bool selected) => selectImg.Active = selected;
}

/// <summary>A tip that names a building.</summary>
public sealed class BuildingTipDetailsCtrl : Component
{
    public Label tipTitle;

    public void Show() => Node.Active = true;
    public void Hide() => Node.Active = false;
    public void SetData(TableBuilding building) => tipTitle.Text = building.buildingName;
    public void SetData(TableBuildingLevel level) => SetData(TableDataManager.GetById<TableBuilding>(level.id));
}
