namespace Yunfan.Game;

/// <summary>How a clip of a model ends. The animator's own clips say whether they start again, so nothing depends on it.</summary>
public enum WrapMode { Default = 0, Once = 1, Loop = 2, ClampForever = 8 }

/// <summary>A clip of a figure that plays several in turn: how many lengths it stays (below 1: for good) and what shines meanwhile.</summary>
public sealed class PAnimationClip : Component
{
    public string m_Name = "";
    public int m_time = -1, m_EffectResID = -1;
}

/// <summary>What can be told of a model while it plays.</summary>
public enum AnimaEventType { ClipPlayEnd = 0, SCENE_START = 1, SCENE_END = 2 }

/// <summary>
/// Plays an animator's clips by name. With a suffix it prefers the clip "name@suffix", so that one figure can have its own way of doing
/// what all do.
/// </summary>
public class StatechartAnimation(Animator animator)
{
    const float UsualFade = .1f;

    float speed = 1;
    bool globalSpeed;
    string suffix;
    Action<AnimaEventType, object[]> onEvent;

    public Animator animator { get; private set; } = animator;

    /// <summary>The clip that was asked for last, without a suffix.</summary>
    public string GetPlayingAnimName() => State;
    string State { get; set; } = "";

    public void SetParam(string suffix) => this.suffix = suffix;
    public string GetAnimClipName(string name) => suffix != null && IsContain($"{name}@{suffix}") ? $"{name}@{suffix}" : name;
    public bool IsContain(string name) => Alive && animator.ClipOf(name) != null;
    public float GetAniLength(string name) => Alive ? animator.LengthOf(GetAnimClipName(name)) : 0;

    bool Alive => animator;

    /// <summary>Its one listener hears what the model's owner tells by <see cref="TriggerEvent"/>. The clips themselves tell nothing.</summary>
    public void RegisterEvent(Action<AnimaEventType, object[]> listener) => onEvent = listener;
    public void TriggerEvent(AnimaEventType type, params object[] details) => onEvent?.Invoke(type, details);

    /// <summary>The first pose shows at once. A start below 0 is the clip's beginning.</summary>
    public virtual void Play(string name, WrapMode wrapMode = WrapMode.ClampForever, float speed = 1, float normalizedTime = 0)
    {
        if (!Alive) return;
        SetAnimSpeed(speed);
        animator.Play(GetAnimClipName(name), MathF.Max(0, normalizedTime));
        State = name;
    }

    public void CrossFadeAnim(string name, float seconds = 0)
    {
        if (!Alive) return;
        animator.CrossFade(GetAnimClipName(name), seconds > 0 ? seconds : UsualFade);
        State = name;
    }

    public bool IsFinished() => Alive && State != "" && animator.NormalizedTime >= 1;
    public float GetCurrentProgress() => Alive ? animator.NormalizedTime : 0;

    public void Pause()
    {
        if (!Alive) return;
        if (animator.Speed != 0) speed = animator.Speed;
        animator.Speed = 0;
    }

    public void Continue() => SetAllAnimSpeed(speed, globalSpeed);

    /// <summary>For the clips that play from now on, unless one speed was set for all.</summary>
    public void SetAnimSpeed(float speed)
    {
        if (Alive && !globalSpeed) animator.Speed = speed;
    }

    public void SetAllAnimSpeed(float speed, bool global)
    {
        globalSpeed = global;
        if (Alive) animator.Speed = speed;
    }

    public void Stop() => Pause();
    public void Destroy() => animator = null;
}
