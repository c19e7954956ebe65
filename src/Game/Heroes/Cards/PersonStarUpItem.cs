namespace Yunfan.Game;

/// <summary>A card that can be ticked, unless its hero drives a mount or is in a team.</summary>
public class PersonStarUpItem : BasePersonItem
{
    public Node objSelect, module;
    public Label modulelText;
    public ButtonScaler btn;

    public bool isSelect => objSelect.Active;

    public void SetSelect(bool selected) => objSelect.Active = selected;
    public void Toggle() => SetSelect(!isSelect);

    public override void SetData(PersonVo hero, int depth = 0, bool smallModel = true)
    {
        base.SetData(hero);
        SetLevel(hero.level);
        bool drives = hero.ride != null;
        module.Active = drives || PersonModel.Instance.isInFightList(hero.id);
        modulelText.Text = drives ? "已装备座驾" : "出战中...";
        btn.Enabled = !module.Active;
    }
}

/// <summary>A square place with the head and the stars of a hero, or an empty one.</summary>
public class PersonStarUpChangeItem : Component
{
    public Node animatorSelect;
    public Image icon, imgBg;
    public MiscStars stars;

    PersonVo _personData;

    public PersonVo GetData() => _personData;
    public bool GetSelect() => animatorSelect.Active;
    public void SetSelect(bool selected) => animatorSelect.Active = selected;
    public void Toggle() => SetSelect(!GetSelect());

    public void SetPersonData(PersonVo hero, bool selected)
    {
        _personData = hero;
        icon.Node.Active = stars.Node.Active = hero != null;
        imgBg.Sprite = SpriteManager.GetItemRank(hero?.tabPerson.personRank ?? 0);
        SetSelect(selected);
        if (hero == null) return;
        icon.Sprite = SpriteManager.GetPersonIcon(hero.tabPerson.iconId);
        stars.SetPersonStar(hero.star);
    }
}
