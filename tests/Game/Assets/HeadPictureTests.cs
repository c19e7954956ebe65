using System.Net;

namespace Yunfan.Game.Tests;

public class HeadPictureTests : IDisposable
{
    readonly RootFixture game = new();
    readonly HttpListener server;
    readonly string address, dataPath = App.DataPath;
    readonly DirectoryInfo data = Directory.CreateTempSubdirectory();
    byte[] reply = [];
    HttpStatusCode status = HttpStatusCode.OK;
    int asked;

    public HeadPictureTests()
    {
        App.DataPath = data.FullName;
        server = LocalWeb.Listen(out address);
        _ = Task.Run(async () =>
        {
            while (server.IsListening)
            {
                var context = await server.GetContextAsync();
                asked++;
                context.Response.StatusCode = (int)status;
                context.Response.Close(reply, false);
            }
        });
    }

    public void Dispose()
    {
        server.Close();
        App.DataPath = dataPath;
        data.Delete(recursive: true);
        game.Dispose();
    }

    static byte[] Picture(int width, int height)
    {
        var path = Path.GetTempFileName();
        new Texture(width, height).Save(path);
        var file = File.ReadAllBytes(path);
        File.Delete(path);
        return file;
    }

    void Run(System.Collections.IEnumerator steps)
    {
        var routine = Routines.Start(null, steps);
        while (!routine.Done) game.Run(.02f);
    }

    [Fact]
    public void Only_pictures_are_kept()
    {
        var image = new Node("head", game.Root).Add<Image>();
        (status, reply) = (HttpStatusCode.NotFound, Picture(10, 10));
        Run(DownLoadTexture.DownLoadFriendHeadImg(7, address + "a.png", image, 100, 100));
        (status, reply) = (HttpStatusCode.OK, "<html>"u8.ToArray());
        Run(DownLoadTexture.DownLoadFriendHeadImg(7, address + "a.png", image, 100, 100));
        Run(DownLoadTexture.DownLoadFriendHeadImg(7, "file:///etc/hostname", image, 100, 100));
        Assert.Null(image.Sprite);

        reply = Picture(200, 80);
        for (int i = 0; i < 2; i++) Run(DownLoadTexture.DownLoadFriendHeadImg(7, address.Replace("/", "\\/") + "a.png", image, 100, 100));
        Assert.Equal((50, 0, 100, 80, 3), (image.Sprite.X, image.Sprite.Y, image.Sprite.Width, image.Sprite.Height, asked));
    }

    [Fact]
    public void Moving_pictures_are_kept_as_files()
    {
        var image = new Node("head", game.Root).Add<Image>();
        reply = "no picture"u8.ToArray();
        Run(DownLoadTexture.DownLoadFriendHeadImg(8, address + "a.GIF", image, 100, 100));
        Assert.Empty(data.GetFiles());
        reply = Picture(20, 20);
        for (int i = 0; i < 2; i++) Run(DownLoadTexture.DownLoadFriendHeadImg(8, address + "a.GIF", image, 100, 100));
        Assert.Equal((20, 2), (image.Sprite.Width, asked));
    }
}
