namespace Yunfan.Game;

/// <summary>A card that a draw or a box has given: a hero or an item, with the colour of its rarity.</summary>
public class PersonDrawCardBasicItem : Component
{
    /// <summary>Heroes who come with so many stars are presented on a page of their own.</summary>
    public const int GreatStars = 5;

    public const int NoColour = 0, White = 1, Blue = 2, Purple = 3, Orange = 4;

    public BasePersonItem _objPerson;
    public CardItemFace _objItem;
    public Image smallBag_full, smallBag_split_body, smallBag_split_side1;

    int _effectType;
    TablePerson hero;

    public int GetEffectType() => _effectType;

    /// <summary>The hero on the card when he is a great one; else null.</summary>
    public TablePerson GetTablePerson() => hero?.starNum >= GreatStars ? hero : null;

    public void SetDataImpl(ItemInfo drawn)
    {
        var item = drawn == null ? null : BagConfig.Instance.GetConfig(drawn.id);
        bool isCard = item?.type == TableItemTypeEnum.CharacterCharActivation;
        ShowHero(isCard ? TableDataManager.GetById<TablePerson>(item.subType, false) : null);
        if (hero != null) _objPerson.SetData(hero, item.pConfigStarNum >= 1 ? item.pConfigStarNum : hero.starNum, hero.initLv);
        if (item == null || isCard) return;
        _objItem.Node.Active = true;
        _objItem.SetData(drawn.id, drawn.num);
        _effectType = item.initRank < Blue ? NoColour : Math.Min(item.initRank, Purple);
    }

    public void SetPersonDataImpl(PersonVo person)
    {
        ShowHero(person.tabPerson);
        _objPerson.SetData(person);
    }

    void ShowHero(TablePerson row)
    {
        hero = row;
        (_objPerson.Node.Active, _objItem.Node.Active) = (row != null, false);
        _effectType = row == null ? NoColour : Math.Clamp(row.personAptitude, White, Orange);
    }

    /// <summary>Gives the card the wrapping of a pack.</summary>
    public void SetUI(int packId)
    {
        Wrap(smallBag_full, nameof(smallBag_full));
        Wrap(smallBag_split_body, nameof(smallBag_split_body));
        Wrap(smallBag_split_side1, nameof(smallBag_split_side1));

        void Wrap(Image part, string sprite)
        {
            if (part) part.Sprite = SpriteManager.GetMarketTenCardIcon(packId, sprite);
        }
    }

    /// <summary>The light of a rarity.</summary>
    public static Color ColourOf(int effectType) =>
        Color.Parse(effectType switch { Blue => "#62BDFF", Purple => "#C08BFF", Orange => "#FFC94D", _ => "#FFF9EC" });
}

/// <summary>The card of a single draw; its page turns it.</summary>
public class PersonDrawCardOneItem : PersonDrawCardBasicItem
{
    public void SetData(ItemInfo drawn) => SetDataImpl(drawn);
    public void SetPersonData(PersonVo person) => SetPersonDataImpl(person);
}
