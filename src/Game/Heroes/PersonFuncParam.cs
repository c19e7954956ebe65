namespace Yunfan.Game;

/// <summary>What a hero's page is opened with.</summary>
public record PersonFuncParam(PersonVo personVo, bool isCanShowRed = false);
