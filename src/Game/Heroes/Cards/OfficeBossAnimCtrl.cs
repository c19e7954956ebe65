namespace Yunfan.Game;

/// <summary>Lets a figure idle, and dance after every tenth round of idling.</summary>
public sealed class OfficeBossAnimCtrl : Component
{
    const int IdleRoundsBeforeDance = 10;

    Animator body;
    int idleRounds, roundsSeen;
    bool keepsIdling;

    public bool isDance { get; private set; }

    protected override void OnCreated() => body = Get<Animator>();
    protected override void OnActivated() => (isDance, roundsSeen) = (false, 0);      // his clips begin anew

    /// <summary>It then dances only when told to.</summary>
    public void PlayIdleAnim()
    {
        keepsIdling = true;
        Play(dance: false);
    }

    public void PlayDanceAnim() => Play(dance: true);

    protected override void OnFrame()
    {
        int rounds = (int)body.NormalizedTime;
        if (rounds <= roundsSeen) return;
        roundsSeen = rounds;
        if (isDance) DanceComplete();
        else IdleComplete();
    }

    void IdleComplete()
    {
        if (++idleRounds < IdleRoundsBeforeDance || keepsIdling) return;
        idleRounds = 0;
        Play(dance: true);
    }

    void DanceComplete() => Play(dance: false);

    public void Reset() => (idleRounds, keepsIdling) = (0, false);

    void Play(bool dance)
    {
        (isDance, roundsSeen) = (dance, 0);
        body.Play(dance ? "cheer" : "idle");
    }
}
