namespace Yunfan.ContentBuild;

/// <summary>Something wrong in a source file, named so that an editor can jump to it.</summary>
public sealed record Problem(string File, int Line, string Text)
{
    /// <summary>The line of a cell that serves many rows, when this row takes it; 0 for a cell of its own.</summary>
    public int SharedLine { get; init; }

    public override string ToString() => $"{File}:{Line}: {Text}";
}
