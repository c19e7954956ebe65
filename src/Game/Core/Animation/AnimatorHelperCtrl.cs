namespace Yunfan.Game;

/// <summary>Plays clips by name for those who tune them, and logs the events that come.</summary>
public class AnimatorHelperCtrl : Component
{
    public string[] GetAnimationClipNames() => Get<Animator>() is { } animator ? [.. animator.Table.Select(c => c.Name)] : null;

    public void PlayAnimation(string name)
    {
        if (string.IsNullOrEmpty(name)) return;
        Get<Animator>()?.Play(name);
        if (Get<AnimationDelegate>() is { } events) events.animationDelegateEnum = static type =>
            ZOLogger.Log(E_ZOLogType.others, "动画回调触发：{0}: {1}", (int)type, type);
    }
}
