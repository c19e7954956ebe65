namespace Yunfan.Game;

/// <summary>A step of a guide.</summary>
public class GuideTipVo;
