namespace Yunfan.Game;

public class ChangeNameUIView : UIViewBase
{
    public ButtonScaler bg_return, btn_Close, btnRequest;
    public TextInput Input;
    public Label num;
}

/// <summary>Gives the player another name, for a card.</summary>
public class ChangeNameUI : UIPageRelateView<ChangeNameUIView>
{
    public const int COST_ITEM_ID = ItemIds.RenameCard;

    static long Cards => BagConfig.Instance.GetItemNum(COST_ITEM_ID);

    public override void OnShow(object[] args)
    {
        CloseBy(view.bg_return, view.btn_Close);
        view.btnRequest.onClick = Request;
        view.btnRequest.AvailableAtPrice((COST_ITEM_ID, 1));
        view.num.Text = $"{Cards}/1";
        view.num.Color = Color.Parse(Cards < 1 ? "#D6453C" : "#4A3B52");
    }

    void Request()
    {
        var name = view.Input.Text;
        if ((Cards < 1 ? "改名卡不足" : CreateRoleNameUI.NameProblem(name)) is { } problem) TipsUIManager.Instance.Show(problem);
        else UserSystem.Instance.SendChangeName(name);
    }
}
