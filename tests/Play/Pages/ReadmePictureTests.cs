namespace Yunfan.Tests;

public sealed class ReadmePictureTests : PlayTest
{
    const int Width = 360, Quality = 82;

    static readonly string repository = Path.Combine(ContentFixture.Folder, "..", "..");

    /// <summary>With PICTURES=1 the pictures in docs/pictures are made anew.</summary>
    [Fact]
    public void The_tour_takes_the_pictures_that_the_readme_shows()
    {
        List<string> files = [];
        game.EnterAsVeteran();
        game.Play("readme", name =>
        {
            files.Add($"docs/pictures/{name}.webp");
            if (Environment.GetEnvironmentVariable("PICTURES") != null) ScreenShot.Save(Path.Combine(repository, files[^1]), Width, Quality);
        });

        string readme = File.ReadAllText(Path.Combine(repository, "README.md"));
        Assert.All(files, file => Assert.Contains(file, readme));
    }
}
