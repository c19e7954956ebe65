namespace Yunfan.Game;

/// <summary>The card of a hero in the maze's lists: an owned one before a run, or one of the party with health and energy.</summary>
public sealed class RLM_PersonItem : BasePersonItem
{
    public Node _nullObj, _infoObj, _fightNumObj, _propObj, _objSelect, _objDead;
    public Label _fightNum;
    public ProgressBar _hpBar, _powerBar;
    public ButtonScaler _btnInfo;

    /// <summary>Null for an empty place, and for a hero outside a run.</summary>
    public PartyMember Member { get; private set; }

    DungeonTempWaiterVo Hired => Member as DungeonTempWaiterVo;

    /// <summary>Null shows an empty place.</summary>
    public override void SetData(PersonVo hero, int depth = 0, bool smallModel = true)
    {
        base.SetData(hero, depth, smallModel);
        Member = null;
        (_infoObj.Active, _nullObj.Active) = (hero != null, hero == null);
        _fightNumObj.Active = _propObj.Active = _objSelect.Active = _objDead.Active = _btnInfo.Node.Active = false;
        _btnInfo.onClick = OnClickBtnInfo;
        if (Node.GetInParents<ButtonScaler>() is { } cell) cell.onLongPress = OnClickBtnInfo;
    }

    public void SetMember(PartyMember member)
    {
        SetData(member?.Hero);
        if (pPersonData == null) return;
        Member = member;
        _propObj.Active = true;
        _objDead.Active = !member.IsAlive;
        _hpBar.SetPercentage(member.Health);
        _powerBar.SetPercentage(member.Energy);
    }

    public void ShowFightNum()
    {
        if (!Show(_fightNumObj, pPersonData != null)) return;
        _fightNum.Text = (Hired is { fight_power: > 0 } hired ? hired.fight_power : pPersonData.GetPower()).ToString();
    }

    /// <summary>A mercenary on offer has no wounds to show, but his power and the way to his page.</summary>
    public void ShowAsOffer()
    {
        (_propObj.Active, _btnInfo.Node.Active) = (false, true);
        ShowFightNum();
    }

    public void SetSelect(bool selected) => _objSelect.Active = selected;

    public void OnClickBtnInfo()
    {
        if (Member == null) return;
        var param = new PersonFuncParam(pPersonData, _isTips: true, _isHideEquip: Hired != null, RLM_Power: Hired?.fight_power ?? 0);
        UIManager.Instance.OpenPage(nameof(PersonFunctionUI2022), param);
    }

    public static RLM_PersonItem Of(Node cell) => cell.GetInChildren<RLM_PersonItem>(inactive: true);
}
