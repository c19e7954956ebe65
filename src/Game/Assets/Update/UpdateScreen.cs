namespace Yunfan.Game;

/// <summary>What the player sees of the start: a picture, a message, a bar, the versions.</summary>
public sealed class UpdateScreen : Component
{
    const float SimulatedPerSecond = 10;

    public RawImage Cover;
    public Label Message, Version, Percent;
    public Box Bar;
    public Button buttonStart, buttonClear;
    float fullWidth, shown, target;
    bool simulating;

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

    /// <summary>Without <paramref name="isFace"/> nobody knows the real progress, and the bar makes one up: 0 sets it off, 1 ends it.</summary>
    public void OnProgress(float progress, bool isFace = true)
    {
        if (isFace || progress >= 1) SetProgress(progress);
        else if (progress <= 0) StartInitMove();
        else if (progress > target) SetProgress(target = SharedRandom.Range(progress, 1));
    }

    void StartInitMove()
    {
        Show(0);
        (simulating, target) = (true, SharedRandom.Range(.4f, .9f));
    }

    protected override void OnFrame()
    {
        if (!simulating) return;
        Show(MathF.Min(shown + SimulatedPerSecond * Clock.Delta, target));
        simulating = shown < target;
    }

    void SetProgress(float progress)
    {
        simulating = false;
        Show(progress);
    }

    void Show(float progress)
    {
        shown = Math.Clamp(progress, 0, 1);
        Bar.Width = fullWidth * shown;
        Percent.Text = $"{MathF.Ceiling(shown * 100)}%";
    }
}
