namespace Yunfan.Game;

public class ExclusiveItemUpLevelEfficUIView : UIViewBase
{
    public ButtonScaler btnOK;
    public Label equipName, equipLevel, hp, attack, addHp, addAttack;
    public Image equipBg, equipIcon;
}

/// <summary>Celebrates a keepsake's new level. Opened with the keepsake, the life and the attack that it gained.</summary>
public class ExclusiveItemUpLevelEfficUI : UIPageRelateView<ExclusiveItemUpLevelEfficUIView>
{
    public override bool IsCanOpen(object[] args) => args is [EquipVo, ..];

    public override void OnShow(object[] args)
    {
        var keepsake = args.Arg<EquipVo>(0);
        CloseBy(view.btnOK);
        view.equipName.Text = keepsake.Config.name;
        view.equipBg.Sprite = SpriteManager.GetItemRank(keepsake.rank);
        view.equipIcon.Sprite = keepsake.Config.GetSprite();
        view.equipLevel.Text = $"lv.{keepsake.level}";
        view.hp.Text = keepsake.hp.ToString();
        view.attack.Text = keepsake.attack.ToString();
        view.addHp.Text = $"(+{args.Arg(1, 0)})";
        view.addAttack.Text = $"(+{args.Arg(2, 0)})";
    }
}
