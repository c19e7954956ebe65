namespace Yunfan.Game;

public class LCNewBuildingUIView : UIViewBase
{
    public Animator animatorCtrl;
    public AnimationDelegate animationDelegate;
    public Image imgBuilding, imgMiscRank, imgName;
    public Label textName;
    public TextStretch textBuildingType, texMiscDesc;
    public ButtonScaler btnConfirm, bg_return;
    public MiscStars starCtrl;
    public Node infoStarTip;
    public TipKeyHelper infoRankTip, infoEarnMoneyTip;
}

/// <summary>Presents buildings that the player has just been given, one after another. Each can be tapped away when it stands.</summary>
public class LCNewBuildingUI : UIPageRelateView<LCNewBuildingUIView>
{
    const float MAX_ESCAPE_TIME = 10;

    readonly Queue<ItemConfigVo> _configQueue = new();
    TimerManager.Timer _escapeTimer;
    bool _bCanEscape, _bVirgin = true;

    public override void OnShow(object[] args)
    {
        view.btnConfirm.onClick = view.bg_return.onClick = OnReturnClick;
        view.animationDelegate.animationDelegateEnum = type => _bCanEscape |= type == AnimationDelegate.AnimationType.PageOut;
        if (args is [ItemInfo item, ..] && BagConfig.Instance.GetConfig(item.id) is { } config)
        {
            if (_bVirgin) SetInfo(config);
            else _configQueue.Enqueue(config);
        }
        // A page cannot close while it opens.
        else if (_bVirgin) UIManager.Instance.ClosePage(ID, 0);
    }

    void SetInfo(ItemConfigVo config)
    {
        (_bCanEscape, _bVirgin) = (false, false);
        _escapeTimer?.Stop();
        _escapeTimer = TimerManager.Instance.After(MAX_ESCAPE_TIME, () => _bCanEscape = true);
        view.animatorCtrl.Play("lcNewBuildingIn");
        view.imgMiscRank.Sprite = SpriteManager.GetLCNewBuildingSprite($"BG_BuildFeature{config.initRank}");
        view.imgName.Sprite = SpriteManager.GetLCNewBuildingSprite($"BG_NewBuild{config.initRank + 1}");
        view.imgBuilding.Sprite = config.GetLargeSprite();
        view.starCtrl.SetStar(config.pConfigStarNum);
        view.infoStarTip.Active = config.pConfigStarNum > 0;
        if (TableDataManager.GetById<TableBuilding>(config.subType, false) is not { } row) return;
        view.textName.Text = row.buildingName;
        view.infoRankTip.SetKeyData(WordConfig.GetText($"BuildingRankName{config.initRank}"));
        if (TableDataManager.GetById<TableBuildingType>(row.buildingType, false) is { } type)
            (view.textBuildingType.Text, view.texMiscDesc.Text) = (type.name, type.miscDesc);
        bool earns = row.buildingType == (int)BuildType.BuildBusiness;
        view.infoEarnMoneyTip.Node.Active = earns;
        if (earns) view.infoEarnMoneyTip.SetKeyData($"{CityMapConfig.Instance.GetBuildingLevelTableData(row.id, 1)?.secondMoney}/分钟");
    }

    void OnReturnClick()
    {
        if (!_bCanEscape) return;
        if (_configQueue.TryDequeue(out var next)) SetInfo(next);
        else UIManager.Instance.ClosePage(ID);
    }

    public override void OnClose()
    {
        _escapeTimer?.Stop();
        _configQueue.Clear();
        _bVirgin = true;
    }
}
