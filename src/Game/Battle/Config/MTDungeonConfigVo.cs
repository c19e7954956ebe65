namespace Yunfan.Game;

/// <summary>One battle of the content: its waves, its music, and what its page hides.</summary>
public sealed class MTDungeonConfigVo
{
    const int BossTypeID = 3;

    readonly TableMTDungeon _tableData;
    readonly List<int> _monsterList, _autoHideUISet, _bgSoundIDList;
    readonly int _mainIslandShowMonsterID;
    MTInitContextBundle _initCtxBundle;

    public int pDungeonID => _tableData.id;

    /// <summary>The waves. Each begins with its formation, then come its monsters.</summary>
    public List<List<int>> pTempIntListList { get; }

    public MTDungeonConfigVo(TableMTDungeon row, TableMTNewDungeon waves)
    {
        _tableData = row;
        pTempIntListList = ListText.IntGroups(waves?.monsterList);
        _monsterList = [.. pTempIntListList.SelectMany(wave => wave.Skip(1))];
        _autoHideUISet = ListText.Ints(row.autoHideUIList);
        _bgSoundIDList = ListText.Ints(row.bgSoundIDList);
        _mainIslandShowMonsterID = FindShownMonster();
        if (_mainIslandShowMonsterID <= 0)
            BattleLog.Warn("副本表MTDungeon.xlsx 【{0}】没有正确配置 主线副本怪物列表，主线闯关时 将无法正常显示怪物形象", pDungeonID);
    }

    /// <summary>The boss of the last wave, or else its last monster.</summary>
    int FindShownMonster()
    {
        if (pTempIntListList is not [.., { Count: >= 2 } lastWave]) return 0;
        foreach (int id in lastWave.Skip(1))
        {
            var type = MTConfig.Instance.FindMonsterConfig(id)?.pMonsterTypeConfigVo;
            if (type == null) BattleLog.Warn("副本ID【{0}】未找到怪物【{1}】的配置", pDungeonID, id);
            else if (type.monsterTypeID == BossTypeID) return id;
        }
        return lastWave[^1];
    }

    public TableMTDungeon GetTableData() => _tableData;
    public int GetMaxRow() => DEFAULT_MT_MAX_ROW;
    public int GetMaxCol() => DEFAULT_MT_MAX_COL;
    public int GetVictorySoundID() => _tableData.victorySoundID;
    public int GetFailSoundID() => _tableData.failSoundID;
    public bool IsAutoHideUI(E_MTUI_ItemType item) => _autoHideUISet.Contains((int)item);
    public MTInitContextBundle GetInitContextBundle() => _initCtxBundle ??= new(MTMgr.Instance.pBoardRandom);

    /// <summary>The monster that stands for this battle on the sea map; 0 when there is none.</summary>
    public int GetMainOrderMonsterID() => _mainIslandShowMonsterID;

    /// <summary>0 is the very last monster. Beyond the first one the answer is 0.</summary>
    public int GetMonsterIDByBackwards(int index) => _monsterList.ElementAtOrDefault(_monsterList.Count - 1 - index);

    /// <summary>The same, but beyond the list the answer is the first monster.</summary>
    public int GetLastMonsterIDByBackwards(int index) =>
        index >= 0 && index < _monsterList.Count ? GetMonsterIDByBackwards(index) : _monsterList.FirstOrDefault();

    /// <summary>The last music goes on for all later rounds.</summary>
    public int GetBGSoundIDByRound(int round) => _bgSoundIDList.Count == 0 ? 0 : _bgSoundIDList[Math.Clamp(round, 0, _bgSoundIDList.Count - 1)];
}
