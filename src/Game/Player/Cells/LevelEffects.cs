namespace Yunfan.Game;

/// <summary>The effect of a new level. It removes itself.</summary>
public sealed class UpSucc : Component
{
    public float m_time = 2;

    protected override void OnFrame()
    {
        if ((m_time -= Clock.Delta) <= 0) Node.Destroy();
    }
}

/// <summary>The title of a stage: after a moment its ground comes in, and then its words.</summary>
public sealed class StageInfoUIHelper : Component
{
    const float Pause = .3f;

    public Animator titleParent, title;

    protected override void OnFirstFrame()
    {
        titleParent.Node.Active = title.Enabled = false;
        Tween.Sequence().Wait(Pause).Then(() => Play(titleParent)).Wait(titleParent.LengthOf(titleParent.StartState)).Then(() => Play(title))
            .SetOwner(this);
    }

    static void Play(Animator part)
    {
        part.Node.Active = part.Enabled = true;
        part.Play(part.StartState);
    }
}
