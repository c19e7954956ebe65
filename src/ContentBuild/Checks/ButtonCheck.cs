using Yunfan.Engine;
using Yunfan.Game;

namespace Yunfan.ContentBuild;

/// <summary>Amber marks the one main action of a page, so no cell of a list has such a button. And every button can be touched.</summary>
static class ButtonCheck
{
    public static IEnumerable<string> ProblemsOf(Node page) => AmberInLists(page).Concat(Untouchable(page));

    /// <summary>Wells, plates and texts let touches through: a button made of them needs a picture that takes them.</summary>
    static IEnumerable<string> Untouchable(Node page) =>
        from button in page.GetAllInChildren<ButtonScaler>(inactive: true)
        where button.Enabled && !button.Node.GetAllInChildren<Graphic>(inactive: true).Exists(static part => part.RaycastTarget)
        select $"no touch reaches {button.Node.Name} of {page.Name}: nothing of it has RaycastTarget=yes";

    static IEnumerable<string> AmberInLists(Node page) =>
        from face in page.GetAllInChildren<Image>(inactive: true)
        where IsAmber(face) && IsInList(face.Node)
        select $"{face.Node.Name} of {page.Name} is amber, and its list shows many of it";

    static bool IsAmber(Image face) => face.Sprite?.Name is "Common/btn_amber" or "Common/btn_small_amber" && face.Get<ButtonScaler>() is not null;

    static bool IsInList(Node node) => node is not null && (node.Get<UICircularScrollView>() is not null || IsInList(node.Parent));
}
