namespace Yunfan.Game;

/// <summary>How far each lesson is, in the text that the server keeps: "id,state,id,state".</summary>
static class SavedStates
{
    public static IEnumerable<(int Id, int State)> Read(string text) =>
        Numbers(text, ',').Chunk(2).Where(pair => pair.Length == 2).Select(pair => (pair[0], pair[1]));

    public static string Write(IEnumerable<(int Id, int State)> states) => string.Join(',', states.Select(pair => $"{pair.Id},{pair.State}"));

    /// <summary>Pieces that are no numbers are left out.</summary>
    public static IEnumerable<int> Numbers(string text, char separator)
    {
        foreach (string piece in (text ?? "").Split(separator))
            if (int.TryParse(piece, out int number)) yield return number;
    }
}
