namespace Table;

/// <summary>Says that no row may leave this cell empty: the game, or a check of the content, takes it apart.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class NeededAttribute : Attribute;
