namespace Yunfan.Game;

/// <summary>A line of a login notice: a time and up to three gifts, written as "time,id|count,id|count".</summary>
public sealed class NoticeGiftItem : Component
{
    public Label _time, _Num1, _Num2, _Num3;
    public Image _Icon1, _Icon2, _Icon3;

    public void SetData(string data)
    {
        var parts = (data ?? "").Split(',');
        if (_time) _time.Text = parts[0];
        (Image Icon, Label Num)[] places = [(_Icon1, _Num1), (_Icon2, _Num2), (_Icon3, _Num3)];
        for (int i = 0; i < places.Length; i++)
        {
            var gift = parts.ElementAtOrDefault(i + 1)?.Split('|') is [var id, var count] && int.TryParse(id, out int item) ? (item, count) : default;
            var (icon, num) = places[i];
            if (num) num.Text = gift.item > 0 ? "x" + gift.count : "";
            if (icon) Show(icon, gift.item);
        }
    }

    // An icon stands in its frame.
    static void Show(Image icon, int item)
    {
        var config = item > 0 ? BagConfig.Instance.GetConfig(item) : null;
        icon.Node.Active = config != null;
        if (config != null) icon.Sprite = config.GetSprite();
        if (icon.Node.Parent.Get<Image>() is { } frame) frame.Sprite = SpriteManager.GetItemRank(config?.initRank ?? 0);
    }
}
