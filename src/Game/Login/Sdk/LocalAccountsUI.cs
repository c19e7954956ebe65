namespace Yunfan.Game;

/// <summary>An account of the saved game, with the names of its players.</summary>
public record LocalAccount(string Id, string Players, bool IsPlaying = false);

public class LocalAccountsUIView : UIViewBase
{
    public ButtonScaler btnClose, btnNew, btnKeep;
    public ExpandTipsCircularScrollView accountList;
    public Node objEmpty;
}

public class LocalAccountCellView : UIViewBase
{
    public Label textPlayers, textAccount;
    public Node objCurrent, objPlaying;
}

/// <summary>The stand-in publisher's choice of account. It takes the accounts, the current one's id, and whom to tell the choice.</summary>
public class LocalAccountsUI : UIPageRelateView<LocalAccountsUIView>
{
    List<LocalAccount> accounts;
    string current;
    Action<string> chosen;

    public override void OnShow(object[] args)
    {
        (accounts, current, chosen) = (args.Arg<List<LocalAccount>>(0), args.Arg<string>(1), args.Arg<Action<string>>(2));
        view.btnClose.onClick = view.btnKeep.onClick = () => Choose(current);
        view.btnNew.onClick = () => Choose(null);
        view.objEmpty.Active = accounts.Count == 0;
        view.accountList.Init(Fill, (_, index) => ChooseListed(accounts[index - 1]));
        view.accountList.ShowList(accounts.Count);
    }

    void Fill(Node node, int index)
    {
        var (cell, account) = (node.View<LocalAccountCellView>(), accounts[index - 1]);
        cell.textPlayers.Text = account.Players;
        cell.textAccount.Text = account.Id;
        (cell.objCurrent.Active, cell.objPlaying.Active) = (account.Id == current, IsTaken(account));
    }

    /// <summary>His own connection may still be closing, so the current account is free.</summary>
    bool IsTaken(LocalAccount account) => account.IsPlaying && account.Id != current;

    void ChooseListed(LocalAccount account)
    {
        if (IsTaken(account)) TipsUIManager.Instance.Show("这个账号正在游戏中");
        else Choose(account.Id);
    }

    void Choose(string account)
    {
        UIManager.Instance.ClosePage(ID);
        chosen(account);
    }
}
