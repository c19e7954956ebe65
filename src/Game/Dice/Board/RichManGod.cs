namespace Yunfan.Game;

/// <summary>A god who hovers beside the figure. He hurries when it does, and dances now and then while it stands.</summary>
public sealed class RichManGod : Component
{
    public Animator ani;

    float danceCD;

    public bool IsRunning { get; set; }

    /// <summary>He flies away, and is gone.</summary>
    public void Exit() => ani.Play("exit");

    protected override void OnFrame()
    {
        bool isOver = ani.NormalizedTime >= 1;
        if (ani.State == "exit")
        {
            if (isOver) Node.Destroy();
        }
        else if (IsRunning)
        {
            if (ani.State != "run") ani.Play("run");
        }
        else if (ani.State == "idle")
        {
            danceCD -= Clock.Delta;
            if (danceCD <= 0) ani.Play("dance");
        }
        else if (isOver || ani.State == "run")
        {
            danceCD = SharedRandom.Range(4f, 6f);
            ani.Play("idle");
        }
    }
}
