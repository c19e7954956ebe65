using System.Text;

namespace Yunfan.Game.Tests;

/// <summary>Version files, the resource disk and bundles: what the content build writes and every client must read.</summary>
public sealed class PackageFilesTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("package").FullName;

    public void Dispose() => Directory.Delete(folder, true);

    string PathOf(string name) => Path.Combine(folder, name);

    [Fact]
    public void Version_file_has_its_fixed_bytes()
    {
        File.WriteAllText(PathOf("a.bundle"), "123456789");
        Versions.BuildVersions(folder, ["a.bundle"], 181);

        var bytes = Convert.ToHexString(File.ReadAllBytes(PathOf("ver")));
        Assert.StartsWith("B500000002000000" + "03726573", bytes);
        Assert.EndsWith("08612E62756E646C65" + "0900000000000000" + "08" + "6362663433393236", bytes);
        Assert.Equal(181, Versions.LoadVersion(PathOf("ver")));
        Assert.Equal(-1, Versions.LoadVersion(PathOf("none")));
    }

    [Fact]
    public void Bundles_are_found_loose_or_inside_the_disk()
    {
        foreach (var (file, text) in new[] { ("one.bundle", "first"), ("two.bundle", "second") })
            using (var stream = File.Create(PathOf(file)))
                AssetBundle.Write(stream, [("t.txt", AssetKind.Text, Encoding.UTF8.GetBytes(text)), ("a.png", AssetKind.Texture, [1, 2, 3])]);
        Versions.BuildVersions(folder, ["one.bundle", "two.bundle"], 1);
        File.Delete(PathOf("two.bundle"));
        Assert.True(Versions.LoadDisk(PathOf("res")));

        Assert.Equal("first", Text(PathOf("one.bundle")));
        Assert.Equal("second", Text(PathOf("two.bundle")));
        Assert.Null(Versions.LoadAssetBundleFromFile(PathOf("three.bundle")));

        static string Text(string path)
        {
            using var bundle = Versions.LoadAssetBundleFromFile(path);
            Assert.Null(bundle.Read("T.txt"));
            return Encoding.UTF8.GetString(bundle.Read("t.txt"));
        }
    }

    [Fact]
    public void Damaged_bundles_are_refused()
    {
        using var good = new MemoryStream();
        AssetBundle.Write(good, [("t.txt", AssetKind.Text, new byte[100])]);
        File.WriteAllBytes(PathOf("cut.bundle"), good.ToArray()[..^1]);
        File.WriteAllBytes(PathOf("other.bundle"), Encoding.UTF8.GetBytes("<html>404</html>"));
        Assert.Throws<InvalidDataException>(() => AssetBundle.Open(PathOf("cut.bundle")));
        Assert.Throws<InvalidDataException>(() => AssetBundle.Open(PathOf("other.bundle")));
        Assert.Null(Versions.LoadAssetBundleFromFile(PathOf("cut.bundle")));
    }

    [Theory]
    [InlineData("deep/er/a.bundle", 5, "cbf43926", true)]
    [InlineData("../a.bundle", 5, "cbf43926", false)]
    [InlineData("x/../../a.bundle", 5, "cbf43926", false)]
    [InlineData("/etc/x", 5, "cbf43926", false)]
    [InlineData("C:\\x", 5, "cbf43926", false)]
    [InlineData("..\\x", 5, "cbf43926", false)]
    [InlineData("a.bundle", 5, "../x", false)]
    [InlineData("a.bundle", -5, "cbf43926", false)]
    public void Entries_cannot_leave_the_content_directory(string name, long length, string hash, bool allowed)
    {
        using (var writer = new BinaryWriter(File.Create(PathOf("ver.tmp"))))
        {
            writer.Write(7);
            writer.Write(1);
            new VFile { name = name, len = length, hash = hash }.Serialize(writer);
        }
        if (!allowed)
        {
            Assert.Throws<InvalidDataException>(() => Versions.LoadVersions(PathOf("ver.tmp"), true));
            return;
        }
        Assert.Equal(length, Assert.Single(Versions.LoadVersions(PathOf("ver.tmp"), true)).len);
        Assert.True(Directory.Exists(PathOf("deep/er")));
    }

    [Fact]
    public void A_file_is_new_when_it_differs_in_length_or_hash()
    {
        File.WriteAllText(PathOf("new.bundle"), "123456789");
        Assert.False(Versions.IsNew(PathOf("new.bundle"), 9, "CBF43926"));
        Assert.True(Versions.IsNew(PathOf("new.bundle"), 9, "cbf43927"));
        Assert.True(Versions.IsNew(PathOf("new.bundle"), 8, "cbf43926"));
        Assert.True(Versions.IsNew(PathOf("missing.bundle"), 9, "cbf43926"));
        using var locked = new FileStream(PathOf("new.bundle"), FileMode.Open, FileAccess.ReadWrite, FileShare.None);
        Assert.True(Versions.IsNew(PathOf("new.bundle"), 9, "cbf43926"));
    }
}
