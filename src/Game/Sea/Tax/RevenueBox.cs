using System.Numerics;

namespace Yunfan.Game;

/// <summary>The picture of a box of income. Pieces of the income pop up around it and fly into it.</summary>
public sealed class RevenueBox : Component
{
    const float FlightTime = 1.5f;

    /// <summary>A piece, hidden. It has an "icon", may have a text, and tells when it has popped up.</summary>
    public Node revenueEffTemp;

    public static Vector2 NearTheBox() => new(SharedRandom.Range(-50, 51), SharedRandom.Range(-10, 51));

    public void ShowFilling(float part) => Get<Image>().Sprite =
        SpriteManager.GetSeaChapterRevenueSprite(part >= 2f / 3 ? "BoxReward_3" : part >= 1f / 3 ? "BoxReward_2" : "BoxReward_1");

    /// <summary>Something of the tax of a chapter that lies behind the player.</summary>
    public void PopTax(Vector2 place)
    {
        var chapter = SeaConfig.Instance.GetChapterConfigVo(SharedRandom.Range(1, Math.Max(2, SeaModel.Instance.pCurChapter)));
        Pop(chapter.pRevenueAwardList, place, chapter.pTitle2);
    }

    /// <summary>
    /// One of these items, but not the last of several. The place counts from the parent of the pieces. While a page covers the box, none comes:
    /// they would wait, and all fly at once when it goes.
    /// </summary>
    public void Pop(List<ItemInfo> items, Vector2 place, string title = "")
    {
        if (items.Count == 0 || !Node.ActiveInScene) return;
        var piece = revenueEffTemp.Copy(revenueEffTemp.Parent);
        (piece.LocalPosition, piece.Active) = (new(place, 0), true);
        var icon = piece.FindDeep("icon");
        icon.Get<Image>().Sprite = SpriteManager.GetItem(items[SharedRandom.Range(0, Math.Max(1, items.Count - 1))].id);
        if (piece.GetInChildren<Label>() is { } label) label.Text = title;
        piece.Get<AnimationDelegate>().animationDelegate = _ =>
        {
            icon.SetParent(Node, keepWorld: true);
            icon.MoveTo(new(Node.Box.Center, 0), FlightTime).OnComplete(icon.Destroy);
            icon.ScaleTo(0, FlightTime, Ease.InQuint);
            piece.Destroy();
        };
    }
}
