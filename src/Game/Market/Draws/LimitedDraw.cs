namespace Yunfan.Game;

/// <summary>One of the two draws that run as activities, each in four rounds. The panel and "draw again" both buy through it.</summary>
public sealed record LimitedDraw(
    E_Market_BusinessType Business, DrawPack Pack, ActivityId[] Rounds, Func<bool, (int Item, int Count)> Price, Func<int, Sprite> Picture)
{
    public static readonly LimitedDraw Heroes = new(E_Market_BusinessType.LimitPerson, DrawPack.LimitedHeroes,
        LimitedDraws.Heroes, LimitedDraws.HeroPrice, SpriteManager.GetActivityPersonBg);

    public static readonly LimitedDraw Decorations = new(E_Market_BusinessType.DecBuilding, DrawPack.Decorations,
        LimitedDraws.Decorations, LimitedDraws.DecorationPrice, SpriteManager.GetActivitySceneryBg);

    static readonly LimitedDraw[] both = [Heroes, Decorations];

    public static LimitedDraw Of(ActivityId id) => Array.Find(both, draw => draw.Rounds.Contains(id));
    public static LimitedDraw Of(E_Market_BusinessType business) => Array.Find(both, draw => draw.Business == business);

    /// <summary>The first round that is open, or null.</summary>
    public ActivityId? Running => Array.FindIndex(Rounds, ActivityModel.Instance.isOpenActivity) is >= 0 and var place ? Rounds[place] : null;

    /// <summary>True when the request went out.</summary>
    public bool Draw(bool ten)
    {
        var (item, count) = Price(ten);
        bool canPay = item == MoneyItems.Diamonds ? OwnedPrice.CanPayOrShowSource((item, count)) : MarketTips.HasOrOfferBulk(item, count, ten);
        if (!canPay || Running is not { } round) return false;
        ActivitySystem.Instance.SendReceive(round, ten ? LimitedDraws.Ten : LimitedDraws.One);
        return true;
    }
}
