using Yunfan.ContentBuild;

namespace Yunfan.Tests;

/// <summary>The checks of the content build, on the real content and on copies with one mistake.</summary>
public sealed class ContentCheckTests : IDisposable
{
    readonly Folders folders = new(Directory.CreateTempSubdirectory("content").FullName);

    public void Dispose() => Directory.Delete(folders.Root, true);

    static Content Checked(Folders folders)
    {
        var content = new Content(folders);
        Check.Run(content, content.Problems);
        return content;
    }

    /// <summary>Nor does anything still lack its layout, which the build only notes.</summary>
    [Fact]
    public void The_content_has_no_problems()
    {
        var content = Checked(Folders.Find());
        Assert.Empty(content.Problems);
        Assert.True(content.Notes.Count == 0, string.Join('\n', content.Notes));      // "Empty" would cut them short
    }

    [Theory]
    [InlineData("content/layouts/New.layout", "page NewUI\n  node size=10,10\n    node +Image Sprite=Common/nowhere",
        "layouts/New.layout:3: Sprite=Common/nowhere")]
    [InlineData("content/layouts/New.layout", "page NewUI\n  Buton text=x", "layouts/New.layout:2: there is no kind 'Buton'")]
    [InlineData("content/layouts/framework/MsgBoxUI.layout", "page MsgBoxUI\n  PopUp",
        "layouts/framework/MsgBoxUI.layout:1: MsgBoxUIView binds what MsgBoxUI lacks")]
    [InlineData("content/layouts/city/MsgBoxUI.layout", "",
        "layouts/framework/MsgBoxUI.layout:1: layouts/city/MsgBoxUI.layout has the same file name")]
    [InlineData("content/tables/TableItems.tsv", "id\ticonId\n5\tunheard", "tables/TableItems.tsv:2: no picture unheard")]
    [InlineData("content/tables/TablePersonAttributeType.tsv", "AttributeType\tIconId\n1\t1",
        "tables/TablePersonAttributeType.tsv:1: no row says what its picture for the atlas PersonPropIcon is about")]
    [InlineData("content/tables/TableResource.tsv", "id\tpath\n5\tSound/silence.wav", "tables/TableResource.tsv:2: nothing is at Sound/silence.wav")]
    [InlineData("content/tables/TableResource.tsv", "id\tpth\n5\tSound/silence.wav", "tables/TableResource.tsv:1: TableResource has no column pth")]
    [InlineData("content/tables/TableItems.tsv", "id\trank=high\n5\n6", "tables/TableItems.tsv:1: rank holds \"high\"")]
    [InlineData("src/Game/New.cs", "//\nSpriteManager.GetCommonSprite(\"nowhere\");", "src/Game/New.cs:2: there is no picture nowhere")]
    [InlineData("src/Game/New.cs", "AudioManager.Instance.PlaySound(987654);", "src/Game/New.cs:1: there is no sound 987654")]
    [InlineData("src/Game/New.cs", "animator.Play(\"nowhere\");", "src/Game/New.cs:1: there is no clip nowhere")]
    [InlineData("content/tables/TableItemUse.tsv", "id\titemId\n1\t987", "tables/TableItemUse.tsv:2: itemId names 987, which TableItems has not")]
    [InlineData("content/tables/TableAccessType.tsv", "id\tGoToType\n1\t987", "tables/TableAccessType.tsv:2: GoToType 987 leads nowhere")]
    [InlineData("content/tables/TableCampLevel.tsv", "id\n0\n2", "tables/TableCampLevel.tsv:3: 2 stands where 1 has to")]
    [InlineData("content/tables/TableMTBullet.tsv", "id\tselfEffectID\n1\t987", "tables/TableMTBullet.tsv:2: selfEffectID: there is no Effect 987")]
    [InlineData("content/configs/Loot.xml", "<Loot>\n  <Resources item=\"987654\"/></Loot>", "configs/Loot.xml:2: item 987654 is no resource")]
    [InlineData("content/configs/Login.xml", "<Login>\n  <CreateRole nameMaxLength=\"8x\"/></Login>",
        "configs/Login.xml:2: nameMaxLength of CreateRole is not the server's")]
    [InlineData("content/configs/Login.xml", "<Login>\n  <CreateRole2Anim videoName=\"night.webp\"/></Login>",
        "configs/Login.xml:2: nobody draws the film night.webp")]
    [InlineData("content/maps/City/0.asset", "{\n  \"cellSiz\": [1, 1]\n}", "maps/City/0.asset:2: The JSON property 'cellSiz'")]
    [InlineData("content/maps/City/0.asset", "{\n  \"beauty\": [[1, 2, 99]]\n}",
        "maps/City/0.asset:1: there is no picture for the decoration [1,2,99]")]
    [InlineData("content/tables/TableActivityKaifuBossSL.tsv", "id\tbossIds\tgifts\n1\t20101\t102|9",
        "tables/TableActivityKaifuBossSL.tsv:2: fightNum is empty")]
    [InlineData("content/tables/TableRichManScene.tsv", "id\tgrids\n1\t1-8&&2", "tables/TableRichManScene.tsv:2: a list in this row cannot be read")]
    [InlineData("content/materials/Grey.mat", "Gry=1", "materials/Grey.mat:1: Grey.mat: a material has no setting Gry")]
    [InlineData("content/words/new.txt", "MTElementName1=绿\n", "words/new.txt:1: MTElementName1 has a text already")]
    public void A_mistake_is_named_with_file_and_line(string file, string text, string problem) =>
        Assert.Contains(ProblemsWith(file, text), p => p.StartsWith(problem, StringComparison.Ordinal));

    [Theory]
    [InlineData("materials/.Grey.mat.swp")]
    [InlineData("materials/#Grey.mat#")]
    [InlineData("maps/City/0.asset~")]
    [InlineData("tables/.#TableItems.tsv")]
    public void What_an_editor_keeps_beside_an_open_file_is_no_content(string file) =>
        Assert.DoesNotContain(ProblemsWith("content/" + file, "b0VIM 9.1"), p => p.StartsWith(file, StringComparison.Ordinal));

    /// <summary>Lessons point into these pages, and other layouts use their kinds.</summary>
    [Fact]
    public void A_layout_that_cannot_be_read_is_told_alone()
    {
        var problems = ProblemsWith("content/layouts/hud/MainUI.layout", "page MainUI\n\tnode");
        Assert.Contains("layouts/hud/MainUI.layout:2: indent with spaces, not with tabs", problems);
        Assert.DoesNotContain(problems, p => p.Contains("has no node") || p.Contains("there is no kind"));
    }

    List<string> ProblemsWith(string file, string text)
    {
        var real = Folders.Find();
        Copy(real.Sources, folders.Sources);
        Copy(Path.Combine(real.Root, "src", "Game", "Assets"), Path.Combine(folders.Root, "src", "Game", "Assets"));
        File.WriteAllText(Path.Combine(folders.Root, file), text);
        return Checked(folders).Problems.ConvertAll(p => p.ToString());
    }

    static void Copy(string from, string to)
    {
        foreach (var file in TableBuilder.Files(from, "", "*", SearchOption.AllDirectories))
        {
            var copy = Path.Combine(to, Path.GetRelativePath(from, file));
            Directory.CreateDirectory(Path.GetDirectoryName(copy));
            File.Copy(file, copy);
        }
    }
}
