namespace Yunfan.Game;

public class CodePageView : UIViewBase
{
    public ButtonScaler bg_return, btn_close, btnCancel, btnExchange, btnPaste;
    public TextInput InputField;
}

/// <summary>A page on which a code is typed or pasted. What it brings, or what is wrong with it, is shown when the server has answered.</summary>
public abstract class CodePage : UIPageRelateView<CodePageView>
{
    protected abstract void Send(string code);

    public override void OnShow(object[] args)
    {
        CloseBy(view.bg_return, view.btn_close, view.btnCancel);
        view.btnExchange.onClick = () => Send(view.InputField.Text);
        view.btnPaste.onClick = () => view.InputField.Text = Clipboard.Text;
    }
}

/// <summary>Gift codes of the game.</summary>
public class CDKEYUI : CodePage
{
    protected override void Send(string code) => UserSystem.Instance.cm_serial_number(code);
}

/// <summary>Promotion codes of the publisher.</summary>
public class FLKEYUI : CodePage
{
    protected override void Send(string code) => UserSystem.Instance.cm_serial_uniMirelo_get_reward(code);
}
