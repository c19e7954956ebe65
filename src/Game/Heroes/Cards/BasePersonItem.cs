namespace Yunfan.Game;

/// <summary>
/// The card of a hero, of a template or of an entry in the handbook. It finds its parts by the names that they have in the kind
/// HeroCard; a layout may leave out any of them.
/// </summary>
public class BasePersonItem : Component
{
    protected Image imgRank, imgIcon, imgMask, imgPersonType, imgPersonTypeBg, Aptitude, AngleLeft, AngleRight, UrAngleBox, ImgInBuilding;
    protected Label lv, lifeTreeLevel, textName;
    protected Node levelRow, personLifeTreeInfo, imgIsNew, buildIngInfo, blackMask;
    protected MiscStars starList;

    bool found;

    public PersonVo GetPersonVo() => pPersonData;
    public TablePerson GetTablePerson() => tablePerson;

    /// <summary>Null while the card shows only a template.</summary>
    public PersonVo pPersonData { get; private set; }

    TablePerson tablePerson;

    /// <summary>A hero with the level that counts now.</summary>
    public virtual void SetData(PersonVo hero, int depth = 0, bool smallModel = true)
    {
        if (hero != null) ShowFace(hero.tabPerson, hero.star, hero.GetCurLevel(), hero);
        pPersonData = hero;
    }

    /// <summary>A template with its first stars, and without a level.</summary>
    public void SetData(TablePerson row, int depth = 0) => SetData(row, row.starNum, level: 0);

    /// <summary>Somebody else's hero, of whom no record is kept. Level 0 shows none.</summary>
    public void SetData(TablePerson row, int star, int level)
    {
        ShowFace(row, star, level, null);
        pPersonData = null;
    }

    public void SetDataMap(PersonMapVo entry, int star, bool isBlackMask = false)
    {
        SetData(entry.tabPerson, star, level: 0);
        SetBlackMask(isBlackMask);
    }

    public void SetDataNextMap(PersonMapVo entry, int star) => SetDataMap(entry, star);

    /// <summary>Darkens the card until it shows the next hero.</summary>
    public void SetBlackMask(bool dark) => Show(blackMask, dark);

    public void SetStarNum(int star)
    {
        if (starList) starList.SetPersonStar(star);
    }

    public void SetLevel(int level)
    {
        if (lv) lv.Text = level.ToString();
    }

    void ShowFace(TablePerson row, int star, int level, PersonVo hero)
    {
        FindParts();
        tablePerson = row;
        if (imgRank) imgRank.Sprite = SpriteManager.GetPersonRank(row.personType);
        if (imgMask) imgMask.Sprite = SpriteManager.GetPersonRankMask(row.personType);
        if (imgIcon) imgIcon.Sprite = SpriteManager.GetPersonIcon(row.iconId);
        if (imgPersonType) imgPersonType.Sprite = SpriteManager.GetPersonType(row.personType);
        if (imgPersonTypeBg) imgPersonTypeBg.Sprite = SpriteManager.GetPersonTypeBg(row.personType);
        if (textName) textName.Text = row.personName;
        SetStarNum(star);
        SetLevel(level);
        ShowAptitude(row);

        bool inTree = personLifeTreeInfo && hero != null && hero.IsLifeTreePos();
        Show(levelRow, level > 0 && !inTree);
        if (Show(personLifeTreeInfo, inTree) && lifeTreeLevel) lifeTreeLevel.Text = level.ToString();
        Show(imgIsNew, hero is { isNew: true });
        Show(blackMask, false);
        if (Show(buildIngInfo, hero?.buildingObjId > 0)) ShowBuilding(hero.buildingObjId);
    }

    void ShowAptitude(TablePerson row)
    {
        if (Aptitude) Aptitude.Sprite = SpriteManager.GetPersonAptitude(row.personAptitude);
        bool isUR = row.personAptitude == PersonModel.URAptitude;
        foreach (var corner in (ReadOnlySpan<Image>)[AngleLeft, AngleRight])
            if (corner && Show(corner.Node, isUR)) corner.Sprite = SpriteManager.GetPersonAngle(row.personRank);
        if (UrAngleBox && Show(UrAngleBox.Node, row.personAptitude > PersonModel.URAptitude))
            UrAngleBox.Sprite = SpriteManager.GetPersonAngleBox(row.personRank);
    }

    void ShowBuilding(int objId)
    {
        if (ImgInBuilding && LCModel.Instance.GetPlayerBuildingVoByObjID(objId) is { } building)
            ImgInBuilding.Sprite = CityMapConfig.Instance.GetBuildingSkin(building.pConfigID, building.pLevel, 1);
    }

    /// <summary>Switches a part of the card; true when there is one and it shows.</summary>
    protected static bool Show(Node part, bool on)
    {
        if (!part) return false;
        part.Active = on;
        return on;
    }

    void FindParts()
    {
        if (found) return;
        found = true;
        foreach (var part in Node.Branch())
            switch (part.Name)
            {
                case "imgRank": imgRank = part.Get<Image>(); break;
                case "imgIcon": imgIcon = part.Get<Image>(); break;
                case "mask": imgMask = part.Get<Image>(); break;
                case "imgPersonType": imgPersonType = part.Get<Image>(); break;
                case "imgPersonTypeBg": imgPersonTypeBg = part.Get<Image>(); break;
                case "Aptitude": Aptitude = part.Get<Image>(); break;
                case "angleLeft": AngleLeft = part.Get<Image>(); break;
                case "angleRight": AngleRight = part.Get<Image>(); break;
                case "urAngleBox": UrAngleBox = part.Get<Image>(); break;
                case "starList": starList = part.Get<MiscStars>(); break;
                case "textName": textName = part.Get<Label>(); break;
                case "lv": (lv, levelRow) = (part.Get<Label>(), part.Parent.Name == "HeroLevel" ? part.Parent : part); break;
                case "PersonLifeTreeInfo": personLifeTreeInfo = part; break;
                case "LifeTreeLevel": lifeTreeLevel = part.Get<Label>(); break;
                case "imgIsNew": imgIsNew = part; break;
                case "buildIngInfo": buildIngInfo = part; break;
                case "ImgInBuilding": ImgInBuilding = part.Get<Image>(); break;
                case "blackMask": blackMask = part; break;
            }
    }
}
