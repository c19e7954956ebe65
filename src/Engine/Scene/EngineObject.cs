namespace Yunfan.Engine;

/// <summary>
/// Anything that can be destroyed while others still hold it. A destroyed object equals null and converts to false,
/// and calling its members does nothing harmful, so holders never need to be told.
/// </summary>
public abstract class EngineObject
{
    static long lastId;

    /// <summary>Counts up with every creation; the last word where two things are drawn in the same place.</summary>
    public readonly long Id = Interlocked.Increment(ref lastId);

    public bool Alive { get; private protected set; } = true;

    public static implicit operator bool(EngineObject o) => o is not null && o.Alive;

    public static bool operator ==(EngineObject a, EngineObject b) =>
        ReferenceEquals(a, b) || (a is null ? !b.Alive : b is null && !a.Alive);

    public static bool operator !=(EngineObject a, EngineObject b) => !(a == b);

    public override bool Equals(object obj) => ReferenceEquals(this, obj);
    public override int GetHashCode() => Id.GetHashCode();
}
