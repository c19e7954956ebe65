namespace Yunfan.Game;

/// <summary>
/// What <see cref="ButtonScaler.Available"/> does to a button. An enamel face turns slate under readable words, and a price's icon keeps its
/// colours; a knob or picture turns grey.
/// </summary>
public sealed class UnavailableLook : Component
{
    readonly List<Action> undo = [];

    public bool Shown { get; private set; }

    public void Show(bool shown)
    {
        Shown = shown;
        foreach (var step in undo) step();
        undo.Clear();
        if (!shown) return;
        var faces = Node.GetAllInChildren<Image>(inactive: true).FindAll(IsEnamel);
        if (faces.Count == 0) Gray();
        else TurnSlate(faces);
    }

    static bool IsEnamel(Image image) =>
        image is { Type: ImageType.Sliced, Sprite.Name: var name } && name.StartsWith("btn_", StringComparison.OrdinalIgnoreCase);

    void Gray()
    {
        UIGray.SetGray(Node, true);
        undo.Add(() => UIGray.SetGray(Node, false));
    }

    void TurnSlate(List<Image> faces)
    {
        foreach (var face in faces)
        {
            var own = face.Sprite;
            face.Sprite = Sprite.Find(own.Name.StartsWith("btn_small_", StringComparison.Ordinal) ? "Common/btn_small_slate" : "Common/btn_slate");
            undo.Add(() => face.Sprite = own);
        }
        foreach (var words in Node.GetAllInChildren<Label>(inactive: true))
        {
            var own = words.OutlineColor;
            if (own.A == 0) continue;
            words.OutlineColor = UIColors.SlateInk;
            undo.Add(() => words.OutlineColor = own);
        }
    }
}
