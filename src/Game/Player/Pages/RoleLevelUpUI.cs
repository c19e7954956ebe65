namespace Yunfan.Game;

public class RoleLevelUpUIView : UIViewBase
{
    public ButtonScaler bg_return;
}

/// <summary>A bare cheer for a new level. Only testers open it: the game celebrates with <see cref="CityLevelUpUINew"/>.</summary>
public class RoleLevelUpUI : UIPageRelateView<RoleLevelUpUIView>
{
    public override void OnShow(object[] args) => CloseBy(view.bg_return);
}
