namespace Yunfan.Game;

public class RLM_FinishUIView : UIViewBase
{
    public ButtonScaler bg_return, btnConfirm;
}

/// <summary>The last door is behind the party.</summary>
public class RLM_FinishUI : UIPageRelateView<RLM_FinishUIView>
{
    public override void OnShow(object[] args)
    {
        AudioManager.Instance.PlaySound(SoundIds.Fanfare);
        view.bg_return.onClick = view.btnConfirm.onClick = () =>
        {
            RogerLikeMapStage.LeaveForHub();
            UIManager.Instance.ClosePage(ID);
        };
    }
}
