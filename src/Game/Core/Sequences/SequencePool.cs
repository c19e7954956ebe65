namespace Yunfan.Game;

/// <summary>Keeps tween sequences together, to kill them at once.</summary>
public class SequencePool
{
    readonly List<Sequence> mList = [];

    public Sequence Get()
    {
        var sequence = Tween.Sequence();
        mList.Add(sequence);
        return sequence;
    }

    public void Add(Sequence sequence) => mList.Add(sequence);

    /// <summary>None of them goes on or calls back.</summary>
    public void Clear()
    {
        foreach (var sequence in mList) sequence?.Kill();
        mList.Clear();
    }
}
