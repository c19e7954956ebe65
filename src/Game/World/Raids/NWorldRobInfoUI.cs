namespace Yunfan.Game;

public class NWorldRobInfoUIView : UIViewBase
{
    public ButtonScaler btnReturn, bg_return, btnFight, btnUpFight, btnEditTeam;
    public RaidSide enemy, my;
    public Label my_powerUp, upFight_upNum, upFight_curNum, upFightCost;
    public Node upFightCostIcon;
}

/// <summary>The guards of a farm over the player's own heroes, the boosts that he can buy, and the way into the raid.</summary>
public class NWorldRobInfoUI : UIPageRelateView<NWorldRobInfoUIView>
{
    const int ShieldedWord = 31200067, AllBoughtWord = 31200068;

    NWorldRobEnemyVo _dataVo;

    static int Boosts => NWorldModel.Instance.NWorldRobInfoVo?.search_buy_count ?? 0;

    /// <summary>Only the first team raids.</summary>
    static long OwnPower => PersonModel.Instance.GetTeamPowerById(0);

    public override bool IsCanOpen(object[] args) => args is [NWorldRobEnemyVo];

    public override void OnShow(object[] args)
    {
        var target = _dataVo = (NWorldRobEnemyVo)args[0];
        CloseBy(view.btnReturn, view.bg_return);
        view.btnFight.onClick = Unless(static () => NWorldRobUI.HasTargets ? null : "目标已经离开，请重新搜索", Attack);
        view.btnUpFight.onClick = BuyBoost;
        view.btnEditTeam.onClick = () => UIManager.Instance.OpenPage(nameof(PersonUI), view.my.ChosenTeam);

        view.enemy.ShowPlayer(target.name, target.head_boxId, target.head_id, target.camp_id, target.vip, target.power);
        view.enemy.ShowGuards(null);
        ShowOwnSide();
        Listen(EventName.EVENT_NWORLD_FARMWAR_MASS_DEFENSEINFO, () => view.enemy.ShowGuards(NWorldModel.Instance.NWorldFarmWarDefenseInfoVo));
        Listen(EventName.EVENT_NWORLD_ROB_BUF_FIGHT, ShowBoosts);
        Listen(EventName.EVENT_NWORLD_ROB_INFO_UPDATE, ShowBoosts);
        Listen(EventName.EVENT_PERSON_FIGHT_CALLBACK, ShowOwnSide);
        NWorldSystem.Instance.cm_camp_check_defense_info(target.char_id);
    }

    /// <summary>A shield may end, and a new day begin, while the player looks at the guards.</summary>
    public override void OnFrame() => view.btnFight.Available = _dataVo.product_time <= Deadline.Now && NWorldRobUI.RaidsLeft > 0;

    void ShowOwnSide()
    {
        var looks = HeadModel.Instance;
        view.my.ShowPlayer(UserDataModel.Instance.userName, looks.useHeadFrame, looks.useHead, CampModel.Instance.pSelfCampID,
            VipSystem.Instance.vipLevel, OwnPower);
        view.my.ShowOwnTeams();
        ShowBoosts();
    }

    void ShowBoosts()
    {
        var next = FarmRules.NextBoost(Boosts);
        int rate = FarmRules.BoostRate(Boosts);
        view.upFight_upNum.Text = $"{(next ?? TableDataManager.GetAll<TableNWRobUpFight>()[^1]).upFight / 100f}";
        view.upFight_curNum.Text = $"{rate / 100f}";
        view.my_powerUp.Text = rate > 0 ? $"(+{OwnPower * rate / FarmRules.WholeRate})" : "";
        view.upFightCost.Text = next == null ? WordConfig.GetText(AllBoughtWord) : $"{next.cost}";
        view.btnUpFight.Available = view.upFightCostIcon.Active = next != null;
    }

    static void BuyBoost()
    {
        if (FarmRules.NextBoost(Boosts) is not { } next) return;
        if (UserDataModel.Instance.GetMoneyCountByType(MONEY_TYPE.Gold) >= next.cost) NWorldSystem.Instance.cm_camp_buy_finca_fight();
        else TipsUIManager.Instance.ShowWordsById(WordIds.TooFewDiamonds);
    }

    void Attack()
    {
        if (_dataVo.product_time > Deadline.Now) TipsUIManager.Instance.ShowWordsById(ShieldedWord);
        else if (NWorldRobUI.RaidsLeft < 1) TipsUIManager.Instance.ShowWordsById(NWorldRobUI.NoRaidsLeftWord);
        else NWorldSystem.Instance.cm_camp_finca_fight(_dataVo.char_id);
    }
}

public class NWorldFarmWarEnemyDefendInfoUIView : UIViewBase
{
    public ButtonScaler bg_return, btnClose;
    public RaidSide enemy;
    public CampOfficalIcon CampOfficalIcon;
    public CampinfoCtrl camp;
}

/// <summary>The guards of the farm that the server has told of last. Only testers open it.</summary>
public class NWorldFarmWarEnemyDefendInfoUI : UIPageRelateView<NWorldFarmWarEnemyDefendInfoUIView>
{
    static NWorldFarmWarDefenseInfoVo Defence => NWorldModel.Instance.NWorldFarmWarDefenseInfoVo;

    public override bool IsCanOpen(object[] args) => Defence != null;

    public override void OnShow(object[] args)
    {
        CloseBy(view.bg_return, view.btnClose);
        view.enemy.ShowPlayer(Defence.name, headFrame: 0, Defence.head_id, Defence.camp_id, Defence.vip, Defence.total_power);
        view.enemy.ShowGuards(Defence);
        view.CampOfficalIcon.SetOffice(Defence.offcial_id);
        view.camp.SetData(Defence.camp_id);
    }
}
