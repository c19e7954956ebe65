using System.Numerics;

namespace Yunfan.Game;

/// <summary>The ship of a march, with its owner's name or, for the player's own, the time that is left.</summary>
public sealed class NWShipItem : Component
{
    /// <summary>Ships are drawn on five courses, and mirrored to the left: they lean into theirs by this share of what is missing.</summary>
    const float Lean = .3f;
    const int Courses = 8, LastDrawn = 4;
    const float NameFadeTime = .15f;

    public ButtonScaler _tapArea;
    public SpriteRenderer _picture;
    public Node _tsfEffectPoint;
    public Label _textName;
    public Image _imgCamp;
    public CanvasGroup _names;

    readonly TimeLeftText timeLeft = new();
    NWLineVo _data;
    Node _objEffect;

    protected override void OnCreated() => _tapArea.onClick = () => EventManager.TriggerEvent(EventName.EVENT_NWORLD_CLICK_SHIP, _data.pLineID);

    public void SetData(MapView map, NWLineVo line)
    {
        var order = NWConfig.Instance.pBasicConfigVo.pSortLineInfo;
        _data = line;
        _tapArea.SetBindMapDragCtrl(map.pMapDragCtrl);
        _picture.SortingOrder = order.pShip;
        map.Keep(ref _objEffect, line.pVehicle.effectResID, _tsfEffectPoint, order.pShipEffect);
        Steer(line.Leg.To - line.Leg.From);
        SetUIInfo(line);
    }

    void SetUIInfo(NWLineVo line)
    {
        timeLeft.Forget();
        (_textName.Text, _textName.Color) = line.pSelfLine ? ("", UIColors.GoldLight) : (line.OwnerName ?? "", Color.White);
        _imgCamp.Node.Active = !line.pSelfLine && line.OwnerName != null;
        if (_imgCamp.Node.Active) _imgCamp.Sprite = CampinfoCtrl.Crest(line.pCampID);
    }

    void Steer(Vector2 course)
    {
        float degree = float.RadiansToDegrees(MathF.Atan2(course.Y, course.X));
        RotationHelper.CalEightRotation(degree, out int eighth, out float rest);
        _picture.FlipX = eighth > LastDrawn;
        _picture.Sprite = WorldPictures.Ship(_data.pVehicle, _picture.FlipX ? Courses - eighth : eighth);
        _picture.Node.LocalRotation = Lean * rest;
        _tsfEffectPoint.LocalRotation = degree - 90;
    }

    public void Tick(Vector2 place)
    {
        Node.LocalPosition = new(place, 0);
        if (_data.pSelfLine) timeLeft.Show(_textName, _data.pEndTime);
    }

    /// <summary>Its name gives way to those that have their places already.</summary>
    public void KeepNameOff(MapNames others)
    {
        float step = Clock.Delta / NameFadeTime;
        _names.Alpha = Math.Clamp(_names.Alpha + (others.TakePlace(_names.Node) ? step : -step), 0, 1);
    }
}
