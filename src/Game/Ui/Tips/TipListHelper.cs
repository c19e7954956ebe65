namespace Yunfan.Game;

/// <summary>Some nodes of which a page shows one or a few.</summary>
public sealed class TipListHelper : Component
{
    public Node[] _objList = [];

    public int Count() => _objList.Length;
    public Node GetObj(int index) => (uint)index < _objList.Length ? _objList[index] : null;

    public void SetEnable(int index, bool on)
    {
        if (GetObj(index) is { } node) node.Active = on;
    }

    public void SetEnableOnlySelect(int index)
    {
        for (int i = 0; i < _objList.Length; i++) SetEnable(i, i == index);
    }
}
