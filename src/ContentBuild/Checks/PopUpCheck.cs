using Yunfan.Engine;
using Yunfan.Game;

namespace Yunfan.ContentBuild;

/// <summary>Pop-ups leave room at both sides, and no close knob reaches over the screen's edge.</summary>
public static class PopUpCheck
{
    const float Widest = 640, Slack = .5f;

    [Rule]
    public static void Run(Content content)
    {
        var layouts = LayoutCheck.Read(content, []);
        foreach (var name in layouts.Templates.Where(PageClasses.Has).Order(StringComparer.Ordinal))
        {
            Node page;
            try { page = layouts.Build(name); }
            catch (ContentException) { continue; }
            var problems = ProblemsOf(page).Concat(ButtonCheck.ProblemsOf(page));
            foreach (var problem in problems.Distinct()) content.Problems.Add(ViewCheck.Place(content, name) with { Text = problem });
        }
    }

    public static IEnumerable<string> ProblemsOf(Node page)
    {
        var screen = new Node("Screen");
        screen.AddBox().Size = new(UICameraCtrl.DesignWidth, UICameraCtrl.DesignHeight);
        page.SetParent(screen);
        foreach (var image in page.GetAllInChildren<Image>(inactive: true))
        {
            if (image.Box is not { } box || image.Node.GetInParents<ScrollRect>() is not null) continue;
            // A sheet spans the whole screen on purpose.
            bool tooWide = box.Width is > Widest + Slack and < UICameraCtrl.DesignWidth;
            if (tooWide && image.Sprite?.Name == "Common/panel" && IsBesideDimming(image.Node))
                yield return $"{page.Name} is {box.Width} wide; a pop-up has at most {Widest}";
            if (image.Sprite?.Name == "Common/knob_close" && !IsOnScreen(box))
                yield return $"the screen's edge cuts {image.Node.Name} of {page.Name}";
        }
    }

    static bool IsBesideDimming(Node node)
    {
        var window = node;
        while (window is not null && window.Name != "Window") window = window.Parent;
        return window?.Parent.Find("Mask") is not null;
    }

    static bool IsOnScreen(Box box)
    {
        var far = System.Numerics.Vector2.Max(-box.Node.ToWorld(box.Min), box.Node.ToWorld(box.Max));
        return far.X <= UICameraCtrl.DesignWidth / 2 + Slack && far.Y <= UICameraCtrl.DesignHeight / 2 + Slack;
    }
}
