using System.Text;

namespace Yunfan.Game;

/// <summary>
/// Rolls from one text to another; only the characters that differ move. One label shows those that stay, two layers take turns in showing
/// the old and the new ones, and the animator moves the layers.
/// </summary>
public class TextRoll : Component
{
    const string ALPHA_BEGIN = "<color=#fff0>", ALPHA_END = "</color>";

    public Label textStableStr, textAStr, textBStr;
    public Animator animatorCtrl;

    bool _bIsA = true;

    /// <summary>The text that is shown, or rolled to.</summary>
    public string Str { get; private set; } = "";

    /// <summary>Shows a text at once.</summary>
    public void SetStr(string str)
    {
        Str = str;
        textStableStr.Text = str;
        textAStr.Text = textBStr.Text = "";
    }

    /// <summary>Rolls to the text in the given time.</summary>
    public void SetWillStr(string willStr, float totalTime, bool bFlat)
    {
        int length = Math.Max(Str.Length, willStr.Length);
        string old = Str.PadLeft(length), next = willStr.PadLeft(length);
        textStableStr.Text = Layer(old, same: true);
        var (enters, leaves) = _bIsA ? (textAStr, textBStr) : (textBStr, textAStr);
        enters.Text = Layer(next, same: false);
        leaves.Text = Layer(old, same: false);
        animatorCtrl.Speed = 1 / totalTime;
        animatorCtrl.Play((_bIsA ? "textRollA" : "textRollB") + (bFlat ? "Flat" : ""));
        Str = next;
        _bIsA = !_bIsA;

        // Characters of the other kind keep their room but are not seen.
        string Layer(string text, bool same)
        {
            var sb = new StringBuilder();
            bool clear = false;
            for (int i = 0; i < length; i++)
            {
                if (clear != (old[i] == next[i] != same)) sb.Append((clear = !clear) ? ALPHA_BEGIN : ALPHA_END);
                sb.Append(text[i]);
            }
            return sb.Append(clear ? ALPHA_END : "").ToString();
        }
    }
}
