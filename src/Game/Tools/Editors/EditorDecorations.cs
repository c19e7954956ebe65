namespace Yunfan.Game;

/// <summary>
/// The decorations that an editor offers, by their ids. The game says which picture an id has; which ids are offered, and in which order, is
/// the designer's choice and is kept in the settings of his machine.
/// </summary>
public sealed class EditorDecorations(string key, IEnumerable<int> usual)
{
    readonly List<int> ids = Store.Has(key)
        ? [.. Store.GetText(key).Split(',', StringSplitOptions.RemoveEmptyEntries).Select(int.Parse)] : [.. usual];

    public IReadOnlyList<int> Ids => ids;

    /// <summary>Without an id, the one after the last entry's.</summary>
    public void Append(int? id = null)
    {
        ids.Add(id ?? ids.LastOrDefault() + 1);
        Save();
    }

    /// <summary>An index outside the list is ignored.</summary>
    public void Remove(int index)
    {
        if ((uint)index >= ids.Count) return;
        ids.RemoveAt(index);
        Save();
    }

    /// <summary>Swaps an entry with its neighbour, if it has one on that side, and gives its new index.</summary>
    public int Sort(int index, bool bUp)
    {
        int other = bUp ? index - 1 : index + 1;
        if ((uint)index >= ids.Count || (uint)other >= ids.Count) return index;
        ids.Reverse(Math.Min(index, other), 2);
        Save();
        return other;
    }

    void Save() => Store.Set(key, string.Join(',', ids));
}
