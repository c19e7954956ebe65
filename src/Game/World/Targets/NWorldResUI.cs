namespace Yunfan.Game;

public class NWorldResUIView : UIViewBase
{
    public ButtonScaler BtnReturn, pageTurniongLeft, pageTurniongRight;
    public Image titleBg;
    public Label title;
    public ExpandTipsCircularScrollView pageTurniongScrollList;
    public Node items;
}

public class MineTabView : UIViewBase
{
    public Image ground;
    public Node selected;
    public Label number;
}

/// <summary>
/// The mines of one type that an alliance may use, ten on a page and the best first. Arguments: the alliance, the type, and perhaps a
/// mine, which may be another alliance's: it opens on the first page of that one's quality.
/// </summary>
public class NWorldResUI : UIPageRelateView<NWorldResUIView>
{
    const int MinesOnAPage = 10;
    const float StripStep = 64, StripStepTime = .2f, AskAgainTime = 10;

    List<TableNWResPointInfo[]> pages = [];
    List<NWorldResUI_Item> _resItemList;
    AudioChannel audioChannel;
    int page;
    float sinceStep, sinceAsked;

    static NWMgr Map => NWMgr.Instance;

    /// <summary>What is left of a quality after its last full ten is not listed.</summary>
    public static List<TableNWResPointInfo[]> PagesOf(IEnumerable<TableNWResPointInfo> mines) =>
    [
        .. mines.GroupBy(static mine => mine.quality).OrderByDescending(static same => same.Key)
            .SelectMany(static same => same.Chunk(MinesOnAPage)).Where(static ten => ten.Length == MinesOnAPage),
    ];

    protected override void BindView()
    {
        base.BindView();
        _resItemList = view.items.GetAllInChildren<NWorldResUI_Item>();
        view.pageTurniongScrollList.Init(FillTab, (_, number) => ShowPage(number - 1));
        (view.pageTurniongLeft.onClick, view.pageTurniongRight.onClick) = (() => MoveStrip(1), () => MoveStrip(-1));
        CloseBy(view.BtnReturn);
        Listen(EventName.EVENT_NWORLD_UPDATE_RESDATALIST, () => _resItemList.ForEach(static item => item.UpdateInfo()));
        Listen(EventName.EVENT_NWORLD_UPDATE_MY_LINE_DATA, (_, fleet) => _resItemList.ForEach(item => item.OnSelfLineDataUpdate(fleet?.line_data)));
    }

    public override void OnShow(object[] args)
    {
        var (campId, type, wanted) = (args.Arg(0, 1), args.Arg(1, WorldRules.Gold), args.Arg<TableNWResPointInfo>(2));
        pages = PagesOf(TableDataManager.GetAll<TableNWResPointInfo>()
            .Where(mine => mine.type == type && (mine.campId == 0 || mine.campId == campId)));
        int[] sounds = [TableNWorldBase.NworldResUI_Sound_1, TableNWorldBase.NworldResUI_Sound_2, TableNWorldBase.NworldResUI_Sound_3];
        if (sounds.ElementAtOrDefault(type - 1) is > 0 and var sound) audioChannel = AudioManager.Instance.PlaySound(sound);

        NWorldMainUI.ShowWindow(false);
        Map.SetWorldMapHide();
        Map.SetAutoRequestSeverCampMember(E_SystemID.NWorld, false);
        Map.SetLineShow(E_SystemID.NWorld, false);
        ShowPage(Math.Max(0, pages.FindIndex(ten => ten[0].quality == wanted?.quality)));
        view.pageTurniongLeft.Node.Active = view.pageTurniongRight.Node.Active = StripSlack > 0;
    }

    public override void OnClose()
    {
        if (audioChannel) audioChannel.StopAndRecycle();
        NWorldMainUI.ShowWindow(true);
        Map.SetWorldMapShow();
        Map.RevertAutoRequestServerCampMmeber(E_SystemID.NWorld);
        Map.RevertLineShowSetting(E_SystemID.NWorld);
    }

    void ShowPage(int index)
    {
        page = index;
        view.pageTurniongScrollList.ShowList(pages.Count);
        var mines = pages.ElementAtOrDefault(page) ?? [];
        foreach (var (place, item) in _resItemList.Index()) item.SetConfig(mines.ElementAtOrDefault(place));
        view.titleBg.Node.Active = mines.Length > 0;
        if (mines is not [var first, ..]) return;
        view.titleBg.Sprite = SpriteManager.GetNWorldMapSprite("resUI_titleBg_" + SuffixOf(first));
        view.title.Text = WorldTargets.QualityName(first.quality) + WorldTargets.TypeName(first.type);
        AskForHolders();
    }

    void AskForHolders()
    {
        sinceAsked = 0;
        NWorldSystem.Instance.SendCampManyResData(pages[page].Select(static mine => mine.id));
    }

    static string SuffixOf(TableNWResPointInfo mine) => mine.quality switch { 3 => "g", 2 => "z", _ => "d" };

    // ---- The strip of pages ----

    void FillTab(Node cell, int number)
    {
        var (tab, first) = (cell.View<MineTabView>(), pages[number - 1][0]);
        tab.ground.Sprite = SpriteManager.GetNWorldMapSprite("resUI_pageBg_" + SuffixOf(first));
        (tab.number.Text, tab.selected.Active) = ($"{number} {WorldTargets.QualityName(first.quality)}", number - 1 == page);
    }

    Box Strip => view.pageTurniongScrollList.ScrollRectView.Content;

    /// <summary>Behind the last page the strip ends with a gap, which nobody misses.</summary>
    float StripSlack => Strip.Width - view.pageTurniongScrollList.m_X_Spacing - view.pageTurniongScrollList.Box.Width;

    void MoveStrip(int direction)
    {
        float x = Math.Clamp(Strip.AnchoredPosition.X + direction * StripStep, -MathF.Max(0, StripSlack), 0);
        Strip.SlideTo(Strip.AnchoredPosition with { X = x }, StripStepTime);
    }

    /// <summary>
    /// Others take and leave mines while the player looks at the list, or at one of them over it. An arrow that is held repeats its step.
    /// </summary>
    public override void OnFrame()
    {
        base.OnFrame();
        sinceAsked += Clock.Delta;
        if (sinceAsked >= AskAgainTime && pages.Count > 0) AskForHolders();
        int held = view.pageTurniongLeft.bDown ? 1 : view.pageTurniongRight.bDown ? -1 : 0;
        sinceStep = held == 0 ? 0 : sinceStep + Clock.Delta;
        if (sinceStep < StripStepTime) return;
        sinceStep = 0;
        MoveStrip(held);
    }
}

public class NWorldResUI_ItemView : UIViewBase
{
    public ButtonScaler btn;
    public Node item, cjz, DoubleTag, effect;
    public Image img, giftIcon, userCampIcon;
    public Label level, putout, userName;
}

/// <summary>A mine in the list, with who holds it.</summary>
public sealed class NWorldResUI_Item : PageWidget<NWorldResUI_ItemView>
{
    const float SwapTime = .2f, FightTime = 2;

    TableNWResPointInfo mine;
    Tween _changeSeq, _effSeq;

    protected override void OnCreated() => view.btn.onClick = () => MinePages.Open(mine);

    /// <summary>Null leaves the block empty. A mine that was shown shrinks away first.</summary>
    public void SetConfig(TableNWResPointInfo row)
    {
        _changeSeq?.Kill();
        EndFight();
        if (mine == null) Show(row);
        else _changeSeq = Tween.Sequence().Append(view.item.ScaleTo(0, SwapTime).OnComplete(() => Show(row)))
            .Append(view.item.ScaleTo(1, SwapTime)).SetOwner(this);
    }

    void Show(TableNWResPointInfo row)
    {
        mine = row;
        view.btn.Node.Active = row != null;
        if (row == null) return;
        MinePages.ShowPicture(view.img, row);
        view.level.Text = $"Lv.{row.level}";
        UpdateInfo();
    }

    public void UpdateInfo()
    {
        if (mine == null) return;
        var holder = MinePages.HolderOf(mine);
        var (item, count) = WorldTargets.HourlyYield(mine);
        view.cjz.Active = view.giftIcon.Node.Active = holder != null;
        view.putout.Color = holder == null ? UIColors.Gain : UIColors.Text;
        view.putout.Text = holder == null ? WordConfig.GetText(WorldTargets.FreeMineWord) : $"{count}/小时";
        view.DoubleTag.Active = MinePages.IsDoubled(mine);
        if (holder == null) return;
        (view.giftIcon.Sprite, view.userCampIcon.Sprite) = (SpriteManager.GetItem(item), CampinfoCtrl.Crest(holder.camp_id));
        (view.userName.Text, view.userName.Color) = (holder.name, holder.char_id == UserDataModel.Instance.UID ? UIColors.Gain : UIColors.Text);
    }

    /// <summary>The own fleet arrives, fights or leaves: the mine is asked for again, after the fight has been shown.</summary>
    public void OnSelfLineDataUpdate(CampLineVo line)
    {
        if (mine == null || line?.pResID != mine.id) return;
        if (line.pLineState == Line_State.LineBack) AskAgain();
        else if (line.pLineState is Line_State.LineWait or Line_State.LineFight)
        {
            EndFight();
            view.effect.Active = true;
            _effSeq = Tween.Call(FightTime, AskAgain).SetOwner(this);
        }
    }

    void AskAgain()
    {
        EndFight();
        NWorldSystem.Instance.SendCampManyResData([mine.id]);
    }

    void EndFight()
    {
        _effSeq?.Kill();
        view.effect.Active = false;
    }
}
