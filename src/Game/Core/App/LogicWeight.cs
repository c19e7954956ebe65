namespace Yunfan.Game;

/// <summary>
/// How long state lives. A pass with a weight reaches everything of that weight or less: a logout resets up to
/// <see cref="ACCOUNT"/> and so leaves the engine-wide services alone.
/// </summary>
public enum LogicWeight { GAME = 0, ACCOUNT = 1, SYSTEM = 2, ALL = 3 }
