namespace Yunfan.Game;

/// <summary>One tab of the navigation: closed, open or selected, with what waits behind it.</summary>
public sealed class MainUIButtonCtrl : Component
{
    public Node notImgSelect, imgSelect, _Lock, ui_objRedPoint;
    public Label Text, GrayText, ui_objRedPointNum;
    public Image icon;

    public ButtonScaler btn => Get<ButtonScaler>();

    public void SetLockVisible(bool open)
    {
        if (_Lock) _Lock.Active = !open;
        if (Text) Text.Node.Active = open;
        if (GrayText) GrayText.Node.Active = !open;
        if (icon) icon.Material = open ? null : Material.Grayed;
    }

    /// <summary>The point has a number when there is one to tell.</summary>
    public void SetRedPoint(bool bEnable, int num = 0)
    {
        if (ui_objRedPoint) ui_objRedPoint.Active = bEnable;
        if (!ui_objRedPointNum) return;
        ui_objRedPointNum.Node.Active = num != 0;
        ui_objRedPointNum.Text = num.ToString();
    }

    public void SetSelect(bool selected)
    {
        if (imgSelect) imgSelect.Active = selected;
        if (notImgSelect) notImgSelect.Active = !selected;
    }
}
