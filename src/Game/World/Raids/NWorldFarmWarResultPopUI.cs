namespace Yunfan.Game;

public class NWorldFarmWarResultPopUIView : UIViewBase
{
    public ButtonScaler bg_return;
    public Image imgItem;
    public Label itemName;
    public Node imgBuff;
}

/// <summary>Tells what a raid has brought the own farm: opened with 1 a new plot, with 2 a bonus for a plot.</summary>
public class NWorldFarmWarResultPopUI : UIPageRelateView<NWorldFarmWarResultPopUIView>
{
    const int Bonus = 2;

    public override void OnShow(object[] args)
    {
        CloseBy(view.bg_return);
        view.imgBuff.Active = args is [Bonus];
        view.imgItem.Node.Active = !view.imgBuff.Active;
        view.imgItem.Sprite = SpriteManager.GetItem(FarmRules.PlotItem);
        view.itemName.Text = TableDataManager.GetById<TableItems>(FarmRules.PlotItem).itemName;
    }
}
