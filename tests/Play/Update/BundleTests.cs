using System.Text;

namespace Yunfan.Tests;

/// <summary>Where bundles come from and when they open, with a package of three texts.</summary>
public sealed class BundleTests : IDisposable
{
    static readonly string[] names = ["words", "names", "tips"];

    readonly string folder = Directory.CreateTempSubdirectory("bundles").FullName;

    public BundleTests()
    {
        Loop.Reset();
        foreach (var name in names) Write(name + AssetBundle.Extension, name + ".txt", Encoding.UTF8.GetBytes(name));
        (Assets.basePath, Assets.updatePath) = (folder, null);
    }

    public void Dispose()
    {
        (Assets.basePath, Assets.MAX_BUNDLES_PERFRAME) = (null, 0);
        Assets.Clear();
        Loop.Reset();
        Directory.Delete(folder, true);
    }

    void Write(string bundle, string asset, byte[] bytes)
    {
        using var file = File.Create(Path.Combine(folder, bundle));
        AssetBundle.Write(file, [(asset, AssetKind.Text, bytes)]);
    }

    void Open(params string[] variants)
    {
        Write("manifest.bundle", Manifest.FileName, PackageJson.Write(new Manifest
        {
            activeVariants = variants,
            dirs = [folder],
            bundles = [.. names.Select(name => new BundleRef { name = name + AssetBundle.Extension })],
            assets = [.. names.Select((name, i) => new AssetRef { bundle = i, name = name + ".txt" })],
        }));
        var manifest = Assets.Initialize();
        Until(() => manifest.isDone);
        Assert.Null(manifest.error);
    }

    static void Until(Func<bool> done) => Assert.True(SpinWait.SpinUntil(() =>
    {
        Loop.Step(GameRun.Frame);
        return done();
    }, GameRun.Patience));

    string TextOf(string name) => (Assets.LoadAsset($"{folder}/{name}.txt", typeof(TextAsset)).asset as TextAsset)?.text;

    [Fact]
    public void The_first_active_variant_stands_in_for_its_bundle()
    {
        Write("words.en", "words.txt", "English"u8.ToArray());
        Open("words.en", "words.de");
        Assert.Equal(("English", "names"), (TextOf("words"), TextOf("names")));
    }

    [Fact]
    public void Bundles_over_the_limit_wait_unless_somebody_needs_them_at_once()
    {
        Open();
        Assets.MAX_BUNDLES_PERFRAME = 1;
        var requests = Array.ConvertAll(names, name => Assets.LoadBundleAsync(name + AssetBundle.Extension));
        Loop.Step(GameRun.Frame);
        Assert.Equal([false, true, true], requests.Select(request => request.loadState == LoadState.Init));
        Assert.Equal("tips", TextOf("tips"));
        Until(() => requests.All(request => request.Bundle != null));
    }

    /// <summary>The start would stand still before it.</summary>
    [Fact]
    public void A_damaged_manifest_ends_with_an_error()
    {
        Write("manifest.bundle", Manifest.FileName, new byte[100]);
        var manifest = Assets.Initialize();
        Until(() => manifest.isDone);
        Assert.Contains(Manifest.FileName, manifest.error);
    }

    [Fact]
    public void The_package_may_lie_on_a_web_server()
    {
        using var server = new UpdateServer(folder);
        Assets.basePath = server.Address;
        File.Delete(Path.Combine(folder, "tips.bundle"));
        Open();
        Assert.Equal(("words", null), (TextOf("words"), TextOf("tips")));
    }
}
