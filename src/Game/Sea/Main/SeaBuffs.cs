namespace Yunfan.Game;

/// <summary>The icon of a buff, on the colour of the heroes whom it helps, or on gold for all. Hidden for an unknown buff.</summary>
public sealed class SeaUIBuffItem : Component
{
    public Image imgBuffBg, imgBuffIcon;

    public ButtonScaler pBtn => Get<ButtonScaler>();

    public void SetData(int buffID)
    {
        var row = TableDataManager.GetById<TableCityBuff>(buffID, false);
        Node.Active = row != null;
        if (row == null) return;
        imgBuffIcon.Sprite = SpriteManager.GetCityBuff($"buff_{row.iconID}");
        imgBuffBg.Sprite = row.personType > 0 ? SpriteManager.GetPersonTypeBg(row.personType) : SpriteManager.GetCommonSprite("entry_gold");
    }
}

public class SeaBuffTipUIView : UIViewBase
{
    public ButtonScaler bg_return, btnReturn;
    public Label textTitle, textContent;
    public SeaUIBuffItem buff;
}

/// <summary>Explains the buff whose id it is opened with.</summary>
public class SeaBuffTipUI : UIPageRelateView<SeaBuffTipUIView>
{
    public override void OnShow(object[] args)
    {
        CloseBy(view.bg_return, view.btnReturn);
        if (TableDataManager.GetById<TableCityBuff>(args.Arg<int>(0), false) is not { } row) return;
        (view.textTitle.Text, view.textContent.Text) = (row.name, $"       {row.desc}");
        view.buff.SetData(row.id);
    }
}
