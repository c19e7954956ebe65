namespace Yunfan.Game;

/// <summary>
/// A row of stars: some lit, the others dark. For heroes every five levels change the colour: yellow stars, red ones, then crowns.
/// </summary>
public sealed class MiscStars : Component
{
    public enum E_StarTypeNew { None = 0, Yellow = 1, Red = 2, Crown = 3 }

    const int StarsPerColour = 5;

    /// <summary>Makes this many places by itself, as wide as <see cref="slotSize"/>, when the lists are empty.</summary>
    public int slots;
    public float slotSize = 30;
    /// <summary>The places share the width of the node instead, however large it is.</summary>
    public bool sharesWidth;

    public List<Image> dark_stars = [], light_stars = [], red_stars = [], crown_stars = [];
    /// <summary>Grounds behind the whole row, for stars and for crowns.</summary>
    public Node bg_stars, bg_crowns;

    int _maxStar = -1;

    public int currentStar { get; private set; }

    protected override void OnCreated() => Prepare();

    void Prepare()
    {
        if (_maxStar >= 0) return;
        if (slots > 0 && light_stars.Count == 0) MakePlaces(slots);
        _maxStar = Math.Max(dark_stars.Count, light_stars.Count);
    }

    void MakePlaces(int count)
    {
        Make(dark_stars, "star_off");
        Make(light_stars, "star_on");
        Make(red_stars, "star_red");
        Make(crown_stars, "star_crown");

        void Make(List<Image> stars, string sprite)
        {
            while (stars.Count < count)
            {
                var node = new Node($"{sprite}{stars.Count + 1}", Node);
                if (stars.Count > 0) node.SiblingIndex = stars[^1].Node.SiblingIndex + 1;
                var image = node.Add<Image>();
                (image.Sprite, image.PreserveAspect, image.RaycastTarget) = (Sprite.Find("Common/" + sprite), true, false);
                node.Active = sprite == "star_off";
                stars.Add(image);
            }
            foreach (var (slot, star) in stars.Index()) Place(star.Node.AddBox(), slot, count);
        }
    }

    void Place(Box star, int slot, int count)
    {
        const float Overlap = .15f, Step = .92f;
        float size = slotSize * Math.Min(1, (float)slots / count);
        if (!sharesWidth) star.Hang(new(.5f), new((slot - (count - 1) / 2f) * size * Step, 0), new(size * 1.2f));
        else (star.AnchorMin, star.AnchorMax, star.SizeDelta) = (new((slot - Overlap) / count, 0), new((slot + 1 + Overlap) / count, 1), default);
    }

    /// <summary>
    /// How many places the row has. Fewer than <see cref="slots"/> stand in its middle, and more are smaller: the row stays as wide.
    /// </summary>
    public void SetMaxStar(int maxStar)
    {
        Prepare();
        if (slots > 0) MakePlaces(maxStar);
        for (int i = 0; i < dark_stars.Count; i++) Show(dark_stars, i, i < maxStar);
        for (int i = 0; i < light_stars.Count; i++) Show(light_stars, i, i < maxStar);
        _maxStar = maxStar;
    }

    /// <summary>How many of them are lit.</summary>
    public void SetStar(int star)
    {
        Prepare();
        currentStar = Math.Clamp(star, 0, _maxStar);
        for (int i = 0; i < dark_stars.Count; i++)
            if (dark_stars[i]) dark_stars[i].Enabled = i >= star;
        for (int i = 0; i < light_stars.Count; i++)
        {
            if (!light_stars[i]) continue;
            if (slots > 0) Show(light_stars, i, i < _maxStar);
            light_stars[i].Enabled = i < star;
        }
    }

    /// <summary>Shows a hero's star level, 0 to 15.</summary>
    public void SetPersonStar(int star)
    {
        Prepare();
        foreach (var list in new[] { light_stars, red_stars, crown_stars })
            for (int i = 0; i < list.Count; i++) Show(list, i, false);
        var (tier, count) = ((star - 1) / StarsPerColour, (star - 1) % StarsPerColour + 1);
        var shown = tier switch { 0 => light_stars, 1 => red_stars, 2 => crown_stars, _ => null };
        if (shown == null) return;
        if (bg_stars) bg_stars.Active = tier < 2;
        if (bg_crowns) bg_crowns.Active = tier == 2;
        for (int i = 0; i < count && i < shown.Count; i++) Show(shown, i, true);
    }

    /// <summary>The stars of the level that <see cref="SetPersonStar"/> shows, first to last.</summary>
    public List<Node> PersonStars =>
        [.. light_stars.Concat(red_stars).Concat(crown_stars).Where(star => star && star.Node.Active).Select(star => star.Node)];

    static void Show(List<Image> list, int i, bool on)
    {
        if (list[i]) list[i].Node.Active = on;
    }
}
