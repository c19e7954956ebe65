namespace Yunfan.Game;

/// <summary>How far each guide is, in the text that the server keeps: "id,state,id,state".</summary>
public class SavedStates : SortedDictionary<int, int>
{
    public void Read(string text)
    {
        var numbers = (text ?? "").Split(',').Select(n => int.TryParse(n, out int number) ? number : 0);
        foreach (var pair in numbers.Chunk(2))
            if (pair is [> 0 and var guide, var state]) this[guide] = state;
    }

    public override string ToString() => string.Join(',', this.Select(pair => $"{pair.Key},{pair.Value}"));
}
