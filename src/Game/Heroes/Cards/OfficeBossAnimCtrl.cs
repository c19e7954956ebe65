namespace Yunfan.Game;

/// <summary>Lets a figure idle, and dance after every tenth round of idling.</summary>
public sealed class OfficeBossAnimCtrl : Component
{
    const int IdleRoundsBeforeDance = 10;
    const string DanceClip = "cheer";

    Animator body;
    int idleRounds, roundsSeen;
    bool keepsIdling;

    public bool isDance => body.State == DanceClip;

    protected override void OnCreated() => body = Get<Animator>();
    protected override void OnActivated() => roundsSeen = (int)body.NormalizedTime;      // his clips may have begun anew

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
        roundsSeen = 0;
        body.Play(dance ? DanceClip : "idle");
    }
}
