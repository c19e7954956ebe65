namespace Yunfan.Game;

public class NWorldFarmWarRankListView : UIViewBase
{
    public ButtonScaler bg_return, btn_close, btnRefresh;
    public TabSelection TabSelection;
    public ExpandTipsCircularScrollView WarRankScrollList;
    public Node EnemyRedPoint, img_empty;
}

/// <summary>The farms in the greatest danger, and those who have raided the player's. A row leads the map to its home.</summary>
public class NWorldFarmWarRankListUI : UIPageRelateView<NWorldFarmWarRankListView>
{
    const int DangerTab = 0;

    List<FarmWarRankDataVo> rows = [];

    /// <summary>Whose home the server was asked for; 0 for nobody's.</summary>
    long sought;

    public override void OnShow(object[] args)
    {
        CloseBy(view.bg_return, view.btn_close);
        view.btnRefresh.onClick = Ask;
        view.TabSelection.clickDelegate = _ => Ask();
        view.TabSelection.SetTabIndex(DangerTab);
        view.WarRankScrollList.Init((cell, number) => cell.View<WarRankItem>().SetData(rows[number - 1]));
        Listen(EventName.EVENT_NWORLD_FARMWAR_UPDATE_RANKLISTINFO, (_, list) => ShowRows(list));
        Listen(EventName.EVENT_NWORLD_FARMWAR_UPDATE_RANK_REDPOINT, ShowRedPoint);
        Listen(EventName.EVENT_NWORLD_FARM_WAR_RANK_LIST_ITEM_GO_CLICK, id => NWorldSystem.Instance.RequestCampAllDataByCharID(sought = id));
        Listen(EventName.EVENT_NWORLD_REFRESH_WORLD, GoToSought);
        ShowRedPoint();
        Ask();
    }

    void Ask()
    {
        if (view.TabSelection.m_currentTab == DangerTab) NWorldSystem.Instance.RequestDangerRankList();
        else NWorldSystem.Instance.RequestEnemyList();
    }

    void ShowRows(List<FarmWarRankDataVo> list)
    {
        rows = list;
        view.img_empty.Active = rows.Count == 0;
        view.WarRankScrollList.ShowList(rows.Count);
    }

    void ShowRedPoint() => view.EnemyRedPoint.Active = NWorldModel.Instance.isHaveEnemyInfoRedPoint;

    void GoToSought()
    {
        if (NWorldModel.Instance.GetMemberAllDataVoByID(sought) is not { } member) return;
        UIManager.Instance.ClosePage(ID);
        UIManager.Instance.ClosePage(nameof(NWorldRobUI));
        CampUI.ShowWorldMap();
        NWMgr.Instance.JumpByID(member.pWorldPos, 1);
    }
}

public class WarRankItem : UIViewBase
{
    public ButtonScaler btn_WatchInfo, btn_Go;
    public HeadCtrlNew HeadCtrl;
    public VipInfoCtrl vipCtrl;
    public CampinfoCtrl campCtrl;
    public Label Name, StrengthValue, VSValue1, VSValue2;
    public DangerMark danger;

    public void SetData(FarmWarRankDataVo row)
    {
        btn_WatchInfo.onClick = () => OtherPlayerInfoUI.Open(row.char_id);
        btn_Go.onClick = () => EventManager.TriggerEvent(EventName.EVENT_NWORLD_FARM_WAR_RANK_LIST_ITEM_GO_CLICK, row.char_id);
        HeadCtrl.SetData(row.headframe, row.head_id);
        vipCtrl.SetData(row.vip);
        campCtrl.SetData(row.camp_id);
        danger.SetData(row.danger_value);
        (Name.Text, StrengthValue.Text, VSValue1.Text, VSValue2.Text) = (row.playername, $"{row.power}", $"{row.enemy_count}", $"{row.me_count}");
    }
}

/// <summary>A farm's danger with the sign and the name of its grade.</summary>
public sealed class DangerMark : Component
{
    public Image icon;
    public Label text;

    public static Sprite Icon(int danger) =>
        SpriteManager.GetFarmWarSprite(NWorldModel.Instance.GetFarmWarDangerousTable(danger)?.icon is { Length: > 0 } name ? name : "dangerous_3");

    public void SetData(int danger)
    {
        icon.Sprite = Icon(danger);
        text.Text = NWorldModel.Instance.GetFarmWarDangerousTable(danger)?.name is { Length: > 0 } grade ? $"{danger}({grade})" : $"{danger}";
    }
}
