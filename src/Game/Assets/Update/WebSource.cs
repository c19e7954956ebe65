using System.IO.Compression;
using System.Net;

namespace Yunfan.Game;

/// <summary>Reads what lies at an address: on a web or FTP server, in a file, or in an archive ("jar:file:///a.zip!/b.png").</summary>
static class WebSource
{
    const string InArchive = "jar:", BeforeEntry = "!/";

    static readonly string[] prefixes = ["http://", "https://", "file://", "ftp://", InArchive + "file://"];
    static readonly HttpClient client = new();

    public static bool IsAddress(string path) => Array.Exists(prefixes, prefix => path.StartsWith(prefix, StringComparison.Ordinal));

    /// <summary>Fails for more bytes than <paramref name="largest"/>, and is cancelled when it has taken so many seconds.</summary>
    public static async Task<byte[]> Read(string address, int seconds, int largest = int.MaxValue)
    {
        using var patience = new CancellationTokenSource(TimeSpan.FromSeconds(seconds));
        var place = address.StartsWith(InArchive, StringComparison.Ordinal) ? address[InArchive.Length..].Split(BeforeEntry, 2) : null;
        using var archive = place == null ? null : ZipFile.OpenRead(LocalPath(new(place[0])));
        using var source = archive == null ? await Open(new(address), patience.Token).ConfigureAwait(false)
            : archive.GetEntry(place[^1])?.Open() ?? throw new FileNotFoundException($"there is no {address}");

        using var bytes = new MemoryStream();
        var buffer = new byte[1 << 16];
        while (await source.ReadAsync(buffer, patience.Token).ConfigureAwait(false) is > 0 and var count)
        {
            if (bytes.Length + count > largest) throw new IOException($"{address} is larger than {largest} bytes");
            bytes.Write(buffer, 0, count);
        }
        return bytes.ToArray();
    }

    static async Task<Stream> Open(Uri uri, CancellationToken timeout)
    {
        if (uri.IsFile) return File.OpenRead(LocalPath(uri));
        if (uri.Scheme != Uri.UriSchemeFtp) return await client.GetStreamAsync(uri, timeout).ConfigureAwait(false);
#pragma warning disable SYSLIB0014 // .NET has no other client for FTP
        var request = WebRequest.Create(uri);
#pragma warning restore SYSLIB0014
        timeout.Register(request.Abort);
        return (await request.GetResponseAsync().ConfigureAwait(false)).GetResponseStream();
    }

    /// <summary>Windows would log in to the other machine with the user's name.</summary>
    static string LocalPath(Uri file) => file.IsUnc ? throw new IOException($"{file} is not on this machine") : file.LocalPath;
}
