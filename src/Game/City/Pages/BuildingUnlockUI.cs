namespace Yunfan.Game;

public record struct BuildingUnlockInfo(int pBuildingID, int pIndex, int pIslandFuncID);

public class BuildingUnlockUIView : UIViewBase
{
    public ButtonScaler bg_return;
    public Animator animatorCtrl;
    public AnimationDelegate animationDelegate;
    public Image imgBuilding;
    public TextStretch textName, textDesc;
    public Node infoMoney;
    public Label textEarnMoney;
}

/// <summary>
/// Announces buildings that can be built from now on, the last of the list first. Each goes by itself or with a tap. Only testers open it.
/// </summary>
public class BuildingUnlockUI : UIPageRelateView<BuildingUnlockUIView>
{
    const float _totalTime = 3;
    const int FirstLevel = 1, FirstVersion = 1;

    readonly Stack<BuildingUnlockInfo> _dataList = new();
    bool _bCanClickReturn;
    Tween _next;

    public override void OnShow(object[] args)
    {
        view.bg_return.onClick = () => { if (_bCanClickReturn) ShowNextOrClose(); };
        view.animationDelegate.animationDelegateEnum = type => _bCanClickReturn |= type == AnimationDelegate.AnimationType.PageIn;
        _dataList.Clear();
        foreach (var info in args.Arg<List<BuildingUnlockInfo>>(0) ?? []) _dataList.Push(info);
        // A page cannot close while it opens.
        if (!ShowNext()) Wait(0, Finish);
    }

    void ShowNextOrClose()
    {
        if (!ShowNext()) Finish();
    }

    /// <summary>Passes over buildings that the tables don't know.</summary>
    bool ShowNext()
    {
        while (_dataList.TryPop(out var info))
        {
            if (!TryShow(info.pBuildingID)) continue;
            _bCanClickReturn = false;
            view.animatorCtrl.Play("buildingUnlockUIIn");
            Wait(_totalTime, ShowNextOrClose);
            return true;
        }
        return false;
    }

    bool TryShow(int id)
    {
        if (TableDataManager.GetById<TableBuilding>(id, false) is not { } building
            || CityMapConfig.Instance.GetBuildingLevelTableData(id, FirstLevel) is not { } level) return false;
        view.imgBuilding.Sprite = CityMapConfig.Instance.GetBuildingSkin(id, level.buildLevel, FirstVersion);
        (view.textName.Text, view.textDesc.Text) = (building.buildingName, building.buildingDesc);
        view.infoMoney.Active = level.secondMoney > 0;
        view.textEarnMoney.Text = $"{level.secondMoney}/分钟";
        return true;
    }

    void Wait(float seconds, Action then)
    {
        _next?.Kill();
        _next = Tween.Call(seconds, then);
    }

    void Finish()
    {
        UIManager.Instance.ClosePage(ID);
        EventManager.TriggerEvent(EventName.EVENT_BUILDING_UNLOCK_INFO_UI_CLOSE);
    }

    public override void OnClose() => _next?.Kill();
}
