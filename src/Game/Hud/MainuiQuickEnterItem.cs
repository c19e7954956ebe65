namespace Yunfan.Game;

public class MainuiQuickEnterItemView : UIViewBase
{
    public Node InfoObj, lockObj, redPoint;
    public Label lockText, funName, textInfo;
    public Image icon;
}

/// <summary>An entry of the quick-entry bar.</summary>
public sealed class MainuiQuickEnterItem : HudWidget<MainuiQuickEnterItemView>
{
    MainuiQuickEnterItemVo _data;
    string remainIngNun = "";

    public void SetData(MainuiQuickEnterItemVo vo)
    {
        (_data, remainIngNun) = (vo, vo.GetRemainIngNun());
        Get<ButtonScaler>().onClick = vo.Go;
        view.icon.Sprite = SpriteManager.GetMainEnterCellIcon(vo.table.iconId);
        view.funName.Text = vo.table.funName;
        view.textInfo.Text = vo.Info;
        view.redPoint.Active = vo.RedPointType();
        (view.InfoObj.Active, view.lockObj.Active) = (vo.IsOpen, !vo.IsOpen);
        view.lockText.Text = vo.Lock;
        if (vo.Function == TableOpenFuncEnum.PersonTalent && !RLM_Model.Instance.IsKnown) RLM_System.Instance.cm_dungeon_info();
    }

    // Only the maze counts down.
    protected override void OnFrame()
    {
        if (_data is not { Function: TableOpenFuncEnum.PersonTalent } || _data.GetRemainIngNun() is var now && now == remainIngNun) return;
        remainIngNun = now;
        view.textInfo.Text = _data.Info;
    }
}
