using Yunfan.Engine;
using Yunfan.Game;

namespace Yunfan.ContentBuild;

/// <summary>Amber marks the one main action of a page, so no cell of a list has such a button.</summary>
static class ButtonCheck
{
    public static IEnumerable<string> ProblemsOf(Node page) =>
        from face in page.GetAllInChildren<Image>(inactive: true)
        where IsAmber(face) && IsInList(face.Node)
        select $"{face.Node.Name} of {page.Name} is amber, and its list shows many of it";

    static bool IsAmber(Image face) => face.Sprite?.Name is "Common/btn_amber" or "Common/btn_small_amber" && face.Get<ButtonScaler>() is not null;

    static bool IsInList(Node node) => node is not null && (node.Get<UICircularScrollView>() is not null || IsInList(node.Parent));
}
