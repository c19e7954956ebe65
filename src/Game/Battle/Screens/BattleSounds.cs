namespace Yunfan.Game;

/// <summary>The sounds of a battle that no effect and no table row carries.</summary>
static class BattleSounds
{
    public const int BossComes = 67, SkillReady = 32021, HeroDown = 6001, NewWave = 6002, Aim = 6003, Star = 6004;

    public static void Play(int soundID) => AudioManager.Instance.PlayEvent(soundID);
}
