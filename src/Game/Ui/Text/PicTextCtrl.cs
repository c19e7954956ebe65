using System.Globalization;
using System.Numerics;

namespace Yunfan.Game;

/// <summary>A number drawn with pictures of digits; a frame can follow its width.</summary>
public sealed class PicTextCtrl : Component
{
    public Vector2 _cellSize, _spacing;
    /// <summary>The pictures of 0 to 9.</summary>
    public Sprite[] _spriteNumberList = [];
    public Node _tsfBind;
    /// <summary>The frame's least and greatest width, and what it has more than the number.</summary>
    public Vector2 _bindSizeRange = new(0, 9999999);
    public float _bindOffset;

    readonly List<Image> images = [];
    long? shown;
    int count;

    public void SetData(long num)
    {
        if (num == shown) return;
        shown = num;
        var digits = num.ToString(CultureInfo.InvariantCulture).TrimStart('-');
        while (images.Count < digits.Length) images.Add(MakeDigit());
        for (int i = 0; i < images.Count; i++)
        {
            images[i].Node.Active = i < digits.Length;
            if (i < digits.Length && digits[i] - '0' < _spriteNumberList.Length) images[i].Sprite = _spriteNumberList[digits[i] - '0'];
        }
        if (digits.Length == count) return;
        count = digits.Length;
        float step = _cellSize.X + _spacing.X;
        Box.Size = new(step * count - _spacing.X, _cellSize.Y);
        for (int i = 0; i < count; i++) images[i].Box.AnchoredPosition = new(step * i, 0);
        if (_tsfBind) _tsfBind.Box.Width = Math.Clamp(Box.Width + _bindOffset, _bindSizeRange.X, _bindSizeRange.Y);
    }

    Image MakeDigit()
    {
        var node = new Node("digit", Node);
        node.AddBox().Hang(new(0, 1), default, _cellSize);
        var image = node.Add<Image>();
        image.RaycastTarget = false;
        return image;
    }

    public void Clear()
    {
        (shown, count) = (null, 0);
        foreach (var image in images) image.Node.Active = false;
    }
}
