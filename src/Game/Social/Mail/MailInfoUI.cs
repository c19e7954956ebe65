namespace Yunfan.Game;

public class MailInfoUIView : UIViewBase
{
    public ButtonScaler bg_return, btn_Close, btnDelect, btnGet;
    public Label titleText, sendName, sendDate;
    public EmojiText content;
    public ItemsPopUp scrollMailItem;
    public Node Window, imgYlq, objItems, sheet;
}

/// <summary>One mail with its items. It takes the mail as the server sent it.</summary>
public class MailInfoUI : UIPageRelateView<MailInfoUIView>
{
    const int WebLink = 1;
    const float WholeHeight = 820, SheetAboveItems = 390, WholeSheet = 576, LeastSheet = 250, SheetMargins = 130;

    public override bool IsCanOpen(object[] args) => args.Arg<mail_data>(0)?.BaseData != null;

    public override void OnShow(object[] args)
    {
        var mail = args.Arg<mail_data>(0);
        var header = mail.BaseData;
        CloseBy(view.bg_return, view.btn_Close);
        view.titleText.Text = header.Title;
        view.sendName.Text = "发件人:" + mail.FromName;
        view.sendDate.Text = Utils.NormalizeTimpstamp1(header.SendTime / 1000);
        view.content.SetText("\u3000\u3000" + StrParser.Unescape(mail.Text));
        view.content.OnHrefClick = (_, id, address) =>
        {
            if (id == WebLink) MLSDK.Instance.CallOpenUrl(address);
        };

        bool hasItems = mail.Objects.Count > 0, _isGet = hasItems && !mail.IsGetReward;
        view.objItems.Active = hasItems;
        // A short letter has a short sheet.
        float most = hasItems ? SheetAboveItems : WholeSheet;
        view.sheet.Box.Height = Math.Clamp(view.content.PreferredHeight + SheetMargins, LeastSheet, most);
        view.Window.Box.Height = WholeHeight - most + view.sheet.Box.Height;
        if (hasItems) view.scrollMailItem.InitData(mail.Objects.ToItemInfos());
        view.imgYlq.Active = !_isGet && (hasItems || header.HadItem);
        (view.btnGet.Node.Active, view.btnDelect.Node.Active) = (_isGet, !_isGet);
        view.btnGet.onClick = () => MailSystem.Instance.MailGet(header.MailId, () => UIManager.Instance.ClosePage(ID));
        view.btnDelect.onClick = () => MailSystem.Instance.MailRemove(header.MailId, () => UIManager.Instance.ClosePage(ID));
    }
}

/// <summary>An item with its name below it.</summary>
public sealed class MailPropItem : PropItem
{
    public Label txt_Name;

    public void Init(int itemId, int count)
    {
        SetData(itemId, count);
        txt_Name.Text = config.tableData.itemName;
    }
}
