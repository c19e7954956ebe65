using System.Globalization;

namespace Yunfan.Game;

/// <summary>
/// Downloads a list of files, a few at a time, and tells how far it is. A file that fails is tried again some times; if it still
/// fails when the others have ended, the batch ends with <see cref="onFailed"/>.
/// </summary>
public sealed class Downloader : Component
{
    const float sampleTime = .5f;
    const int Tries = 3;

    public int maxDownloads = 3;

    /// <summary>Bytes here, bytes in all, bytes a second; twice a second.</summary>
    public Action<long, long, float> onUpdate;
    public Action onFinished;
    /// <summary>Some files could not be had; <see cref="Restart"/> goes on with them.</summary>
    public Action<string> onFailed;

    readonly List<Download> all = [];
    readonly Dictionary<Download, int> tries = [];
    double lastSample;
    long lastBytes;

    public long size { get; private set; }
    public int Count => all.Count;
    public bool started { get; private set; }

    public void AddDownload(string url, string name, string savePath, string hash, long len)
    {
        var download = new Download { id = all.Count, url = url, name = name, savePath = savePath, hash = hash, len = len };
        download.Measure();
        all.Add(download);
        size += len - download.position;
    }

    /// <summary>Bytes of this batch that are here.</summary>
    public long GetDownloadSize() => size - all.Sum(static d => d.len - d.position);

    public void StartDownload() => Restart();

    /// <summary>Goes on with all that is not complete.</summary>
    public void Restart()
    {
        tries.Clear();
        (lastSample, lastBytes, started) = (Clock.RealNow, GetDownloadSize(), true);
    }

    public void Stop()
    {
        started = false;
        foreach (var d in all) d.Stop();
    }

    public void Clear()
    {
        Stop();
        all.Clear();
        tries.Clear();
        size = 0;
    }

    protected override void OnFrame()
    {
        if (!started) return;
        foreach (var d in all) d.Update();
        int running = all.Count(static d => d.running);
        foreach (var d in all)
        {
            if (running >= maxDownloads) break;
            // Two files of one content would write the same temporary file: one waits, and may then find its work done.
            if (d.running || IsComplete(d) || TriesOf(d) >= Tries || all.Exists(o => o.running && o.tempPath == d.tempPath)) continue;
            tries[d] = TriesOf(d) + 1;
            d.Start();
            running++;
        }
        Report();
        if (running > 0) return;
        started = false;
        if (all.Find(static d => !IsComplete(d)) is { } failed) onFailed?.Invoke(failed.error);
        else onFinished?.Invoke();
    }

    /// <summary>Moves the whole batch into place. Called again after an error, it goes on with what is left.</summary>
    public void Install()
    {
        foreach (var (i, d) in all.Index().Where(static entry => File.Exists(entry.Item.tempPath)))
            if (all.Skip(i + 1).Any(later => later.tempPath == d.tempPath)) File.Copy(d.tempPath, d.savePath, overwrite: true);
            else File.Move(d.tempPath, d.savePath, overwrite: true);
    }

    int TriesOf(Download d) => tries.GetValueOrDefault(d);
    static bool IsComplete(Download d) => d.finished && d.error == null;

    void Report()
    {
        double passed = Clock.RealNow - lastSample;
        if (passed < sampleTime) return;
        long here = GetDownloadSize();
        onUpdate?.Invoke(here, size, (float)((here - lastBytes) / passed));
        (lastSample, lastBytes) = (Clock.RealNow, here);
    }

    protected override void OnDisposed() => Clear();

    public static string GetDisplaySize(long bytes) =>
        bytes >= 1 << 20 ? Text(bytes / 1048576f, "MB") : bytes >= 1 << 10 ? Text(bytes >> 10, "KB") : Text(bytes, "B");

    public static string GetDisplaySpeed(float bytes) =>
        bytes >= 1 << 20 ? Text(bytes / 1048576, "MB/s") : bytes >= 1 << 10 ? Text(bytes / 1024, "KB/s") : Text(bytes, "B/s");

    static string Text(float number, string unit) => number.ToString("f2", CultureInfo.InvariantCulture) + unit;
}
