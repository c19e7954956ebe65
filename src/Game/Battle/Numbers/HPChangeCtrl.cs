using System.Numerics;

namespace Yunfan.Game;

/// <summary>The layer of floating texts, as large as the screen. It spaces them in time and keeps them from covering each other.</summary>
public sealed class HPChangeCtrl : Component
{
    const int TEMP_HP_CHANGE_RES_ID = 101001;

    readonly AssetPoolHelper _itemPool = new();
    readonly List<HPChangeItem> _items = [];
    /// <summary>When the next text of a style may show at a position.</summary>
    readonly Dictionary<(int ID, Vector3 Pos), float> _nextShowTimes = [];

    public IReadOnlyList<HPChangeItem> pItems => _items;

    static float Now => TimeHelper.Instance.GetTime();

    internal void Add(HPChangeContext context, HPChangeConfigVo style)
    {
        _itemPool.GetObjFromPool(TEMP_HP_CHANGE_RES_ID, Node, Node, out HPChangeItem item);
        if (!item) return;
        item.SetData(context, style, Box, GetCanShowTime(context, style.pBlockTime));
        _items.Add(item);
        if (BattleLog.IsOn(E_SystemID.HPChange))
            ZOLogger.Log(E_ZOLogType.hpChange, "verbose: 创建飘字【{0}】位置【{1}】值【{2}】Y范围【{3}】",
                context.pID, context.pBeginPos, context.pVal, (item.pMin.Y, item.pMax.Y));
    }

    /// <summary>A sped-up game spaces its texts as much closer as they live shorter.</summary>
    float GetCanShowTime(HPChangeContext context, float blockTime)
    {
        var key = (context.pID, context.pBeginPos);
        float showTime = Math.Max(_nextShowTimes.GetValueOrDefault(key), Now);
        _nextShowTimes[key] = showTime + blockTime / Math.Max(Clock.Scale, 1);
        return showTime;
    }

    protected override void OnFrame()
    {
        if (_items.Count == 0) return;
        foreach (var item in _items) item.Tick(Now, Clock.Delta);
        Stack();
        for (int i = _items.Count - 1; i >= 0; i--)
        {
            if (!_items[i].IsDone()) continue;
            _itemPool.SaveObjToPool(_items[i].Node);
            _items.RemoveAt(i);
        }
        if (_items.Count == 0) _nextShowTimes.Clear();
    }

    /// <summary>
    /// From the lowest text upwards, each gives way to those below it. A new text grows from nothing at the foot of the stack, so the
    /// older ones rise smoothly.
    /// </summary>
    void Stack()
    {
        _items.Sort(static (a, b) => a.pMin.Y.CompareTo(b.pMin.Y));
        for (int upper = 1; upper < _items.Count; upper++)
        {
            // Making way for one text may run it into another that was passed already.
            for (bool moved = true; moved;)
            {
                moved = false;
                for (int lower = 0; lower < upper; lower++) moved |= _items[upper].MakeWayFor(_items[lower]);
            }
        }
    }

    internal void Clear()
    {
        foreach (var item in _items) _itemPool.SaveObjToPool(item.Node);
        _items.Clear();
        _nextShowTimes.Clear();
    }
}
