namespace Yunfan.Server;

/// <summary>The prophet: a draw for each of his gems, which also earns crystals, and the heroes whom he gives for those.</summary>
sealed class ProphetActivity(ActivityId id) : Activity(id)
{
    /// <summary>The gems' activities are also their pools in RuleDraw.</summary>
    const int FirstId = 1301;

    const int Crystals = 145, CrystalsPerDraw = 10, LargeDraw = 5;

    [Activities]
    static IEnumerable<Activity> All() => Enumerable.Range(FirstId, ProphetDraws.Gems).Select(id => new ProphetActivity((ActivityId)id));

    public override TimeWindow? Window(Player player) => TimeWindow.Month(player.Realm.Clock);
    public override sm_activity_info Info(Player player) => new() { DrawCardInfo = new() { MainId = (int)Id } };
    public override bool AnswersRefusals => true;

    public override void Claim(Player player, int position)
    {
        player.Require(TableOpenFuncEnum.ChouKa_Prophet);
        if (position is not (ProphetDraws.Once or ProphetDraws.FiveTimes)) throw player.Refuse("购买数量不正确");
        var price = TableDataManager.GetAll<TableProphetSummons>().Find(row => row.id == ProphetDraws.Pool && row.teamId == position);
        player.Pay(ItemList.Parse(price.consume));
        int count = position == ProphetDraws.Once ? 1 : LargeDraw;
        var prizes = DrawPool.Of((int)Id).DrawFor(player, count);
        player.Give(Crystals, count * CrystalsPerDraw);
        player.Report(Fact.Prophecies, 0, count);
        Announce(player, position, [.. prizes, (Crystals, count * CrystalsPerDraw)]);
    }

    [Command(GAME.G_CMItemConvert, Needs = TableOpenFuncEnum.ChouKa_Prophet)]
    static sm_item_convert Exchange(Player player, cm_item_convert request)
    {
        var row = TableDataManager.GetById<TableProphetDrawConver>((int)request.Id, false) ?? throw player.Refuse("不能兑换这位勇士");
        player.Pay(ItemList.Parse(row.consume));
        return new() { Id = request.Id, Items = { player.GiveReward(row.reward) } };
    }
}
