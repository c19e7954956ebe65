namespace Yunfan.Game;

public class YQMMUIView : UIViewBase
{
    public ButtonScaler bg_return, btnGo;
    public Node roleItemPoint;
    public Canvas bgCanvas;
}

/// <summary>The secretary says that the heroes are full of power for their next battle at sea, and sends the player off.</summary>
public class YQMMUI : UIPageRelateView<YQMMUIView>
{
    const int Sound = 32021, Secretary = 1, OverFigure = 10;

    MTRoleItem _roleItem;

    public override void OnShow(object[] args)
    {
        AudioManager.Instance.PlaySound(Sound);
        int figure = TableDataManager.GetById<TableSecretary>(Secretary).modelBigResID;
        if (!_roleItem) _roleItem = UIModelManager.Instance.CreateRoleModel(figure, view.roleItemPoint, depth + 1);
        view.bgCanvas.OverrideSorting = true;
        view.bgCanvas.SortingOrder = depth + OverFigure;
        CloseBy(view.bg_return);
        view.btnGo.onClick = OnClickGo;
        SeaSystem.Instance.cm_island_use_full_power(true);
    }

    void OnClickGo()
    {
        JumpManager.Instance.Jump((int)JumpManager.E_JumpType.SeaUI);
        UIManager.Instance.ClosePage(ID);
    }

    public override void OnClose() => UIModelManager.Instance.RemoveRoleModel(_roleItem);
}
