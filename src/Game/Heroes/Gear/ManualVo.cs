namespace Yunfan.Game;

/// <summary>A career manual, to be put into a briefcase.</summary>
public class ManualVo : ItemVo;
