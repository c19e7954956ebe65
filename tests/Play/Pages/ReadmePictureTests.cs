namespace Yunfan.Tests;

public sealed class ReadmePictureTests : PlayTest
{
    const int Width = 360, Quality = 82;

    static readonly string repository = Path.Combine(ContentFixture.Folder, "..", "..");

    /// <summary>With PICTURES=1 the pictures in docs/pictures are made anew.</summary>
    [Fact]
    public void The_tours_take_the_pictures_that_the_readme_shows()
    {
        List<string> files = [];
        void Shoot(string name)
        {
            files.Add($"docs/pictures/{name}.webp");
            if (Environment.GetEnvironmentVariable("PICTURES") != null) ScreenShot.Save(Path.Combine(repository, files[^1]), Width, Quality);
        }

        game.EnterCity();
        game.Play("readme-sea", shoot: Shoot);
        game.MakeVeteran();
        game.Play("readme", shoot: Shoot);

        string readme = File.ReadAllText(Path.Combine(repository, "README.md"));
        Assert.All(files, file => Assert.Contains(file, readme));
    }
}
