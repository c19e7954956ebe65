namespace Yunfan.Game;

/// <summary>Where a hero's page was opened from: nowhere of the player's own, a team, or the list of heroes.</summary>
public enum E_PersonToInfoStage { None = 0, fight = 1, personTemp = 2 }

/// <summary>What a hero's page is opened with.</summary>
/// <param name="_tempList">The heroes that the page steps through.</param>
/// <param name="_isTips">The hero is only looked at.</param>
/// <param name="_isHideEquip">The same, for a hero who wears nothing.</param>
/// <param name="RLM_Power">From 1 on it is shown in place of his own power.</param>
public record PersonFuncParam(
    PersonVo personVo, List<PersonVo> _tempList = null, bool isCanShowRed = false, E_PersonToInfoStage _EPersonToInfoStage = E_PersonToInfoStage.None,
    bool _isTips = false, bool _isHideEquip = false, long RLM_Power = 0);
