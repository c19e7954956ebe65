namespace Yunfan.Game;

/// <summary>The stage behind a result, with the team on it: the best hero stands in the middle. They cheer, or stand grey after a defeat.</summary>
public sealed class MTRetUIBGCtrl : MTRetUIBasicCtrl
{
    const int DEPTH_SIDES = 1, DEPTH_MIDDLE = 2, DEPTH_FRONT = 3;

    /// <summary>Its children are the places of the figures, the middle first.</summary>
    public Node _tsfTeam;
    /// <summary>What lies over the figures.</summary>
    public Node _tsfFront;
    /// <summary>In the order in which they land.</summary>
    public List<Image> _stars = [];
    public Sprite _starOn, _starOff;

    readonly List<MTRoleItem> _figures = [];

    protected override void OnBegin()
    {
        _tsfFront.SortAt(pResult.pDepth + DEPTH_FRONT);
        var team = MTMgr.Instance.pHeroMgr.GetHeroList().Where(static hero => hero.pValid).Select(static hero => hero.GetPersonOrMonsterID());
        var heroes = team.Prepend(pResult.pMVPMonsterOrPersonID).Distinct().Select(MTConfig.Instance.FindMonsterConfig).OfType<MTMonsterConfigVo>();
        foreach (var (hero, place) in heroes.Zip(_tsfTeam.Children))
        {
            int order = pResult.pDepth + (_figures.Count == 0 ? DEPTH_MIDDLE : DEPTH_SIDES);
            var figure = UIModelManager.Instance.CreateRoleModel(hero.pRoleResID, place, order);
            if (!figure) continue;
            if (pResult.pRetType == E_MTResultType.victory) figure.PlayCheer();
            else figure.SetGrayMat(true, figure.pSortingOrder);
            _figures.Add(figure);
        }
        ShowStars();
        AnimationEvents.animationDelegate = OnAnimation;
    }

    /// <summary>Only the college counts stars; every other victory has them all.</summary>
    void ShowStars()
    {
        int earned = pResult.pFightType == E_Fight_Type.FightTowerDungeonFight ? CityCollegeModel.Instance.StarsOfLastWin : _stars.Count;
        foreach (var (index, star) in _stars.Index()) star.Sprite = index < earned ? _starOn : _starOff;
    }

    static void OnAnimation(int number)
    {
        if (number == (int)AnimationDelegate.AnimationType.PageMiddle) BattleSounds.Play(BattleSounds.Star);
    }

    public override void DeInit()
    {
        base.DeInit();
        foreach (var figure in _figures) UIModelManager.Instance.RemoveRoleModel(figure);
        _figures.Clear();
    }
}

/// <summary>What this kind of battle says to the loser.</summary>
public sealed class MTRetUIFailTitleCtrl : MTRetUIBasicCtrl
{
    public Label _textFailTip;

    protected override void OnPrepare() => _textFailTip.Text = FightType.failTip ?? "";
}

/// <summary>The most valuable hero and his shares of what the team did.</summary>
public sealed class MTRetUIMVPCtrl : MTRetUIBasicCtrl
{
    public Image _imgHead;
    public Label _textName, _textDmgRatio, _textDefRatio, _textHealRatio;

    MTMonsterConfigVo Mvp => MTConfig.Instance.FindMonsterConfig(pResult.pMVPMonsterOrPersonID);

    protected override bool HasContent => Mvp != null;

    protected override void OnPrepare()
    {
        var hero = TableDataManager.GetById<TablePerson>(Mvp.pMonsterID, false);
        _imgHead.Sprite = hero == null ? null : SpriteManager.GetPersonIcon(hero.iconId);
        _textName.Text = Mvp.pMonsterName;
        _textDmgRatio.Text = $"{pResult.pMVPDmgRatio}%";
        _textDefRatio.Text = $"{pResult.pMVPDefRatio}%";
        _textHealRatio.Text = $"{pResult.pMVPHealRatio}%";
    }
}
