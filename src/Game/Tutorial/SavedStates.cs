namespace Yunfan.Game;

/// <summary>How far each guide is, in the text that the server keeps: "id,state,id,state".</summary>
public class SavedStates : SortedDictionary<int, int>
{
    public void Read(string text)
    {
        foreach (var pair in (text ?? "").Split(',').Chunk(2))
            if (pair is [var id, var state] && int.TryParse(id, out int guide) && guide > 0 && int.TryParse(state, out int value)) this[guide] = value;
    }

    public override string ToString() => string.Join(',', this.Select(pair => $"{pair.Key},{pair.Value}"));
}
