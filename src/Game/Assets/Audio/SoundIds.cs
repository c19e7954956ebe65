namespace Yunfan.Game;

/// <summary>The sounds that several features play. A sound of one page is named in that page.</summary>
static class SoundIds
{
    public const int Fanfare = 89;
}
