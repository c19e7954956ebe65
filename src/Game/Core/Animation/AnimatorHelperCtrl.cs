namespace Yunfan.Game;

/// <summary>Plays clips by name for those who tune them, and logs the events that come.</summary>
public class AnimatorHelperCtrl : Component
{
    public string[] GetAnimationClipNames() => Get<Animator>() is { } animator ? [.. animator.Table.Select(c => c.Name)] : null;

    public void PlayAnimation(string name)
    {
        if (string.IsNullOrEmpty(name) || Get<Animator>() is not { } animator) return;
        animator.Speed = 1;      // the page may have played it backwards
        animator.Play(name);
        if (Get<AnimationDelegate>() is not { } events) return;
        // Beside the page, which may wait for them.
        events.animationDelegateEnum -= LogEvent;
        events.animationDelegateEnum += LogEvent;
    }

    static void LogEvent(AnimationDelegate.AnimationType type) => ZOLogger.Log(E_ZOLogType.others, "动画回调触发：{0}: {1}", (int)type, type);
}
