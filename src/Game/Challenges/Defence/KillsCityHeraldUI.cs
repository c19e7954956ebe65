namespace Yunfan.Game;

public class KillsCityHeraldUIView : UIViewBase
{
    public ButtonScaler bg_return, btn_Close, btn;
    public Label timer, textType;
    public Image imgType;
}

/// <summary>Which kind of the defence by teams comes next, and when.</summary>
public class KillsCityHeraldUI : UIPageRelateView<KillsCityHeraldUIView>
{
    static KillsCityModel Model => KillsCityModel.Instance;

    public override bool IsCanOpen(object[] args) => Model.Multiple_DataVo != null;

    public override void OnShow(object[] args)
    {
        CloseBy(view.bg_return, view.btn_Close, view.btn);
        Listen(EventName.EVENT_KILLSCITY_MULTIPLE_DATE_UPDATE, ShowType);
        ShowType();
    }

    void ShowType()
    {
        int type = Model.Multiple_DataVo.next_instance_type;
        view.imgType.Sprite = SpriteManager.GetKillsCityUI($"herald_type{type}");
        view.textType.Text = KillsCityModel.NameOfType(type);
    }

    public override void OnFrame() => view.timer.Text = Model.TimeToNextType;
}
