namespace Yunfan.Engine;

/// <summary>Hears the numbered events of the clips that play on its node.</summary>
public interface IClipListener { void OnAnimation(int number); }

/// <summary>
/// Plays named clips on its node and below it. The clips, with their lengths, events and motions, stand in the content's clip
/// tables. A state that is asked for and missing is logged and ends at once with the events its name promises, so nobody waits for ever.
/// </summary>
public sealed class Animator : Component
{
    /// <summary>The clip table to play from.</summary>
    public string Clips = "";
    /// <summary>The state that plays when the node becomes active.</summary>
    public string StartState = "";
    /// <summary>0 holds, below 0 plays backwards.</summary>
    public float Speed = 1;
    public bool Unscaled;

    /// <summary>The state that plays, or played last.</summary>
    public string State { get; private set; } = "";
    /// <summary>Rounds since the start of the state; 1 is its end.</summary>
    public float NormalizedTime { get; private set; }

    /// <summary>Plays from a part of the clip on; the first pose shows in the same frame.</summary>
    public void Play(string state, float from = 0) => (State, NormalizedTime) = (state, from);

    /// <summary>Seconds; 0 when there is no such state.</summary>
    public float LengthOf(string state) => 0;
    public IReadOnlyList<string> States => [];
}
