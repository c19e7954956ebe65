namespace Yunfan.Game;

public class CityClimbTowerSystem : Proxy<CityClimbTowerSystem>
{
    /// <summary>Asks for the next floor's fight with the heroes of the last one. The lighthouse cannot be climbed yet.</summary>
    public void SendFightCtrl() => TipsUIManager.Instance.Show(UIManager.ComingSoon);
}
