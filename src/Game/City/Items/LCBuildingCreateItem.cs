namespace Yunfan.Game;

/// <summary>A building site: builders at work, and how far they are.</summary>
public class LCBuildingCreateItem : LCItem
{
    const int UsualAction = 1, KeepMainPageAway = 10;

    public SpriteRenderer _spriteRenderer;
    public ProgressBar _progressBar;

    readonly List<Sprite> _animSpriteList = [];
    LCCityBuildingVo _data;
    long dataUUID, _creatingEffectUUID;
    bool keepsMainPageAway;

    public override void Reset() => _progressBar.SetPercentage(0);

    public bool IsShowInModuleBuildingCreate() => _data.pUUID == dataUUID && _data.IsShowInModuleBuildingCreate();

    public void SetData(int basicSortingOrder, LCCityVo cityVo, LCCityBuildingVo data)
    {
        (_data, dataUUID) = (data, data.pUUID);
        KeepMainPage(away: GuideManager.Instance.IsHideMainUIWhenBuilding());
        SetBar(data.GetBuildingTableDataBuildActionID() == UsualAction);
        Sort(_spriteRenderer, basicSortingOrder, Sorting.pBuildingCreateItem);
        LoadFrames(data);
        if (_animSpriteList.Count > 0) LocalPos = cityVo.GetBuildingLocalPosBySprite(data, _animSpriteList[0]);
        ShowFrame();
        PlayCreatingEffect(basicSortingOrder);
    }

    void SetBar(bool small)
    {
        var frame = _progressBar.Node.Box;
        (frame.AnchoredPosition, frame.Width) = (new(0, small ? 180 : 400), small ? 300 : 650);
        _progressBar.SetMaxWidth(frame.Width);
        ShowProgress();
    }

    /// <summary>As far as the builders are: the site may be shown anew while they work, and the bar must not fall back then.</summary>
    void ShowProgress()
    {
        float total = _data.GetBuildingTableData()?.buildTime ?? 0, left = _data.pCreateDoneTime - TimeHelper.Instance.GetTime();
        _progressBar.SetPercentage(total > 0 ? 1 - Math.Clamp(left / total, 0, 1) : 0);
    }

    void LoadFrames(LCCityBuildingVo data)
    {
        int action = data.GetBuildingTableDataBuildActionID();
        _animSpriteList.Clear();
        if (SpriteManager.GetBuildActionSpriteList(action, _animSpriteList) && _animSpriteList.Count > 0) return;
        ZOLogger.LogError(E_ZOLogType.City, "建筑【{0}】未找到建造动画【{1}】使用默认动画 1", data.pConfigID, action);
        if (!SpriteManager.GetBuildActionSpriteList(UsualAction, _animSpriteList) || _animSpriteList.Count == 0)
            ZOLogger.LogError(E_ZOLogType.City, "默认建造动画 1 也没有找到");
    }

    void ShowFrame()
    {
        int perSecond = CityMapConfig.Instance.pBasicConfigVo.pBuildActionInfo.pAnimFramePerSec;
        _spriteRenderer.Sprite = _animSpriteList.Count == 0 ? null : _animSpriteList[(int)(Clock.RealNow * perSecond % _animSpriteList.Count)];
    }

    protected override void OnFrame()
    {
        ShowFrame();
        ShowProgress();
    }

    void PlayCreatingEffect(int basicSortingOrder)
    {
        int effect = LCConfig.Instance.pBasicConfig.pBuildingCreateInfo.pEffectCreating;
        if (effect < 1) return;
        var context = ZOEffectContext.Get().SetDataByResID(effect, Node, sortingOrder: basicSortingOrder + Sorting.pBuildingCreateCreatingEffect,
            sortLayerType: ZOEffectDefines.E_SortLayerType.City);
        _creatingEffectUUID = ZOEffectMgr.Instance.CreateEffect(context);
        context.Release();
    }

    public override void Release()
    {
        KeepMainPage(away: false);
        ZOEffectMgr.Instance.RemoveEffect(_creatingEffectUUID);
        (_creatingEffectUUID, _spriteRenderer.Sprite) = (0, null);
        base.Release();
    }

    /// <summary>A guide may want nothing but the site to be seen. Whatever it wants later, the page comes back with the end of the site.</summary>
    void KeepMainPage(bool away)
    {
        if (away == keepsMainPageAway) return;
        keepsMainPageAway = away;
        EventManager.TriggerEvent(EventName.EVENT_DISABLE_MAINUI_CHECK, away ? KeepMainPageAway : 0f);
    }
}
