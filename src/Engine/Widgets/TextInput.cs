using System.Globalization;
using System.Numerics;

namespace Yunfan.Engine;

/// <summary>Text that the player types. A press gives it the keyboard; Enter, Escape or a press elsewhere ends the editing.</summary>
public sealed class TextInput : Component, IPointerDown, IFocus
{
    string text = "", before = "", composing = "";
    int caret;
    bool allSelected;
    float blink;
    Vector2 home;
    Caret mark;

    /// <summary>Shows the text.</summary>
    public Label Label;
    /// <summary>Shows while there is no text.</summary>
    public Node Placeholder;
    /// <summary>0 is without limit.</summary>
    public int CharacterLimit;
    /// <summary>Enter begins a new line in place of ending the editing.</summary>
    public bool MultiLine;
    public bool Interactable = true;

    public Action<string> ValueChanged;
    /// <summary>Called with the text when the keyboard leaves it, whatever the reason.</summary>
    public Action<string> EndEdit;

    public bool IsFocused => ReferenceEquals(Focus.Current, this);

    /// <summary>The caret's foot and height in screen pixels, for the system's input method; null while it is not shown.</summary>
    internal (Vector2 Foot, float Height)? CaretOnScreen
    {
        get
        {
            if (!mark || Camera.Of(Node) is not { } camera) return null;
            var foot = camera.WorldToScreen(Label.Node.ToWorld(mark.Place.Foot));
            return (foot, mark.Place.Height / camera.UnitsPerPixel);
        }
    }

    public string Text
    {
        get => text;
        set
        {
            value = Cut(Clean(value ?? ""));
            caret = Math.Min(caret, value.Length);
            allSelected = false;
            if (value == text) return;
            text = value;
            Show();
            ValueChanged.Raise(this, text);
        }
    }

    protected override void OnActivated() => Show();

    protected override void OnDeactivated()
    {
        if (IsFocused) Focus.Take(null);
    }

    public void OnPointerDown(PointerEvent e)
    {
        if (!Interactable) return;
        // Asked first: with the focus a long text slides to its end.
        int? touched = mark && composing == "" ? Label.IndexAt(Label.Node.ToLocal(e.In(Node))) : null;
        Focus.Take(this);
        allSelected = false;
        caret = touched ?? caret;
        Show();
    }

    public void OnFocus(bool has)
    {
        // Whoever presses a button while he still composes means the letters that he sees.
        if (!has) Insert(Keys.Composing);
        (before, allSelected, composing, Keys.Composing) = (has ? text : "", false, "", "");
        if (has) caret = text.Length;
        Show();
        if (!has) EndEdit.Raise(this, text);
    }

    // ---- Keyboard ----

    protected override void OnFrame()
    {
        if (!IsFocused) return;
        if (Keys.Typed != "") Insert(Keys.Typed);
        if (composing != Keys.Composing) Compose(Keys.Composing);
        // While the input method composes, the keys are its own.
        if (composing != "") return;
        if (Keys.Control) Command();
        else Edit();
        if (!IsFocused) return;
        blink += Clock.RealDelta;
        if (mark) mark.Visible = blink % 1 < .5f;
    }

    void Compose(string now)
    {
        if (allSelected && now != "") Remove(0, text.Length);
        composing = now;
        Show();
    }

    void Command()
    {
        if (Keys.Down(Key.A)) (allSelected, caret) = (text.Length > 0, text.Length);
        else if (Keys.Down(Key.C) && allSelected) Clipboard.Text = text;
        else if (Keys.Down(Key.X) && allSelected)
        {
            Clipboard.Text = text;
            Text = "";
        }
        else if (Keys.Down(Key.V)) Insert(Clipboard.Text);
        else return;
        Show();
    }

    void Edit()
    {
        if (Keys.Struck(Key.Backspace)) Remove(Previous(caret), caret);
        if (Keys.Struck(Key.Delete)) Remove(caret, Next(caret));
        if (Keys.Struck(Key.Left)) Go(allSelected ? 0 : Previous(caret));
        if (Keys.Struck(Key.Right)) Go(allSelected ? text.Length : Next(caret));
        if (Keys.Struck(Key.Up)) Climb(1);
        if (Keys.Struck(Key.Down)) Climb(-1);
        if (Keys.Down(Key.Home)) Go(0);
        if (Keys.Down(Key.End)) Go(text.Length);
        if (Keys.Down(Key.Escape))
        {
            Text = before;
            Focus.Take(null);
        }
        else if (Keys.Down(Key.Enter))
        {
            if (MultiLine) Insert("\n");
            else Focus.Take(null);
        }
    }

    /// <summary>Puts text in the place of what is selected, or where the caret is.</summary>
    public void Insert(string more)
    {
        more = Clean(more);
        if (more == "") return;
        int from = allSelected ? 0 : caret, to = allSelected ? text.Length : caret;
        if (CharacterLimit > 0) more = Cut(more, CharacterLimit - (text.Length - (to - from)));
        Change(text[..from] + more + text[to..], from + more.Length);
    }

    void Remove(int from, int to)
    {
        if (allSelected) (from, to) = (0, text.Length);
        if (to > from) Change(text.Remove(from, to - from), from);
    }

    void Change(string to, int caretAfter)
    {
        Text = to;
        Go(Math.Min(caretAfter, text.Length));
    }

    void Go(int to)
    {
        (caret, allSelected) = (to, false);
        Show();
    }

    void Climb(int lines)
    {
        if (!MultiLine || !Label) return;
        var (foot, height) = Label.CursorAt(caret);
        Go(Label.IndexAt(foot + new Vector2(0, height / 2 + lines * height * Label.LineSpacing)));
    }

    // A letter may take several places in the text; the caret never stands inside of one.
    int Next(int at) => at >= text.Length ? at : at + StringInfo.GetNextTextElementLength(text, at);

    int Previous(int at)
    {
        int i = 0;
        while (i < at && Next(i) is var next && next < at) i = next;
        return i;
    }

    /// <summary>Of what cannot be seen only the line breaks stay, where there are lines.</summary>
    string Clean(string value) => string.Concat(value.Replace("\r\n", "\n").Where(c => !char.IsControl(c) || (c == '\n' && MultiLine)));

    string Cut(string value) => CharacterLimit > 0 ? Cut(value, CharacterLimit) : value;

    static string Cut(string value, int length)
    {
        if (value.Length <= length) return value;
        if (length > 0 && char.IsHighSurrogate(value[length - 1])) length--;
        return value[..Math.Max(length, 0)];
    }

    // ---- Look ----

    void Show()
    {
        blink = 0;
        if (Placeholder) Placeholder.Active = text == "" && !IsFocused;
        if (!Label) return;
        if (!mark) AddCaret();
        Label.Text = text.Insert(caret, composing);
        mark.Node.Active = IsFocused;
        // Long text slides so that the caret stays in view.
        var (box, foot) = (Label.Box, Label.CursorAt(caret + composing.Length).Foot);
        float right = MathF.Max(0, foot.X - box.Max.X), below = MathF.Max(0, box.Min.Y - foot.Y);
        box.AnchoredPosition = home + (!IsFocused ? default : MultiLine ? new(0, below) : new Vector2(-right, 0));
        mark.Show(Label, caret, composing.Length, allSelected);
    }

    void AddCaret()
    {
        (Label.RichText, Label.Wrap) = (false, MultiLine);
        home = Label.Box.AnchoredPosition;
        var node = new Node("Caret", Label.Node);
        node.AddBox().Stretch();
        mark = node.Add<Caret>();
        mark.Color = Label.Color;
    }
}
