namespace Yunfan.Game;

/// <summary>What the player sees of the start: a picture, a message, a bar, the versions.</summary>
public sealed class UpdateScreen : Component
{
    public RawImage Cover;
    public Label Message, Version, Percent;
    public Box Bar;
    public Button buttonStart, buttonClear;
    float fullWidth;

    protected override void OnCreated()
    {
        fullWidth = Bar.Width;
        OnProgress(0);
        var picture = Path.Combine(App.ContentPath, "start.png");
        if (File.Exists(picture)) Cover.Texture = Texture.OfFile(() => File.ReadAllBytes(picture), "start");
    }

    public void OnStart() => (buttonStart.Node.Active, buttonClear.Node.Active) = (false, true);

    /// <summary>The content is gone: the screen waits for its one button.</summary>
    public void OnClear(string buttonText)
    {
        (buttonStart.Node.Active, buttonClear.Node.Active) = (true, false);
        buttonStart.Node.GetInChildren<Label>().Text = buttonText;
    }

    public void OnMessage(string text) => Message.Text = text;
    public void OnVersion(int res) => Version.Text = $"app:v{GlobalConfig.version}  res:v{res}  c:{GlobalConfig.channelType}";

    public void OnProgress(float progress)
    {
        progress = Math.Clamp(progress, 0, 1);
        Bar.Width = fullWidth * progress;
        Percent.Text = $"{MathF.Ceiling(progress * 100)}%";
    }
}
