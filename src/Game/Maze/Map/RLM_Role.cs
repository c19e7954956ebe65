namespace Yunfan.Game;

/// <summary>The dice board's figure, for a maze that wants a look of its own. The map uses the board's as it is.</summary>
public sealed class RLM_Role : RichManRole;

/// <summary>The dice board's camera, for a maze in perspective. The flat map is moved by <see cref="RLM_DragCtrl"/>.</summary>
public sealed class RLM_Camera : RichManCamera;
