using System.Numerics;
using static ProtocPacket.E_RichManEventType;

namespace Yunfan.Game;

/// <summary>A square of the path, with the marker of its kind.</summary>
public sealed class GridPathCtrl : Component
{
    public const int Order = -10;
    const int FirstMarker = 320201, CoinResource = 320100;
    const float Side = 4.15f, Thickness = .45f, MarkerSize = 2.6f;

    /// <summary>The marker stands a little behind the middle, so that the figure is in front of it.</summary>
    static readonly Vector3 behind = new(.15f, 0, 0);

    BoardPatch top;
    BoardPiece marker;
    RichManGoldCoin goldCoin;

    public Vector3 Pos { get; private set; }
    public E_RichManEventType RichManEventType { get; private set; }

    /// <summary>Null on a plain square.</summary>
    public RichManGridEventCtrl EventCtrl { get; private set; }

    /// <param name="heading">In degrees; its arrow points that way.</param>
    public void Lay(Vector3 place, float heading, E_RichManEventType kind)
    {
        (Pos, RichManEventType) = (place, kind);
        if (kind != EventTypeNone)
        {
            marker = BoardPiece.Create(Node, place + behind, MarkerSize);
            EventCtrl = marker.Carry<RichManGridEventCtrl>(FirstMarker + (int)kind);
        }
        var tone = EventCtrl ? EventCtrl.Tone : UIColors.Paper;
        var sprite = Sprite.Find("Dice/square");
        BoardPatch.Lay(Node, sprite, place - new Vector3(0, Thickness, 0), new(Side), tone * new Color(150, 130, 150), Order - 1, heading);
        top = BoardPatch.Lay(Node, sprite, place, new(Side), tone, Order, heading);
    }

    /// <summary>Raises or lowers the square's top, and the marker with it.</summary>
    public Tween DOMoveY(float height, float seconds) => Tween.To(() => top.Place.Y, SetHeight, height, seconds, Ease.Linear).SetOwner(this);

    void SetHeight(float height)
    {
        top.Place.Y = height;
        if (marker) marker.Place.Y = height;
    }

    /// <summary>The square has given what it had.</summary>
    public void UseUp()
    {
        if (EventCtrl) EventCtrl.GO.Active = false;
    }

    public void SetEff(bool active)
    {
        if (EventCtrl) EventCtrl.Eff.Active = active;
    }

    public void ShowMarker(bool shown)
    {
        if (EventCtrl) EventCtrl.Node.Active = shown;
    }

    public void PutCoin() => goldCoin = BoardPiece.Create(Node, Pos + behind, MarkerSize).Carry<RichManGoldCoin>(CoinResource);

    public void TakeCoin()
    {
        if (goldCoin) goldCoin.Die();
        goldCoin = null;
    }
}

/// <summary>The marker of a kind of square: its picture, its highlight, and the square's colour.</summary>
public sealed class RichManGridEventCtrl : Component
{
    public Node GO, Eff;
    public Color Tone;
}

/// <summary>One of the rain's diamonds: it drops, hovers, and goes when the figure comes by.</summary>
public sealed class RichManGoldCoin : Component, IClipListener
{
    const string Dying = "RichManGoldCoin_die";

    public void Die() => Get<Animator>().Play(Dying);

    public void OnAnimation(int number)
    {
        if (Get<Animator>().State == Dying) Node.GetInParents<BoardPiece>().Node.Destroy();
        else Get<Animator>().Play("RichManGoldCoin_idle");
    }
}

/// <summary>The cage that falls over the figure while the road is closed.</summary>
public sealed class RichManPrison : Component, IClipListener
{
    public Action OnAnimEndBack;

    public void OnAnimation(int number) => OnAnimEndBack?.Invoke();
}
