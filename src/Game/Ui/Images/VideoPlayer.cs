namespace Yunfan.Game;

/// <summary>
/// Plays a film of the packaged content on the image beside it, in real time also while the game's own time stands still. Another thread decodes
/// the next frame meanwhile; frames that it has no time for are left out. It stops when its node goes, and frees everything.
/// </summary>
public sealed class VideoPlayer : Component
{
    FilmFile film;
    Task<int> decoding;
    double start;

    /// <summary>The picture that it plays on; null before the film's first frame.</summary>
    public Texture Texture => film?.Texture;

    /// <summary>Begins the film with this file name. One that is missing or damaged is logged, and its last frame stays.</summary>
    public void Play(string name)
    {
        Stop();
        film = new(Path.Combine(App.ContentPath, name));
        start = Clock.RealNow;
        Decode(0);
    }

    void Decode(int frame)
    {
        var from = film;
        decoding = Background.Run(() =>
        {
            from.Decode(frame);
            return frame;
        });
    }

    protected override void OnFrame()
    {
        if (decoding is not { IsCompleted: true }) return;
        if (decoding.Exception is { } failure)
        {
            Log.Error(failure.InnerException, nameof(VideoPlayer));
            decoding = null;
            return;
        }
        double time = Clock.RealNow - start;
        if (time < film.StartOf(decoding.Result)) return;
        film.Show();
        Get<Image>().Sprite ??= Sprite.Of(film.Texture);

        int next = Math.Max(decoding.Result + 1, film.FrameAt(time));
        decoding = null;
        if (next < film.Count) Decode(next);
    }

    protected override void OnDeactivated() => Stop();

    void Stop()
    {
        if (film is null) return;
        Get<Image>().Sprite = null;
        film.Texture?.Destroy();
        // It may be decoding in this moment.
        (decoding ?? Task.CompletedTask).ContinueWith(static (_, film) => ((FilmFile)film).Dispose(), film);
        (film, decoding) = (null, null);
    }
}
