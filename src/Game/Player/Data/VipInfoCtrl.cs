namespace Yunfan.Game;

/// <summary>The badge that writes a player's VIP level in digits; players without one have no badge.</summary>
public sealed class VipInfoCtrl : Component
{
    public Image VipIcon, VipIcon1, VipIcon2;

    public void SetData(int vipLevel)
    {
        VipIcon.Enabled = VipIcon1.Enabled = vipLevel >= 1;
        VipIcon2.Enabled = vipLevel >= 10;
        if (vipLevel < 1) return;
        VipIcon1.Sprite = SpriteManager.GetVipLevelIcon(vipLevel < 10 ? vipLevel : vipLevel / 10);
        if (vipLevel >= 10) VipIcon2.Sprite = SpriteManager.GetVipLevelIcon(vipLevel % 10);
    }
}
