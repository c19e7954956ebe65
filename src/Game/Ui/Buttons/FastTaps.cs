namespace Yunfan.Game;

/// <summary>Stands on a button or a list's cell that players press fast in a row: every tap counts.</summary>
public sealed class FastTaps : Component;
