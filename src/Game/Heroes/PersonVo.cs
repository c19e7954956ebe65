namespace Yunfan.Game;

/// <summary>A hero of the player.</summary>
public class PersonVo;
