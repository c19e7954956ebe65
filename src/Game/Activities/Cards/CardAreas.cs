using static Yunfan.Rules.ActivityId;

namespace Yunfan.Game;

public class CardAreaView : UIViewBase
{
    public WeekCardItem WeekCardArea, MonthCardArea;
    public DiamondIsland DiamondIsland;
}

/// <summary>The two cards of diamonds, and the island whose yield they raise.</summary>
public sealed class CardArea : ActivityArea<CardAreaView>
{
    public override bool HasRedPoint => Model.isMonthCardRedPoint();

    public override void Show()
    {
        view.WeekCardArea.SetData(TableDataManager.GetById<TableActivityCardNew>(1), Model._WeekCard);
        view.MonthCardArea.SetData(TableDataManager.GetById<TableActivityCardNew>(2), Model._MonthCard);
        view.DiamondIsland.SetData(Model._DiamondIsLandVo ?? new());
    }
}

public class SpecialCardAreaView : UIViewBase
{
    public SpecialFreeCard SpecialFreeCard;
    public SpecialCommonCard OverValueCard, CityConstructCard, PersonDevelopCard;
}

/// <summary>The free card and the three privilege cards.</summary>
public sealed class SpecialCardArea : ActivityArea<SpecialCardAreaView>
{
    static bool Has(ActivityId card) => Model.Find<MonthCardVo>(card) != null;

    public override bool IsOffered => Model.IsAnyOpen(FreeCard, OverValueCard, CityConstructCard, PersonDevelopCard);
    public override bool HasRedPoint => Model.IsHaveSpecialCardRedPoint();

    public override string Refusal =>
        (Has(FreeCard) || Has(CityConstructCard)) && Has(OverValueCard) && Has(PersonDevelopCard) ? null : "未找到特权卡活动信息";

    public override void Show()
    {
        SpecialCommonCard[] cells = [view.SpecialFreeCard, view.OverValueCard, view.CityConstructCard, view.PersonDevelopCard];
        foreach (var (index, cell) in cells.Index())
        {
            var record = Model.Find<MonthCardVo>(FreeCard + index);
            cell.Node.Active = record != null;
            if (record != null) cell.SetData(TableDataManager.GetById<TableActivityMonthCardNew>(record.main_id), record);
        }
    }
}
