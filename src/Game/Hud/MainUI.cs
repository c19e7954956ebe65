namespace Yunfan.Game;

public class MainUIView : UIViewBase;

/// <summary>The main screen over the player's city.</summary>
public class MainUI : UIPageRelateView<MainUIView>
{
    public override void OnShow(object[] args)
    {
        base.OnShow(args);
        LCMgr.Instance.ChangeStage(LCMgr.E_LCStage.mainCity);
    }
}
