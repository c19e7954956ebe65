namespace Yunfan.Rules;

/// <summary>One cleared cell of a pass: the gem that was there, and the special gems that cleared it.</summary>
public sealed class MTMatchClearDataVo
{
    readonly List<MTStoneDataVo> _spTriggerList = [];

    public CellPos pPos { get; private set; }
    public MTCellInfo pCellInfo { get; private set; }

    /// <summary>A text that shows on the cell while it clears.</summary>
    public string pSPGroundInfo { get; set; } = "";

    /// <summary>The cell was part of a line of three or more.</summary>
    public bool pIsClassicMatch { get; set; }

    /// <summary>Levels that the special gem of this cell has gained.</summary>
    public int pSpecItemLevelUp { get; set; }

    /// <summary>The special gems that cleared this cell, first come first.</summary>
    public IReadOnlyList<MTStoneDataVo> pSPTriggerList => _spTriggerList;

    public void SetData(CellPos pos, MTCellInfo cellInfo) => (pPos, pCellInfo) = (pos, cellInfo);

    public void Clear()
    {
        _spTriggerList.Clear();
        pSPGroundInfo = "";
        pIsClassicMatch = false;
        pSpecItemLevelUp = 0;
    }

    public void AddSPTrigger(CellPos mainTriggerPos, MTCellInfo cellInfo)
    {
        if (!IsSPTrigger(mainTriggerPos)) _spTriggerList.Add(new(mainTriggerPos, cellInfo));
    }

    public bool IsSPTrigger(CellPos pos)
    {
        foreach (var trigger in _spTriggerList)
            if (trigger.pPos == pos) return true;
        return false;
    }

    public void GetTriggerListBySpType(List<MTStoneDataVo> triggerList, E_Stone_Effect spType)
    {
        if (triggerList == null) return;
        triggerList.Clear();
        foreach (var trigger in _spTriggerList)
            if (trigger.pCellInfo.pSpecialType == spType) triggerList.Add(trigger);
    }

    public bool IsContainSpTriggerType(E_Stone_Effect spType, out MTStoneDataVo firstSPDataVo)
    {
        foreach (var trigger in _spTriggerList)
        {
            if (trigger.pCellInfo.pSpecialType != spType) continue;
            firstSPDataVo = trigger;
            return true;
        }
        firstSPDataVo = default;
        return false;
    }
}
