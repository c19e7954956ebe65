namespace Yunfan.Game;

/// <summary>The texts of content/words that several pages show. A text of one page is named in that page.</summary>
static class WordIds
{
    // Message boxes
    public const int QuestionTitle = 31300005, Yes = 10009508, No = 10009509, Understood = 10009510;

    // Why something cannot be bought. The first two read the same.
    public const int TooLittleMoney = 10000043, TooLittleCurrency = 10200004, TooFewDiamonds = 10200006;
    public const int BuyLimitReached = 10200016, SoldOut = 30700005;

    // Why a team cannot set out
    public const int TeamIsFull = 50000106, TeamTooWeak = 31200037, TakeStrongerTeam = 31200049, NoTriesLeft = 31200045;

    public const int Level = 10009507, TopLevel = 10000017, ThatIsYou = 10009513, ComingSoon = 10900001;
}
