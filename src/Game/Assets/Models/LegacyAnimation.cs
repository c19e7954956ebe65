namespace Yunfan.Game;

/// <summary>
/// For an animator that is a mere list of clips, without a state of its own to begin with. The clip that plays already goes on, at its new
/// speed; one that the list does not have changes nothing.
/// </summary>
public sealed class LegacyAnimation(Animator animator) : StatechartAnimation(animator)
{
    public override void Play(string name, WrapMode wrapMode = WrapMode.ClampForever, float speed = 1, float normalizedTime = 0)
    {
        var clip = GetAnimClipName(name);
        if (!IsContain(clip)) return;
        if (animator.State == clip && (animator.ClipOf(clip).Loop || !IsFinished())) SetAnimSpeed(speed);
        else base.Play(name, wrapMode, speed, normalizedTime);
    }
}
