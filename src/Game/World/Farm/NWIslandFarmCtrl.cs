using System.Numerics;
using static ProtocPacket.PlotState;

namespace Yunfan.Game;

public class NWIslandFarmView : UIViewBase
{
    /// <summary>All that shows only while the farm page is open.</summary>
    public Node area;
    public ButtonScaler btnWater, btnFertilize, btnClear;
    public Node effectWater, effectFer, effectClear, effectAddMoney;
    public ProgressBar produceProgressBar;
    public Node addMoneyProgress;
    public Image addMoneyProgressImg;
    public Label timeTip, produceMoneyNum, addMoneyText, fertilizeNum;
    public Animator ring, income;
}

/// <summary>Labels and tools over one of the player's own plots. A tool is seen at work for a moment; then its request goes out.</summary>
public sealed class NWIslandFarmCtrl : PageWidget<NWIslandFarmView>
{
    const string OpenClip = "ClickCellAnim", CloseClip = "CancalClickCellAnim";
    const float WorkTime = 2, ClearTime = 3;

    NWIslandCellVo _vo;
    float _localTime;
    int _playedAddMoneyCount;

    CampFarmPlotVo Plot => _vo.pFarmPlotVo;
    public PlotState pCurState => Plot.pState;
    static long Fertiliser => BagConfig.Instance.GetItemNum(FarmRules.FertiliserItem);

    protected override void OnActivated()
    {
        view.btnWater.onClick = OnBtnWater;
        view.btnFertilize.onClick = OnBtnFertilize;
        view.btnClear.onClick = OnBtnClear;
        view.area.Active = NWMgr.Instance.pFarmMode != NWDefines.E_FarmMode.turnOff;
        listeners.On(EventName.EVENT_NWWORLD_OPENORCLOSE_FARMUIPAGE, SetUIAreaShow).On(EventName.EVENT_NWWORLD_CLICK_FINACA_CELL, UpdateState)
            .On(EventName.EVENT_NWWORLD_FARM_CLEAR_ALL_DISCARD, ClearDiscard).On(EventName.EVENT_CHARACTER_BAG, _ => ShowFertiliser());
    }

    protected override void OnDeactivated() => listeners.Clear();

    public void SetData(NWIslandCellVo cell)
    {
        if (cell != _vo) view.effectWater.Active = view.effectFer.Active = view.effectClear.Active = false;
        _vo = cell;
        Node.LocalPosition = new(cell.LocalPos, 0);
        _playedAddMoneyCount = Plot.GetAlreadyCycleCount(Deadline.Now);
        _localTime = 0;
        view.produceProgressBar.Node.Active = pCurState == PlotGrow && Plot.pTableData != null;
        view.addMoneyProgress.Active = pCurState == PlotRipe;
        view.btnWater.Node.Active = pCurState == PlotGrow && !Plot.is_watering && !view.effectWater.Active;
        if (pCurState == PlotNone) CloseRing();
        ArrangeRing();
        ShowFertiliser();
        CycleCallBack();
    }

    /// <summary>A ring that is open closes with it.</summary>
    void SetUIAreaShow(bool show) => view.area.Active = show;

    void ShowFertiliser() => view.fertilizeNum.Text = $"x{Fertiliser}";
    void CycleCallBack() => view.produceMoneyNum.Text = $"{_playedAddMoneyCount}/{Plot.pTotalCycleCount}";

    // ---- Time ----

    protected override void OnFrame()
    {
        if (pCurState == PlotRipe) UpdateCycle(Deadline.Now);
        if (!view.produceProgressBar.Node.ActiveInScene || (_localTime -= Clock.Delta) > 0) return;
        _localTime = 1;
        view.produceProgressBar.SetPercentage(1 - (Plot.pStateEndTime - Deadline.Now) / (Plot.pTableData.GrowthTime * 60));
        view.timeTip.Text = $"{TimeHelper.Instance.GetRemainDurTimeByTime(Plot.pStateEndTime)}后成熟";
    }

    void UpdateCycle(float time)
    {
        float progress = Plot.GetCurrentTotalProgress(time);
        view.addMoneyProgressImg.FillAmount = progress % 1;
        if ((int)progress <= _playedAddMoneyCount) return;
        _playedAddMoneyCount = (int)progress;
        CycleCallBack();
        // A clip that begins out of sight would wait until the farm opens.
        if (!view.area.Active) return;
        view.addMoneyText.Text = $"+{(long)Plot.GetLastAddFincaProfit(time)}";
        view.income.Play("FarmIncomeRise");
        view.effectAddMoney.Active = false;
        view.effectAddMoney.Active = true;
    }

    // ---- The ring of tools ----

    bool IsRingOpen => view.ring.State == OpenClip;

    void CloseRing()
    {
        if (IsRingOpen) view.ring.Play(CloseClip);
    }

    /// <summary>The spade stands in the middle unless the fertiliser is beside it.</summary>
    void ArrangeRing()
    {
        view.btnFertilize.Node.Active = pCurState == PlotGrow;
        var fertiliser = view.btnFertilize.Box.AnchoredPosition;
        view.btnClear.Box.AnchoredPosition = new Vector2(pCurState == PlotGrow ? -fertiliser.X : 0, fertiliser.Y);
    }

    void UpdateState(NWIslandFarmCtrl tapped)
    {
        bool isAtWork = view.effectFer.Active || view.effectClear.Active;
        if (tapped != this || IsRingOpen) CloseRing();
        else if (pCurState != PlotNone && !isAtWork) view.ring.Play(OpenClip);
    }

    void OnBtnWater()
    {
        view.btnWater.Node.Active = false;
        Work(view.effectWater, WorkTime, PlotOpr.PlotWaterIng);
    }

    void OnBtnFertilize()
    {
        if (Fertiliser < 1) TipsUIManager.Instance.Show("化肥不足，请前往农场商店购买");
        else Work(view.effectFer, WorkTime, PlotOpr.PlotManure, FarmRules.FertiliserItem);
    }

    void OnBtnClear() => Work(view.effectClear, ClearTime, PlotOpr.PlotPlough);

    void ClearDiscard()
    {
        if (pCurState == PlotDiscard) OnBtnClear();
    }

    /// <summary>The request names the plot of the press, whatever has become of this object by then. Only a log-out drops it.</summary>
    void Work(Node effect, float seconds, PlotOpr operation, int value = 0)
    {
        if (effect.Active) return;
        var cell = _vo;
        if (operation != PlotOpr.PlotWaterIng) CloseRing();
        effect.Active = true;
        Tween.Call(seconds, () =>
        {
            effect.Active = false;
            if (cell.pIslandVo == NWorldModel.Instance.pSelfAllDataVo.pIslandVo)
                NWorldSystem.Instance.SendOprFinca(cell.pCellIndex, operation, value);
        });
    }
}
