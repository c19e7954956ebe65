using static Yunfan.Rules.MTDefines;

namespace Yunfan.Rules;

/// <summary>The passes of one move, in order. It keeps the records it has used and fills them again.</summary>
public sealed class MTMatchThreeContext
{
    readonly List<MTMatchOnceInfo> _matchList = [];
    readonly Stack<MTMatchOnceInfo> _spare = [];

    public CellPos pMovePos { get; set; }
    public E_DragDirection pDragDir { get; set; }
    public IReadOnlyList<MTMatchOnceInfo> pMatchList => _matchList;

    /// <summary>Sees every pass before its gems fall, and may add special gems to it. Null for none.</summary>
    public Action<MTMatchOnceInfo> BeforeDrop { get; set; }

    public void AddMatchInfo(MTMatchOnceInfo matchInfo) => _matchList.Add(matchInfo);

    /// <summary>Forgets the passes. Their records are filled anew by the next move.</summary>
    public void Clear()
    {
        foreach (var pass in _matchList) _spare.Push(pass);
        _matchList.Clear();
    }

    internal MTMatchOnceInfo TakePass()
    {
        if (!_spare.TryPop(out var pass)) return new();
        pass.Clear();
        return pass;
    }

    internal void GiveBack(MTMatchOnceInfo pass) => _spare.Push(pass);
}
