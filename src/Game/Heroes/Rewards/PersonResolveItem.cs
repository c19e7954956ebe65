using static Yunfan.Game.AnimationDelegate;

namespace Yunfan.Game;

/// <summary>A card of a lucky draw: it shows its back until its page turns it, and it can be ticked.</summary>
public class PersonResolveItem : BasePersonItem
{
    public Node objPerrson, objSelect, back;
    public CardItemFace item;
    public Image glow;
    public Animator _anim;
    public AnimationDelegate ui_animationDelegate;
    /// <summary>Off, the card shows its face without turning.</summary>
    public bool isfilp = true;

    Action onStepEnd;
    bool isHero;
    int personRank;

    public bool isSelect { get; private set; }

    public void SetSelect(bool selected) => objSelect.Active = isSelect = selected;
    public void Toggle() => SetSelect(!isSelect);
    public void SetActionDoAnim(Action stepEnd) => onStepEnd = stepEnd;

    public override void SetData(PersonVo hero, int depth = 0, bool smallModel = true)
    {
        base.SetData(hero);
        isHero = true;
        ShowFace(true);
    }

    public void SetDataTenCard(ItemInfo drawn)
    {
        var config = BagConfig.Instance.GetConfig(drawn.id);
        var hero = config.type == TableItemTypeEnum.CharacterCharActivation ? TableDataManager.GetById<TablePerson>(config.subType) : null;
        (isHero, personRank) = (hero != null, hero != null ? config.initRank : 0);
        if (isHero) SetData(hero, hero.starNum, hero.initLv);
        else item.SetData(drawn.id, drawn.num);
        ShowFace(!isfilp);
    }

    public void SetDoAnim()
    {
        if (!isfilp) return;
        ui_animationDelegate.animationDelegateEnum = OnAnimation;
        glow.Node.Active = personRank is >= PersonDrawCardBasicItem.Blue and <= PersonDrawCardBasicItem.Orange;
        glow.Color = PersonDrawCardBasicItem.ColourOf(personRank);
        _anim.Enabled = true;
        _anim.Play("PersonFilpAnim");
    }

    protected void ShowFace(bool on)
    {
        (objPerrson.Active, item.Node.Active, back.Active) = (on && isHero, on && !isHero, !on);
        if (!on) glow.Node.Active = false;
    }

    void OnAnimation(AnimationType step)
    {
        if (step == AnimationType.MarketFlip) ShowFace(true);
        if (step == AnimationType.AnimationStepEnd) onStepEnd?.Invoke();
    }
}

/// <summary>The same card among rewards, where it may show its face at once.</summary>
public class PersonRewardItem : PersonResolveItem
{
    public void HideMask() => ShowFace(true);
}
