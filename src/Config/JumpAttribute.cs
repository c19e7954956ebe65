namespace Table;

/// <summary>Says that a column holds a jump: a row of <see cref="TableJump"/>, or a building of the city. 0 leads nowhere.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class JumpAttribute : Attribute;
