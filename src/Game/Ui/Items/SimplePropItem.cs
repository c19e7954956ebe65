namespace Yunfan.Game;

/// <summary>A light item cell: frame, icon and a count that comes ready written.</summary>
public sealed class SimplePropItem : Component
{
    public Image _imgBg, _imgIcon;
    public Label _textNum;

    int _id;
    bool _clickShowTips;

    ButtonScaler Button => Get<ButtonScaler>();

    protected override void OnCreated()
    {
        if (Button) Button.onClick = OnClick;
    }

    public void SetData(int id, string num, bool clickShowTips = true)
    {
        (_id, _clickShowTips) = (id, clickShowTips);
        _imgBg ??= Node.Find("Frame")?.Get<Image>();
        _imgIcon ??= Node.Find("Icon")?.Get<Image>();
        _textNum ??= Node.Find("Num")?.Get<Label>();
        var row = TableDataManager.GetById<TableItems>(id, false);
        SetImg(_imgBg, row == null ? null : SpriteManager.GetItemRank(row.rank));
        SetImg(_imgIcon, row == null ? null : SpriteManager.GetItem(row.iconId));
        if (_textNum) _textNum.Text = num;
        if (Button) Button.onClick = OnClick;
    }

    public static void SetImg(Image image, Sprite sprite)
    {
        if (!image) return;
        image.Node.Active = sprite != null;
        image.Sprite = sprite;
    }

    public void SetScrollRect(ScrollRect scrollRect)
    {
        if (Button) Button.baseScrollRect = scrollRect;
    }

    public void OnClick()
    {
        if (_clickShowTips && _id > 0) ItemTipsUIManager.Instance.Show(_id);
    }
}
