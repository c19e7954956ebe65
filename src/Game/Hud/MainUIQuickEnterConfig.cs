namespace Yunfan.Game;

/// <summary>The entries of the quick-entry bar, in their order.</summary>
public class MainUIQuickEnterConfig : Proxy<MainUIQuickEnterConfig>
{
    public readonly List<MainuiQuickEnterItemVo> enterVoList = [];

    public override void OnInit()
    {
        enterVoList.Clear();
        enterVoList.AddRange(TableDataManager.GetAll<TableMainUIQuickEnter>().Select(static row => new MainuiQuickEnterItemVo(row)));
    }
}
