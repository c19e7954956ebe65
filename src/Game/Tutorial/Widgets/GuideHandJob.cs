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
/// The words beside the hand. They lie below it, for a button belongs to what is above; where there is no room, above all of that. From there
/// they give way to what the page shows. A step may say otherwise. They never leave the screen.
/// </summary>
public sealed class GuidePops : Component
{
    const float Margin = 12, Widest = 440, AroundText = 150, BelowFinger = 112, Aside = 120, Reach = 360, Step = 12, WayAbove = 100;

    /// <summary>Above right, above left, below left, below right.</summary>
    static readonly Vector2[] _defaultPopListPosOffset = [new(120, 190), new(-120, 190), new(-120, -200), new(120, -200)];

    public Label text;

    ClearPlace place;
    TableGuideHelp row;

    public void Show(TableGuideHelp step)
    {
        (row, place) = (step, new());
        (text.Text, text.Align) = (StrParser.Unescape(step.hintMessage), (TextAlign)step.popAlignType);
        Box.Size = Box.Size with { X = MathF.Min(text.PreferredWidth + AroundText, Widest) };      // it covers no more of the page than it must
    }

    /// <param name="finger">Where the hand's finger ends.</param>
    /// <param name="subject">What the words are about.</param>
    public void Place(Vector2 finger, Node subject)
    {
        var room = UIManager.Instance.mUIRoot.Box.Size / 2 - Box.Size / 2 - new Vector2(Margin);
        var offset = GuideTipVo.Pair(row.popOffset);
        Node.Position = new(row.popMode > 0 ? Fit(finger + _defaultPopListPosOffset.ElementAtOrDefault(row.popMode - 1))
            : place.Find(Box.Size, subject, Places()), 0);

        IEnumerable<(Vector2, float)> Places()
        {
            float usual = finger.X - MathF.CopySign(Aside, finger.X);
            float top = subject.ToWorld(subject.Box?.Max ?? default).Y;
            float below = finger.Y - BelowFinger - Box.Height / 2, above = MathF.Max(top, finger.Y) + Margin + Box.Height / 2;
            for (float aside = -Reach; aside <= Reach; aside += 5 * Step)
                for (float way = 0; way <= Reach; way += Step)
                {
                    float cost = way + MathF.Abs(aside) / 2;
                    yield return (Fit(new(usual + aside, below - way)), below - way >= -room.Y ? cost : float.MaxValue);
                    yield return (Fit(new(usual + aside, above + way)), cost + WayAbove);
                }
        }

        Vector2 Fit(Vector2 middle) => Vector2.Clamp(middle + offset, -room, room);
    }
}

public sealed record Guide_HeadPopVo(int pHeadId, string pText, Vector2 pPos, Vector2 pSize)
{
    public static readonly Vector2 UsualSize = new(600, 130);
}

/// <summary>A face with a few words. Who shows it owns it: only he, or COUNT for anybody, hides it.</summary>
public sealed class Guide_HeadPop : Component
{
    const float Margin = 12, Step = 12;

    public Image _head;
    public Label _text;
    public Node _tsfCtrl;

    ClearPlace place;
    E_SystemID _systemID = E_SystemID.COUNT;
    Vector2 usual;

    public bool pIsShow => _tsfCtrl.Active;
    /// <summary>The upper edge of the words, from the middle of the screen.</summary>
    public float Top => _tsfCtrl.ToWorld(_tsfCtrl.Box.Max).Y;

    public void Show(E_SystemID systemID, Guide_HeadPopVo vo)
    {
        _systemID = systemID;
        _head.Sprite = SpriteManager.GetGuideHelp($"headPop_head{vo.pHeadId}");
        _text.Text = StrParser.Unescape(vo.pText);
        (_tsfCtrl.Position, _tsfCtrl.Box.Size, usual, place) = (new(vo.pPos, 0), vo.pSize, vo.pPos, new());
        Node.Active = _tsfCtrl.Active = true;
    }

    /// <summary>Moves up or down from the usual place where the page needs it.</summary>
    public void Place()
    {
        float room = (UIManager.Instance.mUIRoot.Box.Height - _tsfCtrl.Box.Height) / 2 - Margin;
        _tsfCtrl.Position = new(place.Find(_tsfCtrl.Box.Size, null, Places()), 0);

        IEnumerable<(Vector2, float)> Places()
        {
            for (float y = -room; y <= room; y += Step) yield return (usual with { Y = y }, MathF.Abs(y - usual.Y));
        }
    }

    public void Hide(E_SystemID systemID)
    {
        if (systemID == _systemID || systemID == E_SystemID.COUNT) _tsfCtrl.Active = false;
    }
}
