using System.IO.Compression;
using System.Net;
using System.Net.Sockets;

namespace Yunfan.Game.Tests;

/// <summary>Assets whose path is an address.</summary>
public sealed class WebAssetTests : IDisposable
{
    const string Letter = "一封信";

    readonly RootFixture game = new();
    readonly DirectoryInfo folder = Directory.CreateTempSubdirectory();

    public void Dispose()
    {
        folder.Delete(recursive: true);
        game.Dispose();
    }

    static string Load(string address) => Load<TextAsset>(address)?.text;

    static T Load<T>(string address) where T : class
    {
        var request = Assets.LoadAssetAsync(address, typeof(T));
        Assert.True(SpinWait.SpinUntil(() => request.isDone, TimeSpan.FromSeconds(30)));
        Assert.Equal(request.error == null, request.asset != null);
        return request.asset as T;
    }

    [Theory]
    [InlineData("file://{0}/letters/a.txt", Letter)]
    [InlineData("jar:file://{0}/all.zip!/a.txt", Letter)]
    [InlineData("file://{0}/letters/b.txt", null)]
    [InlineData("jar:file://{0}/all.zip!/b.txt", null)]
    [InlineData("file://{0}/huge.txt", null)]
    [InlineData("file://elsewhere{0}/letters/a.txt", null)]
    public void Files_of_this_machine_are_read_up_to_a_size(string address, string expected)
    {
        string letters = folder.CreateSubdirectory("letters").FullName;
        File.WriteAllText(Path.Combine(letters, "a.txt"), Letter);
        ZipFile.CreateFromDirectory(letters, Path.Combine(folder.FullName, "all.zip"));
        using (var huge = File.Create(Path.Combine(folder.FullName, "huge.txt"))) huge.SetLength(17 << 20);
        Assert.Equal(expected, Load(string.Format(null, address, new Uri(folder.FullName).AbsolutePath)));
    }

    [Fact]
    public void A_picture_is_told_from_another_file()
    {
        string picture = Path.Combine(folder.FullName, "a.png"), text = Path.Combine(folder.FullName, "b.png");
        new Texture(3, 2).Save(picture);
        File.WriteAllText(text, Letter);
        Assert.Equal((3, null), (Load<Texture>(new Uri(picture).AbsoluteUri)?.Width, Load<Texture>(new Uri(text).AbsoluteUri)));
    }

    [Fact]
    public async Task An_FTP_server_is_asked()
    {
        using TcpListener control = new(IPAddress.Loopback, 0), data = new(IPAddress.Loopback, 0);
        control.Start();
        data.Start();
        var serving = Task.Run(() => ServeLetter(control, data), TestContext.Current.CancellationToken);
        Assert.Equal(Letter, Load($"ftp://{control.LocalEndpoint}/a.txt"));
        Assert.Equal("RETR a.txt", await serving);
    }

    /// <summary>Agrees to everything until a file is asked for, and gives that line.</summary>
    static string ServeLetter(TcpListener control, TcpListener data)
    {
        using var client = control.AcceptTcpClient();
        using var commands = new StreamReader(client.GetStream());
        using var answers = new StreamWriter(client.GetStream()) { AutoFlush = true, NewLine = "\r\n" };
        int port = ((IPEndPoint)data.LocalEndpoint).Port;
        answers.WriteLine("220 hello");
        string line;
        while (!(line = commands.ReadLine()).StartsWith("RETR", StringComparison.Ordinal))
            answers.WriteLine(line.Split(' ')[0] switch
            {
                "USER" => "230 in",
                "PWD" => "257 \"/\"",
                "PASV" => $"227 Entering Passive Mode (127,0,0,1,{port / 256},{port % 256})",
                _ => "200 ok",
            });
        answers.WriteLine("150 sending");
        using (var transfer = data.AcceptTcpClient()) transfer.GetStream().Write(System.Text.Encoding.UTF8.GetBytes(Letter));
        answers.WriteLine("226 sent");
        if (commands.ReadLine() == "QUIT") answers.WriteLine("221 bye");
        return line;
    }
}
