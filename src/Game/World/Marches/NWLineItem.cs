using System.Numerics;

namespace Yunfan.Game;

/// <summary>The way of a march: a row of small arrows that run towards the end of the leg. However long, it is one quad.</summary>
public sealed class NWLineItem : Graphic, ISorted
{
    static Texture arrows;

    /// <summary>One arrow, pointing up.</summary>
    public Sprite Sprite;

    /// <summary>In units of the map: the row's width, from one arrow to the next, and how far they run in a second.</summary>
    public float Width = .5f, Step = 1, Speed = 1;
    public Color OwnColor, AllyColor, StrangerColor;

    Vector2 from, to;

    public string SortingLayer { get; set; } = "Default";
    public int SortingOrder { get; set; }

    public void SetData(NWLineVo line)
    {
        (from, to) = line.Leg;
        Color = line.pSelfLine ? OwnColor : line.pCampID == CampModel.Instance.pSelfCampID ? AllyColor : StrangerColor;
        SortingOrder = NWConfig.Instance.pBasicConfigVo.pSortLineInfo.pLine;
        if (arrows is not { Alive: true }) arrows = SeaLayer.Cut(Sprite);
    }

    public override void Draw(Brush brush)
    {
        float length = Vector2.Distance(from, to);
        if (length == 0) return;
        var side = new Vector2(from.Y - to.Y, to.X - from.X) / length * Width / 2;
        // It keeps to the right: the arrows of two that sail the same way against each other would make crosses.
        var (start, end) = (from - side * 2, to - side * 2);
        float shift = (float)(Clock.Now * Speed / Step % 1) * arrows.Height;
        brush.Use(brush.FromWorld);
        brush.Quad(arrows, start + side, end + side, end - side, start - side, 0, shift, arrows.Width, shift + length / Step * arrows.Height, Color,
            Color);
    }
}
