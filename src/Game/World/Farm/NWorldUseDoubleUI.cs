using static ProtocPacket.e_camp_buff_type;

namespace Yunfan.Game;

public class NWorldUseDoubleUIView : UIViewBase
{
    public ButtonScaler bg_return, btn_close, btn_Use;
    public HangUpRewardItem RewardItem;
    public Label ItemNum, TipText, RemainTime, CaijiTime;
    public Node TimeArea, RawImage, imgYou, imgGang, imgFarm, FarmProgress, Caiji;
    public ProgressBar CaijiProgressBar;
}

/// <summary>Uses a card that doubles an income. Opened with a buff type for the farm, or with anything and a line id for a fleet at a mine.</summary>
public class NWorldUseDoubleUI : UIPageRelateView<NWorldUseDoubleUIView>
{
    const int DoublesWord = 31200073, NoCardWord = 31200074, Hour = 3600;

    e_camp_buff_type _bufftype;

    /// <summary>0 for the farm.</summary>
    long _pLineID;

    int itemid => FarmRules.DoublingItem(_bufftype);
    static NWorldModel Model => NWorldModel.Instance;

    /// <summary>Null for the farm.</summary>
    CampLineVo Line => _pLineID == 0 ? null : Model.GetMyLineVoByLineId(_pLineID);

    /// <summary>Hours and minutes, or in the last hour minutes and seconds.</summary>
    public static string TimeText(int seconds) =>
        seconds >= Hour ? $"{seconds / Hour}:{seconds % Hour / 60:D2}" : TextUtil.timerFormatEn2(seconds);

    public override void OnShow(object[] args)
    {
        _pLineID = args is [_, long lineId] ? lineId : 0;
        _bufftype = WorldRules.BuffOf(WorldRules.Mine(Line?.pResID ?? 0));
        if (_bufftype == CampBuffFinca) _pLineID = 0;

        CloseBy(view.bg_return, view.btn_close);
        view.btn_Use.onClick = Unless(() => _pLineID == 0 || Line is { pLineState: Line_State.LineWait } ? null : "船队已经结束采集", OnUseItem);
        view.TipText.Text = WordConfig.GetText(DoublesWord, Line == null ? "农场" : WorldTargets.TypeName(WorldRules.Mine(Line.pResID).type));
        view.imgFarm.Active = _bufftype == CampBuffFinca;
        view.imgYou.Active = _bufftype == CampBuffOil;
        view.imgGang.Active = _bufftype == CampBuffIron;
        view.RewardItem.SetData(new ItemInfo(itemid, 1));
        Listen(EventName.EVENT_NWORLD_USE_BUFF_ITEM, UpdateData);
        UpdateData();
        OnFrame();
    }

    void UpdateData()
    {
        long owned = BagConfig.Instance.GetItemNum(itemid);
        view.ItemNum.Text = $"{owned}";
        view.btn_Use.Available = owned > 0;
    }

    public override void OnFrame()
    {
        int seconds = (int)Model.GetFarmRewardBuffTime(_bufftype, _pLineID);
        view.TimeArea.Active = view.RawImage.Active = seconds > 0;
        view.RemainTime.Text = TimeText(seconds);
        view.FarmProgress.Active = seconds > 0 && _bufftype == CampBuffFinca;

        float left = Line is { pLineState: Line_State.LineWait } line ? line.pEndTime - Deadline.Now : 0;
        view.Caiji.Active = left > 0;
        if (left <= 0) return;
        view.CaijiProgressBar.SetPercentage(left / WorldRules.Mine(Line.pResID).totleTime);
        view.CaijiTime.Text = TimeHelper.Instance.GetRemainDurTimeByTime(Line.pEndTime);
    }

    void OnUseItem()
    {
        if (BagConfig.Instance.GetItemNum(itemid) > 0) NWorldSystem.Instance.cm_camp_use_object(itemid, _pLineID);
        else TipsUIManager.Instance.ShowWordsById(NoCardWord, BagConfig.Instance.GetConfig(itemid).name);
    }
}
