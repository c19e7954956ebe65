namespace Table;

/// <summary>Several rows may stand under one key: readers walk the list, and a look-up by key finds the last of them.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class SharedKeyAttribute : Attribute;
