namespace Yunfan.ContentBuild;

/// <summary>Something wrong in a source file, named so that an editor can jump to it.</summary>
public sealed record Problem(string File, int Line, string Text)
{
    public override string ToString() => $"{File}:{Line}: {Text}";
}
