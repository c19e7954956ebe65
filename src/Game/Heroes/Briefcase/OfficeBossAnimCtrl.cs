namespace Yunfan.Game;

/// <summary>Lets a figure idle, and dance after every tenth round of idling. Its clips report their ends here.</summary>
public sealed class OfficeBossAnimCtrl : Component
{
    const int IdleRoundsBeforeDance = 10;

    public string idleState = "idle", danceState = "cheer";

    int idleRounds;
    bool keepsIdling;

    public bool isDance { get; private set; }

    /// <summary>It then dances only when told to.</summary>
    public void PlayIdleAnim()
    {
        keepsIdling = true;
        Play(dance: false);
    }

    public void PlayDanceAnim() => Play(dance: true);

    public void IdleComplete()
    {
        if (++idleRounds < IdleRoundsBeforeDance || keepsIdling) return;
        idleRounds = 0;
        Play(dance: true);
    }

    public void DanceComplete() => Play(dance: false);

    public void Reset() => (idleRounds, keepsIdling) = (0, false);

    void Play(bool dance)
    {
        isDance = dance;
        Get<Animator>().Play(dance ? danceState : idleState);
    }
}
