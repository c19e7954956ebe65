namespace Yunfan.Game;

/// <summary>Answers questions about an animator's clips.</summary>
public class AnimatorHelper
{
    const float Missing = -122;
    readonly Dictionary<string, float> _clipTimeDic = [];
    Animator _animator;

    public void Init(Animator animator) => _animator = animator;

    /// <summary>
    /// Seconds of the first clip whose name contains the text. Without such a clip it is below 0, which sequences take for endless: a figure
    /// needs the clips that it is asked for.
    /// </summary>
    public float GetClipTime(string stateName)
    {
        if (!_animator) return 0;
        if (!_clipTimeDic.TryGetValue(stateName, out float time))
            _clipTimeDic[stateName] = time =
                (_animator.Table.FirstOrDefault(c => c.Name.Contains(stateName)) ?? _animator.ClipOf(stateName))?.Length ?? Missing;
        return time;
    }

    public static ClipEvent? GetAnimationEvent(Animator animator, string clipName, AnimationDelegate.AnimationType type)
    {
        if (!animator || string.IsNullOrEmpty(clipName) || type == 0) return null;
        foreach (var e in animator.ClipOf(clipName)?.Events ?? [])
            if (e.Number == (int)type) return e;
        return null;
    }

    public static void GetAnimationClipNames(Animator animator, List<string> names)
    {
        if (!animator || names == null) return;
        names.Clear();
        names.AddRange(animator.Table.Select(c => c.Name));
    }
}
