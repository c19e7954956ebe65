namespace Yunfan.Tests;

/// <summary>The content build holds that a source gives what names it; here its button has to lead there.</summary>
public sealed class SourceWayTests : PlayTest
{
    [Fact]
    public void Every_source_of_an_item_is_reached_by_its_button()
    {
        game.EnterAsVeteran();
        game.Do("gm activity day 8\nsleep 1.2");       // the points activity runs
        var items = TableDataManager.GetAll<TableItems>();
        List<string> astray = [];
        foreach (var source in TableDataManager.GetAll<TableAccessType>())
        {
            var naming = items.Where(item => item.goToAccess?.Contains(source.id) == true);
            if (naming.MinBy(item => item.goToAccess.IndexOf(source.id)) is not { } item) continue;

            JumpManager.Instance.Jump((int)JumpManager.E_JumpType.MainUI);
            game.Pass(1, frame: .1f);
            UIManager.Instance.OpenPage(nameof(AccessUI), BagConfig.Instance.GetConfig(item.id));
            game.Do($"sleep 0.4\nclick AccessUI/{item.goToAccess.IndexOf(source.id)}/Go");
            game.Pass(3, frame: .1f);
            string page = UIManager.Instance.GetCurrentFocusPageName();
            if (page != source.OpenPageName) astray.Add($"{source.id} {source.AccessName} leads to {page}, not to {source.OpenPageName}");
        }
        Assert.True(astray.Count == 0, string.Join('\n', astray));
    }
}
