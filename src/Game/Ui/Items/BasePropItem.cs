namespace Yunfan.Game;

/// <summary>
/// An item as a square icon: frame by rank, picture, count, stars and marks. A layout may leave out any of them; those that it does not
/// name are found as Frame, Icon, Num, Name, Stars, Level, Lock and OwnHero below the node.
/// </summary>
public class BasePropItem : Component
{
    const float EmptyAlpha = .2f;

    /// <summary>Shows the ids to testers, who get one over every cell.</summary>
    public TestIdShow testIdShow;
    public Image imgBg, imgIcon, imgEmpty, imgMisc;
    /// <summary>Takes the frames without a border.</summary>
    public bool noBorder;
    public MiscStars stars;
    public Label textNum, textName;
    public Node objFrag;
    /// <summary>Writes a count of 1 too.</summary>
    public bool showNumWhenSingle;
    public Node equipInfo, equipLock;
    public Image equipPersonIcon;
    public Label equipLevel;

    bool prepared;
    protected BasicVo _data;
    protected ItemVo _itemVo;

    public BasicVo GetData() => _data;

    /// <summary>Shows an owned item or a description; null shows an empty place.</summary>
    public virtual void SetData(BasicVo data)
    {
        Prepare();
        _data = data;
        _itemVo = data as ItemVo;
        var config = data?.config as ItemConfigVo;
        if (!testIdShow && GMTools.Instance.pGMDebug) testIdShow = TestIdShow.Over(Node);
        if (testIdShow) testIdShow.SetData(data);
        SetRank(config);
        SetIcon();
        if (Show(imgMisc, config?.type == TableItemTypeEnum.equip))
            imgMisc.Sprite = SpriteManager.GetBasePropItemIcon("misc_equip_" + config.subType);
        if (Show(stars, _itemVo?.Config?.pConfigStarNum > 0)) stars.SetPersonStar(_itemVo.Config.pConfigStarNum);
        SetNum();
        if (textName) textName.Text = config?.name ?? "";
        if (objFrag) objFrag.Active = config is { subType: 3003, itemUseVo: not null };
        ShowOwnHero(_itemVo?.OwnHeroId ?? 0);
        if (Show(equipLevel, !string.IsNullOrEmpty(_itemVo?.LevelText))) equipLevel.Text = _itemVo.LevelText;
        if (equipLock) equipLock.Active = _itemVo is { personEquipVo2022.isLock: true };
    }

    void Prepare()
    {
        if (prepared) return;
        prepared = true;
        imgBg ??= Node.Find("Frame")?.Get<Image>();
        imgIcon ??= Node.Find("Icon")?.Get<Image>();
        textNum ??= Node.Find("Num")?.Get<Label>();
        textName ??= Node.Find("Name")?.Get<Label>();
        stars ??= Node.Find("Stars")?.Get<MiscStars>();
        equipLevel ??= Node.Find("Level")?.Get<Label>();
        equipLock ??= Node.Find("Lock");
        equipInfo ??= Node.Find("OwnHero");
        equipPersonIcon ??= Node.Find("OwnHero/OwnHeroHead")?.Get<Image>();
    }

    /// <summary>Switches a part of the cell; true when there is one and it shows.</summary>
    protected static bool Show(Component part, bool on)
    {
        if (!part) return false;
        part.Node.Active = on;
        return on;
    }

    void SetRank(ItemConfigVo config)
    {
        if (!imgBg) return;
        imgBg.Color = Color.White;
        if (config != null) SetRankImpl(_itemVo?.rank ?? config.initRank);
        else (imgBg.Sprite, imgBg.Color) = (SpriteManager.GetRankBgEmpty(), Color.White.Alpha(EmptyAlpha));
    }

    public void SetRankImpl(int rank)
    {
        if (imgBg) imgBg.Sprite = noBorder ? SpriteManager.GetItemRank_N(rank) : SpriteManager.GetItemRank(rank);
    }

    public virtual void SetIcon()
    {
        if (Show(imgIcon, _data != null)) imgIcon.Sprite = (_data.config as ItemConfigVo)?.GetSprite();
        Show(imgEmpty, _data == null);
    }

    public void SetIconActiveFalse() => Show(imgIcon, false);

    /// <summary>Writes the record's own count.</summary>
    public virtual void SetNum() => WriteNum(_data?.num ?? 0, "");

    /// <summary>Writes a count as "x5".</summary>
    public void SetNum(long count) => WriteNum(count, "x");

    public static string CountText(long count, string sign = "x") => sign + TextUtil.numberToString(count, "f2");

    void WriteNum(long count, string sign)
    {
        if (Show(textNum, count > 1 || (count == 1 && showNumWhenSingle))) textNum.Text = CountText(count, sign);
    }

    public void SetNumText(string text)
    {
        if (Show(textNum, true)) textNum.Text = text;
    }

    void ShowOwnHero(int heroId)
    {
        var hero = heroId > 0 ? TableDataManager.GetById<TablePerson>(heroId, false) : null;
        if (equipInfo) equipInfo.Active = hero != null;
        if (hero != null && equipPersonIcon) equipPersonIcon.Sprite = SpriteManager.GetPersonIcon(hero.iconId);
    }

    /// <summary>Shows the head of the hero for whom this item was made; a description alone does not.</summary>
    public void SetEquipInfoByItemId(int itemId) => ShowOwnHero(BagConfig.Instance.GetConfig(itemId)?.tableData?.heroId ?? 0);
}
