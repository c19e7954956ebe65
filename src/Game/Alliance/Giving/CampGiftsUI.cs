using static Yunfan.Game.CampDefines;

namespace Yunfan.Game;

public class CampGiftsUIView : UIViewBase
{
    public ButtonScaler bg_return, btn_Close, btnAutoReward;
    public ExpandTipsCircularScrollView ScrollList;
    public TabSelection tab;
    public Label textGiftCount;
    public Node objGiftEmpty, tab1RedPoint, tab2RedPoint, textDayCountObj;
}

/// <summary>The gifts that wait for the player: normal ones, of which he may take only so many a day, and rare ones.</summary>
public class CampGiftsUI : UIPageRelateView<CampGiftsUIView>
{
    const int UsedUpWord = 30800049;

    E_GiftUIType _uiType = E_GiftUIType.COUNT;
    List<CampGiftInfoVo> _dataList = [];

    static CampModel Model => CampModel.Instance;

    protected override void BindView()
    {
        base.BindView();
        CloseBy(view.bg_return, view.btn_Close);
        view.btnAutoReward.onClick = () => Take(_dataList);
        view.tab.clickDelegate = index => ShowTab((E_GiftUIType)index);
        view.ScrollList.Init((cell, index) => cell.Get<CampGiftsUI_Item>().SetData(_dataList[index - 1], _uiType, gift => Take([gift])));
        Listen(EventName.EVENT_CAMP_GIFT_UPDATE, OnCampGiftUpdate);
    }

    public override void OnShow(object[] args)
    {
        _uiType = E_GiftUIType.COUNT;
        view.tab.SetTabIndex((int)E_GiftUIType.Normal);
        ShowTab(E_GiftUIType.Normal);
        AddScrollRectPreventSlippery(view.ScrollList.ScrollRectView);
    }

    void ShowTab(E_GiftUIType tab)
    {
        if (tab == _uiType) return;
        _uiType = tab;
        view.textDayCountObj.Active = tab != E_GiftUIType.Rare;
        view.ScrollList.JumpToTop();
        OnCampGiftUpdate();
        CampSystem.Instance.SendGiftList(CampModel.GetGiftTypeListByUIType(tab));
    }

    void OnCampGiftUpdate()
    {
        _dataList = Model.GetCampGiftListByUIType(_uiType);
        view.ScrollList.ShowList(_dataList.Count);
        view.objGiftEmpty.Active = _dataList.Count == 0;
        view.btnAutoReward.Available = _dataList.Count > 0;
        view.textGiftCount.Text = $"{Model.GetGiftDailyGetCount()}/{CampConfig.Instance.pBasicConfigVo.pGiftInfo.pDailyGetMaxCount}";
        view.tab1RedPoint.Active = Model.HasGifts(E_GiftUIType.Normal);
        view.tab2RedPoint.Active = Model.HasGifts(E_GiftUIType.Rare);
    }

    /// <summary>Takes the first of these gifts, as many as the day allows.</summary>
    void Take(List<CampGiftInfoVo> gifts)
    {
        int allowed = _uiType == E_GiftUIType.Normal ? Model.NormalGiftsLeftToday : int.MaxValue;
        if (allowed < 1) TipsUIManager.Instance.ShowWordsById(UsedUpWord);
        else if (gifts.Count == 0) TipsUIManager.Instance.Show("没有可领取的礼物");
        else
        {
            var kinds = gifts.Take(allowed).GroupBy(static gift => gift.pGiftType, static gift => gift.pGiftID);
            CampSystem.Instance.SendGetGiftReward(kinds.Select(static ids => new get_gift_data { GiftType = ids.Key, GiftIds = { ids } }));
        }
    }
}

public class CampGiftsUI_ItemView : UIViewBase
{
    public Image icon;
    public Label name, desc, timer;
    public ButtonScaler btn;
}

public sealed class CampGiftsUI_Item : PageWidget<CampGiftsUI_ItemView>
{
    const int AllianceRankWord = 30800042, RankWord = 30800043, TeamWord = 30800044, TradeWord = 30800045, TeamBossWord = 30800046;
    const int OwnRankWord = 30800047, NameWord = 30800048, HuntWord = 30800056, HuntedWord = 30800057;

    CampGiftInfoVo _data;

    public void SetData(CampGiftInfoVo gift, E_GiftUIType tab, Action<CampGiftInfoVo> take)
    {
        _data = gift;
        var (kind, description) = Describe(gift);
        view.icon.Sprite = SpriteManager.GetCampGiftsSprite(tab == E_GiftUIType.Rare ? 1 : 2);
        view.name.Text = WordConfig.GetText(NameWord, kind);
        view.desc.Text = description;
        view.btn.onClick = () => take(gift);
        OnFrame();
    }

    protected override void OnFrame()
    {
        if (_data != null) view.timer.Text = TimeHelper.Instance.GetRemainDurTimeByTime(_data.pEndTime);
    }

    static (string Kind, string Description) Describe(CampGiftInfoVo gift)
    {
        var (names, values) = (gift.campGiftItemInfoVo.pNameList, gift.campGiftItemInfoVo.pValueList);
        return gift.pGiftType switch
        {
            Camp_Gift_Type.GiftCampBossDmgRank => (WordConfig.GetText(AllianceRankWord), WordConfig.GetText(RankWord, values[0])),
            Camp_Gift_Type.GiftUserDamRank => (WordConfig.GetText(OwnRankWord), WordConfig.GetText(RankWord, values[0])),
            Camp_Gift_Type.GiftCampTeamTrade => (WordConfig.GetText(TeamWord), WordConfig.GetText(TradeWord, names[0], BossLevel(values[1]))),
            Camp_Gift_Type.GiftCampTeamBoss => (WordConfig.GetText(TeamWord), WordConfig.GetText(TeamBossWord, names[0], BossLevel(values[0]))),
            _ => (WordConfig.GetText(HuntWord), WordConfig.GetText(HuntedWord)),
        };
    }

    static string BossLevel(int id) => WorldRules.TeamBoss(id)?.level;
}
