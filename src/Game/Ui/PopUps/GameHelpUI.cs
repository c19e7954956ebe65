namespace Yunfan.Game;

/// <summary>A help text by its row of <see cref="TableTipWords"/>. No feature asks for it: they have help pages of their own.</summary>
public class GameHelpUI : UIPageRelateView<CommonTextUIView>
{
    public override void OnShow(object[] args)
    {
        CloseBy(view.bg_return, view.btnReturn);
        if (TableDataManager.GetById<TableTipWords>(args.Arg(0, 0)) is not { } row) return;
        view.Show(row.notes, StrParser.Unescape(row.TipText));
    }
}
