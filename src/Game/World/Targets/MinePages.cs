namespace Yunfan.Game;

public class MinePageView : UIViewBase
{
    public ButtonScaler bg_return, btnClose;
    public Image resImg, giftsIcon;
    public Label resType, resLevel, giftsSpeed;
}

/// <summary>
/// A mine, as one of three pages shows it: free, the player's, or somebody else's. When its holder changes, the right page takes this
/// one's place. Arguments: the mine's row, and perhaps the team that was chosen on the page before.
/// </summary>
public abstract class MinePage<TView> : UIPageRelateView<TView> where TView : MinePageView, new()
{
    const int FleetOfWord = 31200014;

    protected TableNWResPointInfo Mine { get; private set; }

    /// <summary>Null for a free mine.</summary>
    protected CampResDataVo Holder => MinePages.HolderOf(Mine);

    /// <summary>Null on a page that sends nobody out.</summary>
    protected virtual int? ChosenTeam => null;

    public override bool IsCanOpen(object[] args) => args is [TableNWResPointInfo, ..];

    public override void OnShow(object[] args)
    {
        Mine = (TableNWResPointInfo)args[0];
        CloseBy(view.bg_return, view.btnClose);
        MinePages.ShowPicture(view.resImg, Mine);
        view.resType.Text = WorldTargets.QualityName(Mine.quality) + WorldTargets.TypeName(Mine.type);
        view.resLevel.Text = $"{Mine.level}级";
        ShowYield();
        if (Holder != null) ShowHolder(Holder);
        Listen(EventName.EVENT_NWORLD_UPDATE_RESDATALIST, OnResDataUpdate);
        NWorldSystem.Instance.SendCampManyResData([Mine.id]);
    }

    /// <summary>A slow server may tell only now that a card has doubled it.</summary>
    void ShowYield()
    {
        var (item, count) = WorldTargets.HourlyYield(Mine);
        view.giftsIcon.Sprite = SpriteManager.GetItem(item);
        view.giftsSpeed.Text = $"{count}/小时{(MinePages.IsDoubled(Mine) ? " ×2" : "")}";
    }

    void OnResDataUpdate()
    {
        ShowYield();
        if (MinePages.PageOf(Mine) != ID) GiveWay();
        else if (Holder != null) ShowHolder(Holder);
    }

    public override void OnFrame()
    {
        base.OnFrame();
        if (MinePages.PageOf(Mine) != ID) GiveWay();
    }

    /// <summary>
    /// Not while the player looks at something over this page: the next one would come up over that. Its button lies where this one's did, and
    /// whoever is just sending a fleet to a free mine must not attack somebody.
    /// </summary>
    void GiveWay()
    {
        if (!_isFocus) return;
        UIManager.Instance.ClosePage(ID);
        MinePages.Open(Mine, ChosenTeam)?.sceneNode.GetOrAdd<Settling>().Begin();
    }

    protected virtual void ShowHolder(CampResDataVo holder) { }

    protected static string FleetName(CampResDataVo holder) => holder.name + WordConfig.GetText(FleetOfWord);
    protected static string PowerText(CampResDataVo holder) => $"{holder.att_waiters.Sum(static hero => hero.pTotalPower)}";

    protected string GatheredText(CampResDataVo holder, bool isDoubled = false) =>
        $"{WorldRules.Yield(Mine, Mine.totleTime * 1000L - holder.end_time.Milliseconds, isDoubled).Count}";

    protected void SetOut(TeamPicker picker)
    {
        NWorldSystem.Instance.SendCampStartMoveLine(Mine.id, Line_move_type.MoveRes, picker.Team, picker.Heroes);
        UIManager.Instance.ClosePage(ID);
    }
}

public static class MinePages
{
    public static CampResDataVo HolderOf(TableNWResPointInfo mine) =>
        NWorldModel.Instance.CampResDataDic.GetValueOrDefault(mine.id) is { char_id: not 0 } holder ? holder : null;

    /// <summary>The player's fleet that gathers at a mine; null for none.</summary>
    public static CampLineVo OwnStayAt(TableNWResPointInfo mine)
    {
        foreach (var fleet in NWorldModel.Instance.MeCampQueuePosDataList)
            if (fleet.line_data.pResID == mine.id && fleet.line_data.pLineState == Line_State.LineWait) return fleet.line_data;
        return null;
    }

    public static bool IsDoubled(TableNWResPointInfo mine) =>
        OwnStayAt(mine) is { } line && NWorldModel.Instance.GetFarmRewardBuffTime(WorldRules.BuffOf(mine), line.pLineID) >= 1;

    public static string PageOf(TableNWResPointInfo mine) => HolderOf(mine) is not { } holder ? nameof(NWorldResInfoUI)
        : holder.char_id == UserDataModel.Instance.UID ? nameof(NWorldResMyUI) : nameof(NWorldResEnemyUI);

    /// <param name="team">Null for the first that is free.</param>
    public static UIPage Open(TableNWResPointInfo mine, int? team = null) => UIManager.Instance.OpenPage(PageOf(mine), mine, team);

    public static void ShowPicture(Image picture, TableNWResPointInfo mine)
    {
        picture.Sprite = WorldPictures.Place(mine.ResourceId);
        picture.Node.LocalScale = new(mine.ResourceScale);
        StrParser.ParseStrToVector2(mine.ResourcePos, ',', out var place);
        picture.Box.AnchoredPosition = place;
    }
}

public class NWorldResInfoUIView : MinePageView
{
    public Label resName, timer;
    public TeamPicker picker;
}

/// <summary>A free mine. Before a fleet sets out, the server is asked whether somebody else is on his way.</summary>
public class NWorldResInfoUI : MinePage<NWorldResInfoUIView>
{
    /// <summary>The question after rivals. An answer does not name its mine: a late one may be about another, which he has left.</summary>
    long question;

    protected override int? ChosenTeam => view.picker.Team;

    public override void OnShow(object[] args)
    {
        base.OnShow(args);
        (view.resName.Text, view.timer.Text) = (WordConfig.GetText(WorldTargets.FreeMineWord), Utils.GetSecondText(Mine.totleTime, true));
        view.picker.Open(AskForRivals, Mine.costPower, args.Arg<int?>(1));
        Listen(EventName.EVENT_NWORLD_CHECK_LINE_INFO_BACK, OnCheckLineInfoBack);
    }

    /// <summary>The first answer says whether the mine is still free.</summary>
    void AskForRivals()
    {
        if (!view.picker.CanSetOut()) return;
        NWorldSystem.Instance.SendCampManyResData([Mine.id]);
        NWorldSystem.Instance.SendCampCheckLineInfo(Line_move_type.MoveRes, Mine.id);
        question = ProtocolHandler.GetInstance().LastRequest;
    }

    /// <summary>Who has found the mine free must not attack somebody unasked. This page may still be open below another.</summary>
    void OnCheckLineInfoBack(CampCheckLineInfoVo rival)
    {
        if (question == 0 || ProtocolHandler.GetInstance().IsAwaiting(question) || Holder != null) return;
        if (rival.name == "") SetOut(view.picker);
        else UIManager.Instance.OpenPage(nameof(NWorldCheckLineInfoUI), rival, () => SetOut(view.picker));
    }
}

public class NWorldResMyUIView : MinePageView
{
    public Label myName, curValue, timer, teamPower;
    public FleetHeroes teamPersonList;
    public ButtonScaler btnEnd;
}

/// <summary>A mine at which the player's fleet gathers.</summary>
public class NWorldResMyUI : MinePage<NWorldResMyUIView>
{
    protected override void ShowHolder(CampResDataVo holder)
    {
        (view.myName.Text, view.teamPower.Text, view.btnEnd.onClick) = (FleetName(holder), PowerText(holder), Recall);
        view.teamPersonList.Show(holder.att_waiters);
    }

    public override void OnFrame()
    {
        base.OnFrame();
        if (Holder is not { } holder) return;
        view.curValue.Text = GatheredText(holder, MinePages.IsDoubled(Mine));
        view.timer.Text = Utils.GetSecondText(holder.end_time.Seconds, true);
    }

    void Recall()
    {
        if (MinePages.OwnStayAt(Mine) is not { } line)
        {
            TipsUIManager.Instance.Show("没有找到队伍");
            return;
        }
        NWorldSystem.Instance.SendCampMoveLineBack(line.pLineID);
        UIManager.Instance.ClosePage(ID);
    }
}

public class NWorldResEnemyUIView : MinePageView
{
    public Label enemyName, curValue, enemyPower;
    public FleetHeroes enemyPersonList;
    public TeamPicker picker;
}

/// <summary>A mine that somebody else holds: a fleet can take it from him.</summary>
public class NWorldResEnemyUI : MinePage<NWorldResEnemyUIView>
{
    protected override int? ChosenTeam => view.picker.Team;

    public override void OnShow(object[] args)
    {
        base.OnShow(args);
        view.picker.Open(Attack, Mine.costPower, args.Arg<int?>(1));
    }

    protected override void ShowHolder(CampResDataVo holder)
    {
        (view.enemyName.Text, view.enemyPower.Text) = (FleetName(holder), PowerText(holder));
        view.enemyPersonList.Show(holder.att_waiters);
    }

    public override void OnFrame()
    {
        base.OnFrame();
        if (Holder is { } holder) view.curValue.Text = GatheredText(holder);
    }

    void Attack()
    {
        if (view.picker.CanSetOut()) SetOut(view.picker);
    }
}
