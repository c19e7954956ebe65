using System.Text;
using System.Text.RegularExpressions;

namespace Yunfan.Game;

/// <summary>A label that shows the picture of each name in brackets, such as <c>[smile]</c>, and no links. An unknown name leaves "%%".</summary>
public sealed partial class OtherEmojiText : EmojiText
{
    [GeneratedRegex("\\[([a-z0-9A-Z]+)\\]")]
    private static partial Regex Name();

    protected override void Read(string raw, StringBuilder text)
    {
        int done = 0;
        foreach (Match tag in Name().Matches(raw))
        {
            text.Append(raw, done, tag.Index - done);
            done = tag.Index + tag.Length;
            if (EmojiSprites.Find(0, tag.Groups[1].Value) is { } sprite) AddPicture(text, sprite);
            else text.Append("%%");
        }
        text.Append(raw, done, raw.Length - done);
    }
}
