namespace Yunfan.Game;

/// <summary>Explains an item.</summary>
public class ItemTipPanel : ItemPage<ItemPageView>;

public class ItemTipPanel2View : ItemPageView
{
    public ButtonScaler btn_Use;
}

/// <summary>Explains an item that is spent in the tea house, and leads there.</summary>
public class ItemTipPanel2 : ItemPage<ItemTipPanel2View>
{
    public override void OnShow(object[] args)
    {
        base.OnShow(args);
        view.btn_Use.onClick = Draw;
    }

    void Draw()
    {
        if (!OpenFuncSystem.Instance.GetFuncOpen(TableOpenFuncEnum.ChouKa_Tab))
        {
            OpenFuncSystem.Instance.ShowOpenFunTips((int)TableOpenFuncEnum.ChouKa_Tab);
            return;
        }
        UIManager.Instance.ClosePage(ID);
        GameStageManager.ChangeStage(EGameState.DrawCard, 0);
    }
}
