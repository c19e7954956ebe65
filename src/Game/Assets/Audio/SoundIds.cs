namespace Yunfan.Game;

/// <summary>The sounds that several features play. A sound of one page is named in that page.</summary>
static class SoundIds
{
    public const int Coin = 72, Click = 73, Fanfare = 89, Refused = 6202, PageOpen = 6203, PageClose = 6204, Notice = 6205, Reward = 6206;
}
