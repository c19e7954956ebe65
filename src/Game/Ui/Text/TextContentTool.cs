namespace Yunfan.Game;

/// <summary>Fills the label on its node from the word table.</summary>
public sealed class TextContentTool : Component
{
    public string m_TextID = "";

    protected override void OnCreated()
    {
        if (m_TextID != "" && Get<Label>() is { } label) label.Text = WordConfig.GetText(m_TextID);
    }
}
