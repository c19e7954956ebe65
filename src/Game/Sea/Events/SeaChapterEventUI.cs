using static ProtocPacket.fog_eventType;

namespace Yunfan.Game;

public class SeaChapterEventUIView : UIViewBase
{
    public ButtonScaler bg_return, btnClose;
    public Node temp1, temp2, temp3;
}

/// <summary>What has turned up in the fog: an entry each for the robber, the box and the challenger.</summary>
public class SeaChapterEventUI : UIPageRelateView<SeaChapterEventUIView>
{
    public override void OnShow(object[] args)
    {
        CloseBy(view.bg_return, view.btnClose);
        Listen(EventName.EVENT_SEA_CHAPTER_EVENT_UPDATE, Refresh);
        Listen(EventName.EVENT_SEA_CHAPTER_EVENT_OPR_BACK, Refresh);
        Refresh();
    }

    void Refresh()
    {
        view.temp1.View<SeaChapterEventItem>().Refresh(FogEventRober);
        view.temp2.View<SeaChapterEventItem>().Refresh(FogEventRewardBox);
        view.temp3.View<SeaChapterEventItem>().Refresh(FogEventNpcFight);
    }
}

public class SeaChapterEventItem : UIViewBase
{
    public ButtonScaler btn;
    /// <summary>What has turned up, or that nothing of this kind waits.</summary>
    public Node news, ywc;
    public Label title;

    public void Refresh(fog_eventType kind)
    {
        var fog = SeaModel.Instance.pChapterEventDic.Values.LastOrDefault(e => e.event_type == kind && !e.is_finish);
        title.Text = SeaChapterEventOprUI.NameOf(kind);
        btn.Node.Active = news.Active = fog != null;
        ywc.Active = fog == null;
        btn.onClick = () => UIManager.Instance.OpenPage(nameof(SeaChapterEventOprUI), fog);
    }
}

public class SeaChapterEventOprUIView : UIViewBase
{
    public ButtonScaler bg_return, btnClose, btn;
    public Image img;
    public Label title, textButton;
    public ItemsPopUp ItemsPopUp;
}

/// <summary>One fog event with its rewards, and the button that opens or fights it.</summary>
public class SeaChapterEventOprUI : UIPageRelateView<SeaChapterEventOprUIView>
{
    public static string NameOf(fog_eventType kind) => WordConfig.GetText($"SeaChapterEventName{(int)kind}");

    public override bool IsCanOpen(object[] args) => args is [SeaChapterEventVo { event_type: not FogEventBoss }, ..];

    public override void OnShow(object[] args)
    {
        if (args is not [SeaChapterEventVo { event_type: var kind } fog, ..]) return;
        CloseBy(view.bg_return, view.btnClose);
        view.img.Sprite = SpriteManager.GetSeaChapterEventOprImg($"opr_icon_{kind switch { FogEventRewardBox => 1, FogEventRober => 2, _ => 3 }}");
        (view.title.Text, view.textButton.Text) = (NameOf(kind), kind == FogEventRewardBox ? "开启" : "挑战");
        view.ItemsPopUp.InitData(StrParser.ItemsOf(SeaRules.FogPoint(kind, 0)?.gifts));
        view.btn.onClick = () =>
        {
            SeaSystem.Instance.cm_island_fog_event(fog.fog_event_id, 1);
            UIManager.Instance.ClosePage(ID);
        };
    }
}

public class SeaChapterBossUIView : UIViewBase
{
    public ButtonScaler bg_return, btnClose, btnChallenge;
    public FigureStand img;
    public ItemsPopUp ItemsPopUp;
    public Label textTitle, fight;
}

/// <summary>A boss who lurks in the fog, with his power and what he leaves.</summary>
public class SeaChapterBossUI : UIPageRelateView<SeaChapterBossUIView>
{
    public override bool IsCanOpen(object[] args) => args is [SeaChapterEventVo { event_data.Count: >= 4 }, ..];

    public override void OnShow(object[] args)
    {
        if (args is not [SeaChapterEventVo { event_data: [_, var cell, _, var dungeonID, ..] } fog, ..]) return;
        CloseBy(view.bg_return, view.btnClose);
        var dungeon = MTConfig.Instance.GetDungeonConfig(dungeonID);
        var boss = dungeon?.ShownMonster();
        (view.textTitle.Text, view.fight.Text) = (boss?.pMonsterName ?? "", $"{dungeon?.GetTableData().monsterFightPower}");
        view.img.Show(boss?.pRoleResID ?? 0);
        view.ItemsPopUp.InitData(StrParser.ItemsOf(SeaRules.FogPoint(FogEventBoss, cell)?.gifts));
        view.btnChallenge.onClick = () => Challenge(fog);
    }

    public override void OnClose() => view.img.Clear();

    void Challenge(SeaChapterEventVo fog)
    {
        if (!PersonModel.Instance.GetCanFight())
        {
            TipsUIManager.Instance.Show("出阵勇士不能为空");
            return;
        }
        SeaSystem.Instance.cm_island_fog_event(fog.fog_event_id, 1);
        UIManager.Instance.ClosePage(ID);
    }
}
