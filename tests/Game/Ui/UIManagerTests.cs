using Yunfan.Engine;

namespace Yunfan.Game.Tests;

[Collection(GameCollection.Name)]
public class UIManagerTests : IDisposable
{
    readonly UiFixture ui = new();
    UIManager Pages => ui.Pages;

    public void Dispose() => ui.Dispose();

    public class SampleView : UIViewBase
    {
        public ButtonScaler btnGo;
        public Label textName;
        public Node objPart;
    }

    /// <summary>Notes its slots in the order in which they are called.</summary>
    public class SampleUI : UIPageRelateView<SampleView>
    {
        public static readonly List<string> Calls = [];
        public static bool Fails;

        public override void OnShow(object[] args)
        {
            if (Fails) throw new InvalidOperationException("the page's own mistake");
            Calls.Add($"{ID}.show({string.Join(',', args)}){(UIManager.Instance.isOpenPage(ID) ? " open" : "")}");
        }

        public override void OnShowed(object[] args) => Calls.Add($"{ID}.showed({string.Join(',', args)})");
        public override void OnClose() => Calls.Add($"{ID}.close");
        public override void OnFocus() { base.OnFocus(); Calls.Add($"{ID}.focus"); }
        public override void OnLoseFocus() { base.OnLoseFocus(); Calls.Add($"{ID}.lose"); }
    }

    static string TakeCalls()
    {
        var all = string.Join(' ', SampleUI.Calls);
        SampleUI.Calls.Clear();
        return all;
    }

    [Fact]
    public void APageWithoutALayoutOpensWithAllItsWidgets()
    {
        ui.Row("A", nameof(SampleUI));
        TakeCalls();
        var page = (SampleUI)Pages.OpenPage("A", 1);
        Assert.True(page.view.btnGo && page.view.textName && page.view.objPart);
        Assert.Equal("A.show(1) A.showed(1) A.focus", TakeCalls());
        Assert.Same(page, Pages.OpenPage("A", 2));
        Pages.ClosePage("A");
        Assert.Equal("A.show(2) open A.close A.lose", TakeCalls());
        Assert.Equal((false, ""), (Pages.isOpenPage("A"), Pages.GetCurrentFocusPageName()));
        Assert.Equal("", ui.TakeErrors());
    }
}
