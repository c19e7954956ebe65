using System.Numerics;

namespace Yunfan.Game;

/// <summary>One floating text: a picture, a word and a number side by side, of which its style may leave any out.</summary>
public sealed class HPChangeItem : Component
{
    enum E_Stage { virgin, running, done }

    /// <summary>A text that is pushed to its limit fades over this last stretch, and then makes room.</summary>
    const float FadeStretch = 50, Gap = 4;

    /// <summary>In parts of the text's size.</summary>
    const float ItalicLean = .2f, UsualLineSpacing = 1.25f;

    public Image _imgPrefix;
    public Label _textPrefix, _textDamage;

    HPChangeConfigVo _data;
    Curve _curveTrans, _curveScale, _curveAlpha;
    E_Stage _stage;
    Vector3 _beginPos;
    float _canShowTime, _localTime, _pushedBy;

    /// <summary>The corners of the room that it takes in its stack, in world units.</summary>
    public Vector2 pMin => Node.Position.AsVector2() + (Box.Min - _data.pGroupInfo.pSizeOffset / 2) * Node.LocalScale.X;
    public Vector2 pMax => Node.Position.AsVector2() + (Box.Max + _data.pGroupInfo.pSizeOffset / 2) * Node.LocalScale.X;

    public int GetHPChangeID() => _data.pID;
    public bool IsRunning() => _stage == E_Stage.running;
    public bool IsDone() => _stage == E_Stage.done;

    internal void SetData(HPChangeContext context, HPChangeConfigVo style, Box screen, float canShowTime)
    {
        ResetByConfig(style);
        var picture = style.pPrefixImgInfo;
        if (picture.pEnable) _imgPrefix.Sprite = context.pSpecificSprite ?? SpriteManager.GetHPChangeIcon(picture.pName ?? "");
        _textPrefix.Text = style.pPrefixTextInfo.pEnable ? style.pPrefixTextInfo.pText ?? "" : "";
        _textDamage.Text = style.pDamageInfo.pEnable ? $"{style.pDamageInfo.pText}{Math.Abs(context.pVal)}" : "";
        Arrange();

        var range = style.pBornOffset;
        _beginPos = context.pBeginPos + new Vector3(SharedRandom.Range(range.X, range.Y), SharedRandom.Range(range.Z, range.W), 0);
        if (style.pBornScreenMarginInfo.pEnable) KeepInside(screen, style.pBornScreenMarginInfo.pMargin);
        (_stage, _canShowTime, _localTime, _pushedBy) = (E_Stage.virgin, canShowTime, 0, 0);
        Node.SortAt(context.pSortingOrder);
        Node.Position = _beginPos;
        Node.Active = false;
    }

    /// <summary>A long text keeps further from the sides than the margin says, so that none of it is cut off at its largest.</summary>
    void KeepInside(Box screen, Vector4 margin)
    {
        float largest = _curveScale is { Keys.Length: > 0 } ? _curveScale.Keys.Max(static key => key.Value) : 1;
        var min = screen.Node.ToWorld(screen.Min) + new Vector2(Math.Max(margin.X, -Box.Min.X * largest), margin.Z);
        var max = screen.Node.ToWorld(screen.Max) - new Vector2(Math.Max(margin.Y, Box.Max.X * largest), margin.W);
        _beginPos = new(Vector2.Min(Vector2.Max(_beginPos.AsVector2(), min), max), _beginPos.Z);
    }

    // ---- Style ----

    void ResetByConfig(HPChangeConfigVo style)
    {
        if (ReferenceEquals(style, _data)) return;
        _data = style;
        var (own, fallback) = (style.pCurveInfo, HPChangeConfig.Instance.pDefaultConfig.pCurveInfo);
        _curveTrans = FindCurve(own.pTrans, fallback.pTrans, "位移");
        _curveScale = FindCurve(own.pScale, fallback.pScale, "缩放");
        _curveAlpha = FindCurve(own.pAlpha, fallback.pAlpha, "透明度");
        Style(_textPrefix, style.pPrefixTextInfo);
        Style(_textDamage, style.pDamageInfo);
        _imgPrefix.Node.Active = style.pPrefixImgInfo.pEnable;
        _imgPrefix.Box.Size = style.pPrefixImgInfo.pSize;
        var (row, column) = style.pDamageInfo.pFont.pAlignment is >= 0 and <= 8 and var alignment ? Math.DivRem(alignment, 3) : (1, 1);
        Box.Pivot = new(column / 2f, 1 - row / 2f);
    }

    Curve FindCurve(int id, int fallbackID, string what)
    {
        if (AnimationCurveConfig.Instance.GetAnimationCurve(id) is { } curve) return curve;
        ZOLogger.LogError(E_ZOLogType.hpChange, $"飘字ID【{_data.pID}】未找到{what}曲线ID【{id}】");
        return AnimationCurveConfig.Instance.GetAnimationCurve(fallbackID);
    }

    static void Style(Label label, HPChangeConfigVo.TextInfo style)
    {
        var (font, gradient, outline, shadow) = (style.pFont, style.pGradient, style.pOutline, style.pShadow);
        (label.FontSize, label.LineSpacing) = (font.pFontSize, font.pLineSpacing * UsualLineSpacing);
        (label.Bold, label.Lean) = (font.pFontStyle is 1 or 3, font.pFontStyle is 2 or 3 ? font.pFontSize * ItalicLean : 0);
        (label.Color, label.BottomColor) = gradient.pEnable ? (gradient.pTop, gradient.pBottom) : (font.pColor, Color.Clear);
        // Half of a label's outline lies inside its letters.
        (label.OutlineColor, label.OutlineWidth) = outline.pEnable ? (outline.pColor, outline.pStrength * 2) : (Color.Clear, 0);
        (label.ShadowColor, label.ShadowOffset) = (shadow.pEnable ? shadow.pColor : Color.Clear, new(0, -shadow.pStrength));
    }

    /// <summary>Puts the parts into a row, and gives the text's rectangle the size of that row.</summary>
    void Arrange()
    {
        float width = 0, height = 0;
        if (_imgPrefix.Node.Active) Append(_imgPrefix.Box, _imgPrefix.Box.Size, _data.pPrefixImgInfo.pOffset);
        foreach (var label in (ReadOnlySpan<Label>)[_textPrefix, _textDamage])
            if (label.Text != "") Append(label.Box, new(label.PreferredWidth + label.OutlineWidth, label.FontSize + label.OutlineWidth), default);
        Box.Size = new(Math.Max(width - Gap, 0), height);

        void Append(Box part, Vector2 size, Vector2 offset)
        {
            part.Hang(new(0, .5f), new Vector2(width, 0) + offset, size);
            (width, height) = (width + size.X + Gap, Math.Max(height, size.Y));
        }
    }

    // ---- Motion ----

    internal void Tick(float now, float deltaTime)
    {
        if (now < _canShowTime) return;
        if (_stage == E_Stage.virgin)
        {
            (_stage, Node.Active) = (E_Stage.running, true);
            Node.SetLast();
        }
        if (_localTime >= _data.pTime) _stage = E_Stage.done;
        else Show();
        _localTime += deltaTime;
    }

    void Show()
    {
        float age = _localTime / _data.pTime;
        float room = _pushedBy > 0 ? Math.Clamp((_data.pGroupInfo.pMaxOffsetY - _pushedBy) / FadeStretch, 0, 1) : 1;
        Node.Position = _beginPos + new Vector3(0, _pushedBy + (_curveTrans?.At(age) ?? 0), 0);
        Node.LocalScale = new(_curveScale?.At(age) ?? 1);
        Get<CanvasGroup>().Alpha = (_curveAlpha?.At(age) ?? 1) * room;
        if (room == 0) _stage = E_Stage.done;
    }

    /// <summary>Moves up until it no longer covers the other text of its group. True when it had to move.</summary>
    internal bool MakeWayFor(HPChangeItem other)
    {
        int group = _data.pGroupInfo.pID;
        if (group <= 0 || group != other._data.pGroupInfo.pID || !IsRunning() || !other.IsRunning()) return false;
        var covered = Vector2.Min(pMax, other.pMax) - Vector2.Max(pMin, other.pMin);
        if (covered.X <= 0 || covered.Y <= .01f) return false;
        float push = other.pMax.Y - pMin.Y;
        _pushedBy += push;
        Node.Position += new Vector3(0, push, 0);
        return true;
    }
}
