using System.Numerics;

namespace Yunfan.Game;

/// <summary>The hand that points at its node's place.</summary>
public sealed class GuideHandJob : Component
{
    /// <summary>Up and Down say where the finger points, the others where the hand lies.</summary>
    public enum E_HandMode { Hide = 0, BEGIN = 2, Up = 2, Down = 3, HandLeftTop = 4, HandRightTop = 5, HandRightBottom = 6, HandLeftBottom = 7 }

    static readonly float[] turns = [0, 180, -135, 135, 30, -30];

    public Node hand, _objHandLockEffect;

    public void SetTarget(E_HandMode handMode, bool bLockEffect)
    {
        int pose = handMode - E_HandMode.BEGIN;
        hand.Active = pose >= 0 && pose < turns.Length;
        hand.LocalRotation = turns.ElementAtOrDefault(pose);
        _objHandLockEffect.Active = bLockEffect;
    }
}

/// <summary>
/// The words beside the hand. They lie below it, for a button belongs to what is above; where there is no room, above all of that. A step may
/// say otherwise. They never leave the screen.
/// </summary>
public sealed class GuidePops : Component
{
    const float Margin = 12, Widest = 440, AroundText = 150, BelowFinger = 112, Aside = 120;

    /// <summary>Above right, above left, below left, below right.</summary>
    static readonly Vector2[] _defaultPopListPosOffset = [new(120, 190), new(-120, 190), new(-120, -200), new(120, -200)];

    public Label text;

    TableGuideHelp row;

    public void Show(TableGuideHelp step)
    {
        row = step;
        (text.Text, text.Align) = (StrParser.Unescape(step.hintMessage), (TextAlign)step.popAlignType);
        Box.Size = Box.Size with { X = MathF.Min(text.PreferredWidth + AroundText, Widest) };      // it covers no more of the page than it must
    }

    /// <param name="finger">Where the hand's finger ends.</param>
    /// <param name="top">The upper edge of what the words are about.</param>
    public void Place(Vector2 finger, float top)
    {
        var room = UIManager.Instance.mUIRoot.Box.Size / 2 - Box.Size / 2 - new Vector2(Margin);
        float below = finger.Y - BelowFinger - Box.Height / 2, above = MathF.Max(top, finger.Y) + Margin + Box.Height / 2;
        var place = row.popMode > 0 ? finger + _defaultPopListPosOffset.ElementAtOrDefault(row.popMode - 1)
            : new(finger.X - MathF.CopySign(Aside, finger.X), below >= -room.Y ? below : above);
        Node.Position = new(Vector2.Clamp(place + GuideTipVo.Pair(row.popOffset), -room, room), 0);
    }
}

public sealed record Guide_HeadPopVo(int pHeadId, string pText, Vector2 pPos, Vector2 pSize)
{
    public static readonly Vector2 UsualSize = new(600, 130);
}

/// <summary>A face with a few words. Who shows it owns it: only he, or COUNT for anybody, hides it.</summary>
public sealed class Guide_HeadPop : Component
{
    public Image _head;
    public Label _text;
    public Node _tsfCtrl;

    E_SystemID _systemID = E_SystemID.COUNT;

    public bool pIsShow => _tsfCtrl.Active;
    /// <summary>The upper edge of the words, from the middle of the screen.</summary>
    public float Top => _tsfCtrl.ToWorld(_tsfCtrl.Box.Max).Y;

    public void Show(E_SystemID systemID, Guide_HeadPopVo vo)
    {
        _systemID = systemID;
        _head.Sprite = SpriteManager.GetGuideHelp($"headPop_head{vo.pHeadId}");
        _text.Text = StrParser.Unescape(vo.pText);
        (_tsfCtrl.Position, _tsfCtrl.Box.Size) = (new(vo.pPos, 0), vo.pSize);
        Node.Active = _tsfCtrl.Active = true;
    }

    public void Hide(E_SystemID systemID)
    {
        if (systemID == _systemID || systemID == E_SystemID.COUNT) _tsfCtrl.Active = false;
    }
}
