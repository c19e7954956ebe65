namespace Yunfan.Game;

/// <summary>A hero's head and level; hidden without a hero.</summary>
public sealed class PersonSimpleInfo : Component
{
    public Image _PersonIcon;
    public Label _lv;

    public void SetData(PersonVo hero)
    {
        Node.Active = hero != null;
        if (hero == null) return;
        _PersonIcon.Sprite = SpriteManager.GetPersonIcon(hero.tabPerson.iconId);
        _lv.Text = $"Lv.{hero.GetCurLevel()}";
    }
}
