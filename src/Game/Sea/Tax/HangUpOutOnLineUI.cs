namespace Yunfan.Game;

public class HangUpOutOnLineUIView : UIViewBase
{
    public ButtonScaler bg_return, btnClose, btnOK, btnCancel;
    public Label Desc;
    public PicTextCtrl Hours;
}

/// <summary>Welcomes the player back and tells how many hours of income wait.</summary>
public class HangUpOutOnLineUI : UIPageRelateView<HangUpOutOnLineUIView>
{
    public override void OnShow(object[] args)
    {
        view.bg_return.onClick = view.btnClose.onClick = view.btnCancel.onClick = Leave;
        view.btnOK.onClick = () =>
        {
            Leave();
            JumpManager.Instance.Jump((int)JumpManager.E_JumpType.MunicipalHangUp, 0);
        };
        view.Desc.Text = "市政厅已经为您产出了大量资源,请岛主前往领取收益哦！";
        view.Hours.SetData(SeaModel.Instance.IdleSeconds / 3600);
    }

    void Leave() => UIManager.Instance.ClosePage(ID);
}
