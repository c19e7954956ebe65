namespace Yunfan.Game;

public class NWorldBossInfoUIView : UIViewBase
{
    public ButtonScaler bg_return, btnRank, tips, btnChallenge;
    public FigureStand img;
    public Label bossName, timer, btnChallengeText, myStrikeText;
    public Node places, myStrike;
    public ItemCellRow rewards;
}

/// <summary>One of the first three places among the alliances.</summary>
public class BossPlaceView : UIViewBase
{
    public Image medal, icon;
    public Label name, power;
    public PropItem propItem;
}

/// <summary>The beast that all alliances chase: how they stand, what can be won, and the player's one strike.</summary>
public class NWorldBossInfoUI : UIPageRelateView<NWorldBossInfoUIView>
{
    public const int VacantWord = 31200025;
    const int NoBossWord = 31200026, ChallengeWord = 31200050, ChallengedWord = 31200051;

    static NWorldModel Model => NWorldModel.Instance;

    /// <summary>Null while there is none.</summary>
    public static TableNWorldBossInfo Beast => TableDataManager.GetById<TableNWorldBossInfo>(Model.GetCampBossID(), false);

    public override void OnShow(object[] args)
    {
        CloseBy(view.bg_return);
        view.btnRank.onClick = static () => UIManager.Instance.OpenPage(nameof(NWorldBossHurtRankUI));
        view.tips.onClick = static () => UIManager.Instance.OpenPage(nameof(NWorldBossInfoDescUI));
        view.btnChallenge.onClick = Challenge;
        Listen(EventName.EVENT_NWORLD_UPDATE_CAMPBOSS, ShowBeast);
        Listen(EventName.EVENT_NWORLD_UPDATE_CAMPBOSS_HURTLIST, ShowButton);
        ShowBeast();
        ShowButton();
        NWorldSystem.Instance.SendCampBossInfo();
        NWorldSystem.Instance.SendCampBossHurtRank();
    }

    public override void OnClose() => view.img.Clear();

    public override void OnFrame()
    {
        base.OnFrame();
        if (Model.CampBossDataVo is { } boss) view.timer.Text = Utils.GetSecondText(boss.end_time.Seconds, true);
    }

    void ShowBeast()
    {
        if (Beast is not { } beast) return;
        view.img.Show(WorldTargets.FigureOf(beast.monsterId));
        view.bossName.Text = TableDataManager.GetById<TableMTMonster>(beast.monsterId, false)?.name ?? "";
        view.rewards.Show([.. beast.gifts.Select(static item => new ItemInfo(item, 0))]);
        view.places.ShowCopies<UIBinder>(beast.campGifts.Length, (row, index) => ShowPlace(row.Node.View<BossPlaceView>(), index, beast));
    }

    static void ShowPlace(BossPlaceView place, int index, TableNWorldBossInfo beast)
    {
        var damage = Model.CampBossDataVo.dmg_datas.ElementAtOrDefault(index);
        var (item, count) = Rules.ItemList.Parse(beast.campGifts[index])[0];
        place.propItem.SetData(item, count);
        place.medal.Sprite = NWorldBossHurtRankUI.Medal(index + 1);
        place.icon.Node.Active = damage != null;
        place.name.Text = TableDataManager.GetById<TableCamp>(damage?.camp_id ?? 0, false)?.unionName ?? WordConfig.GetText(VacantWord);
        place.power.Text = damage == null ? "" : NumberUtil.Short(damage.total_dmg);
        if (damage != null) place.icon.Sprite = CampinfoCtrl.Crest(damage.camp_id);
    }

    void ShowButton()
    {
        view.btnChallenge.Available = Model.CampBossHurtRank_MyRank < 1;
        view.btnChallengeText.Text = WordConfig.GetText(view.btnChallenge.Available ? ChallengeWord : ChallengedWord);
        view.myStrike.Active = !view.btnChallenge.Available;
        string damage = NumberUtil.Short(Model.CampBossHurtRank_MyHurt);
        view.myStrikeText.Text = $"我的伤害 <color=goldLight>{damage}</color>  第{Model.CampBossHurtRank_MyRank}名";
    }

    void Challenge()
    {
        var heroes = PersonModel.Instance.GetFightData(0);
        if (!view.btnChallenge.Available) TipsUIManager.Instance.ShowWordsById(ChallengedWord);
        else if (Beast is not { } beast) TipsUIManager.Instance.ShowWordsById(NoBossWord);
        else if (heroes.TrueForAll(static hero => hero == null)) TipsUIManager.Instance.ShowWordsById(TeamPicker.NoHeroWord, WorldRules.TeamName(0));
        else NWorldSystem.Instance.SendCampStartMoveLine(beast.id, Line_move_type.MoveBoss, 0, heroes);
    }
}

public class NWorldBossInfoDescUIView : UIViewBase
{
    public ButtonScaler bg_return, btn_Close;
}

/// <summary>The rules of the hunt; they stand in the layout.</summary>
public class NWorldBossInfoDescUI : UIPageRelateView<NWorldBossInfoDescUIView>
{
    public override void OnShow(object[] args) => CloseBy(view.bg_return, view.btn_Close);
}

public class NWorldBossHurtRankUIView : UIViewBase
{
    public ButtonScaler bg_return, btn_Close;
    public ExpandTipsCircularScrollView ScrollList;
    public Node myInfo;
}

public class NWorldBossHurtRankUI_ItemView : UIViewBase
{
    public Label rank, name, hertValue;
    public Image rankIcon, campIcon;
    public ButtonScaler HeadFrameBtn;
    public HeadCtrlNew HeadFrame;
    public ItemCellRow rewards;
}

/// <summary>Who has hurt the beast most, and what each rank earns.</summary>
public class NWorldBossHurtRankUI : UIPageRelateView<NWorldBossHurtRankUIView>
{
    const int Medals = 3, LastRank = 100;

    static NWorldModel Model => NWorldModel.Instance;

    public static Sprite Medal(int rank) => SpriteManager.GetPvpRankUI($"Rank{rank}");

    public override void OnShow(object[] args)
    {
        CloseBy(view.bg_return, view.btn_Close);
        view.ScrollList.Init(static (cell, index) => Fill(cell, Model.CampBossHurtRankList[index - 1]));
        Listen(EventName.EVENT_NWORLD_UPDATE_CAMPBOSS_HURTLIST, ShowRows);
        Listen(EventName.EVENT_NWORLD_UPDATE_CAMPBOSS, ShowRows);      // each beast has its own gifts
        ShowRows();
        NWorldSystem.Instance.SendCampBossHurtRank();
    }

    void ShowRows()
    {
        var own = new user_rank_data
        {
            CharId = UserDataModel.Instance.UID, Name = UserDataModel.Instance.userName, Dmg = Model.CampBossHurtRank_MyHurt,
            CampId = CampModel.Instance.pSelfCampID, HeadId = HeadModel.Instance.useHead, HeadBoxId = HeadModel.Instance.useHeadFrame,
        };
        view.myInfo.Active = CampModel.Instance.HasCamp;
        if (!view.myInfo.Active) return;
        Fill(view.myInfo, new(own, Model.CampBossHurtRank_MyRank));
        view.ScrollList.ShowList(Model.CampBossHurtRankList.Count);
    }

    static void Fill(Node cell, UserRankDataVo data)
    {
        var row = cell.View<NWorldBossHurtRankUI_ItemView>();
        bool isRanked = data.rank is > 0 and <= LastRank;
        row.rankIcon.Node.Active = isRanked && data.rank <= Medals;
        if (row.rankIcon.Node.Active) row.rankIcon.Sprite = Medal(data.rank);
        row.rank.Node.Active = !row.rankIcon.Node.Active;
        row.rank.Text = isRanked ? $"{data.rank}" : WordConfig.GetText(NWorldBossInfoUI.VacantWord);
        (row.name.Text, row.hertValue.Text, row.campIcon.Sprite) = (data.name, NumberUtil.Short(data.dmg), CampinfoCtrl.Crest(data.camp_id));
        row.HeadFrame.SetData(data.headframe, data.head_id);
        row.HeadFrameBtn.onClick = () => TeamMemberView.LookAt(data.char_id);
        row.rewards.Show(isRanked && NWorldBossInfoUI.Beast is { } beast ? WorldRules.RankGifts(beast, data.rank).ToItemInfos() : null);
    }
}
