namespace Yunfan.Game;

public class ChangeAccountUIView : UIViewBase
{
    public ButtonScaler btn_close, btnChangeAccount;
    public Label account;
}

/// <summary>Shows the account of the login page, and leaves it for another.</summary>
public class ChangeAccountUI : UIPageRelateView<ChangeAccountUIView>
{
    public override void OnShow(object[] args)
    {
        CloseBy(view.btn_close);
        view.account.Text = UserDataModel.Instance.JsonData?.userID ?? UserDataModel.Instance.UID.ToString();
        view.btnChangeAccount.onClick = () =>
        {
            AccountSystem.Instance.Logout(false);
            UIManager.Instance.ClosePage(ID);
        };
    }
}

public class PaySuccessBoxUIView : UIViewBase
{
    public ButtonScaler btnClose, btnbgClose;
    public Label textProductName, textProductDesc;
}

/// <summary>Thanks for a purchase.</summary>
public class PaySuccessBoxUI : UIPageRelateView<PaySuccessBoxUIView>
{
    public override void OnShow(object[] args)
    {
        var order = args.Arg<PayOrder>(0);
        (view.textProductName.Text, view.textProductDesc.Text) = (order?.productName ?? "", order?.description ?? "");
        view.textProductDesc.Node.Active = order?.description != order?.productName;
        CloseBy(view.btnClose, view.btnbgClose);
    }
}
