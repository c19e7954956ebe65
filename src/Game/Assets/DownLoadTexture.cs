using System.Collections;
using System.Numerics;

namespace Yunfan.Game;

/// <summary>
/// Head pictures that other players keep on the web. Still ones stay in memory, by player; moving ones are kept as files and show their
/// first frame. What is no picture is never kept, so that a later try can succeed.
/// </summary>
public static class DownLoadTexture
{
    const int MostBytes = 4 << 20, MostPixels = 2048 * 2048;

    static readonly HttpClient client = new() { Timeout = TimeSpan.FromSeconds(15), MaxResponseContentBufferSize = MostBytes };

    static Dictionary<long, Texture> Heads => FriendModel.Instance._PersonHeadsDic;
    static string CacheFile(long id) => Path.Combine(App.DataPath, id + ".png");

    /// <summary>Shows a friend's head as soon as it is here.</summary>
    public static IEnumerator DownLoadFriendHeadImg(long id, string url, Image image, float width, float height)
    {
        if (IsGif(url)) yield return GetGifHeadImg(id, url, image, width, height);
        else
        {
            yield return DownLoadFriendHeadImg(id, url);
            if (Heads.TryGetValue(id, out var head)) Show(head, image, width, height);
        }
    }

    /// <summary>Gets a friend's head, unless it is known already.</summary>
    public static IEnumerator DownLoadFriendHeadImg(long id, string url)
    {
        if (Heads.TryGetValue(id, out var known) && known) { yield return null; yield break; }
        var loading = Task.Run(() => Load(url));
        yield return new Until(() => loading.IsCompleted);
        if (loading.Result.Picture is { } picture) Heads[id] = picture;
    }

    public static IEnumerator DownLoadSecretHeadImg(long id, string url, Image image, float width, float height) =>
        DownLoadFriendHeadImg(id, url, image, width, height);

    public static IEnumerator GetGifHeadImg(long id, string url, Image image, float width, float height)
    {
        yield return DownLoadSecretGifImg(id, url);
        if (File.Exists(CacheFile(id))) Show(Texture.Decode(File.ReadAllBytes(CacheFile(id)), most: MostPixels), image, width, height);
    }

    /// <summary>Keeps a moving head as a file, for later.</summary>
    public static IEnumerator DownLoadSecretGifImg(long id, string url)
    {
        if (!IsGif(url) || File.Exists(CacheFile(id))) yield break;
        var loading = Task.Run(() => Load(url));
        yield return new Until(() => loading.IsCompleted);
        var (picture, file) = loading.Result;
        if (picture is null) yield break;
        File.WriteAllBytes(CacheFile(id), file);
        picture.Destroy();
    }

    static bool IsGif(string url) => url?.EndsWith("gif", StringComparison.OrdinalIgnoreCase) == true;

    // The address comes from other players: web pages only, of a size that a head may have.
    static async Task<(Texture Picture, byte[] File)> Load(string url)
    {
        // Addresses from JSON texts have their slashes escaped.
        if (!Uri.TryCreate(url?.Replace("\\/", "/"), UriKind.Absolute, out var address) || address.Scheme is not ("http" or "https")) return default;
        try
        {
            var file = await client.GetByteArrayAsync(address).ConfigureAwait(false);
            return (Texture.Decode(file, most: MostPixels), file);
        }
        catch (Exception e) when (e is HttpRequestException or TaskCanceledException or IOException) { return default; }
    }

    /// <summary>The middle of the picture, as much as fits into the area.</summary>
    static void Show(Texture texture, Image image, float width, float height)
    {
        if (!texture || !image) return;
        float w = MathF.Min(width, texture.Width), h = MathF.Min(height, texture.Height);
        float x = (texture.Width - w) / 2, y = (texture.Height - h) / 2;
        image.Sprite = new() { Texture = texture, X = x, Y = y, Width = w, Height = h, Pivot = Vector2.Zero };
    }
}
