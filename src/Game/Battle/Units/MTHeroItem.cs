using System.Numerics;

namespace Yunfan.Game;

/// <summary>A hero's card in the row above the board. It rises and glows when his skill is ready.</summary>
public sealed partial class MTHeroItem() : MTBasicFightItem(E_EntityType.hero, new MTHeroVo())
{
    const string ANIM_NAME_IDLE = "mtHeroItem_idle", ANIM_NAME_ATTACK = "mtHeroItem_attack";
    const string ANIM_NAME_HITTED = "mtHeroItem_hit", ANIM_NAME_DEAD = "mtHeroItem_dead";
    const int OrdinaryPriority = 0, ANIM_PRIORITY_DEAD = 1, ForEver = -1, TestSortingOrder = 3500;
    const float ReadyRise = 24, RiseTime = .25f, LowHealth = .4f;

    /// <summary>All that is seen of the card, and the part of it that rises.</summary>
    public Node _tsfBody, _tsfRise;
    /// <summary>Where the card lies, with its badge, once it has risen.</summary>
    public Node _tsfReadyArea;
    public Animator _animator;
    public AnimationDelegate _animationDelegate;
    public Image _imgRank, _imgHPFill;
    public MiscStars _stars;
    public Label _textLevel, _textFormationRow;
    public Node _objOutline, _objFormationRow, _objReadyGlow;

    readonly SeqPriorityHelper _seqHelper = new();
    MatchThreeUI _mtUI;
    MTHeroAreaCtrl _heroAreaCtrl;
    MTMonsterStandPosConfigVo _standPosConfigVo;
    E_RoleAnimID _playingRoleAnimID;
    Action _cbAnimAtk;
    int _ownSortingOrder;
    float _raise;

    /// <summary>Its slot in the row.</summary>
    public int pIndex { get; private set; }

    /// <summary>False for the card of an empty slot.</summary>
    public bool pValid => _tsfBody.Active;

    public MTEntityVo GetData() => GetEntityVo();
    public override MTMonsterStandPosConfigVo GetStandPos() => _standPosConfigVo;

    protected override void OnCreated()
    {
        base.OnCreated();
        _animationDelegate.animationDelegateEnum = OnAnimationDelegate;
        BindInput();
    }

    internal void Init(MTHeroAreaCtrl heroAreaCtrl) => _heroAreaCtrl = heroAreaCtrl;

    /// <param name="standPos">Null unless the kind of battle places heroes by a formation.</param>
    public void SetData(MatchThreeUI mtUI, int index, MTStatsVo statsVo, MTMonsterStandPosConfigVo standPos)
    {
        (_mtUI, pIndex, _standPosConfigVo, _heroItemCanBeginDrag) = (mtUI, index, standPos, true);
        _tsfBody.Active = statsVo.GetStatInt(E_Stats.smID) >= 1;
        if (!pValid) return;

        var person = TableDataManager.GetById<TablePerson>(statsVo.GetStatInt(E_Stats.configID));
        SetUnit(person?.personName ?? "", person?.modelResID ?? 0, statsVo);
        if (pRoleItem && MTConfig.Instance.FindMonsterConfig(GetPersonOrMonsterID()) is { } config)
            (pRoleItem.Node.LocalScale, pRoleItem.Node.LocalPosition) = (config.pBattleHeroCardScale, config.pBattleHeroCardOffset);
        _ownSortingOrder = MTMgr.Instance.pBasicSortingOrder + (index % 2 == 0 ? Orders.pHeroCardBasic1 : Orders.pHeroCardBasic2);
        SetMainSortingOrder(_ownSortingOrder);
        _imgRank.Sprite = SpriteManager.GetMatchThreePersonRankType(GetElementID());
        _stars.SetPersonStar(GetStar());
        _textLevel.Text = $"Lv.{GetLevel()}";
        SetSelectOutline(false);
        PlaceBody(standPos?.pFormationRow ?? E_FormationRow.none);
        PlayIdle();
        UpdateUI();
        if (statsVo.IsStatZero(E_Stats.hp)) DoDead();
    }

    /// <summary>Cards of the front rows stand higher. Some battles let certain heroes slide in.</summary>
    void PlaceBody(E_FormationRow row)
    {
        (_textFormationRow.Text, _raise) = row switch
        {
            E_FormationRow.front => ("前排", 30),
            E_FormationRow.middle => ("中排", 15),
            _ => ("后排", 0),
        };
        _objFormationRow.Active = row != E_FormationRow.none;
        var place = _tsfBody.LocalPosition = new(0, _raise, 0);
        var entrance = Basic.pHeroItemSpecialShowInfoDic.GetValueOrDefault(MTMgr.Instance.pDungeonID);
        if (entrance?.pPersonIdList.Contains(GetPersonOrMonsterID()) != true) return;
        _tsfBody.LocalPosition = place - entrance.pPos;
        _tsfBody.MoveTo(place, entrance.pTime);
    }

    /// <summary>For testers: lifts the card above all others, until it is put back.</summary>
    public void SetSortingOrderTestAdd() => SetMainSortingOrder(TestSortingOrder);
    public void SetSortingOrderTestRemove() => SetMainSortingOrder(_ownSortingOrder);

    public override void SetMainSortingOrder(int sortingOrder)
    {
        Node.SortAt(sortingOrder);
        _objReadyGlow.SortAt(sortingOrder + Orders.pHeroCardInternalBack);
        _tsfFront.SortAt(sortingOrder + Orders.pHeroCardInternalFront);
        _tsfBuffParent.SortAt(sortingOrder + Orders.pHeroCardInternalBuff);
        if (pRoleItem) pRoleItem.SetData(sortingOrder + Orders.pHeroCardInternalRole);
    }

    public override void OnTick(float deltaTime, float time)
    {
        if (!pValid) return;
        base.OnTick(deltaTime, time);
        _seqHelper.OnTick(deltaTime, time);
    }

    protected override void Clear()
    {
        base.Clear();
        _seqHelper.Clear();
        _cbAnimAtk = null;
        _tsfBody.KillTweens();
        _tsfRise.KillTweens();
        _tsfRise.LocalPosition = Vector3.Zero;
        _objFullRage.Active = _objReadyGlow.Active = false;
    }

    protected override void SaveToPool() => _heroAreaCtrl.SaveHeroItemToPool(this);
    protected override MTBasicFightItem CopySelf() => MTMgr.Instance.pHeroMgr.CopyHero(this);

    // ---- Looks ----

    public override void UpdateUI()
    {
        if (!pValid) return;
        base.UpdateUI();
        var data = GetData();
        ShowHP(data.pHP, data.pMaxHP, Basic.pBarHeroHPInfo);
        ShowRage(Basic.pBarHeroRageInfo);
        _imgHPFill.Sprite = SpriteManager.GetCommonSprite(data.GetHPPercentage() < LowHealth ? "bar_coral" : "bar_leaf");
        _imgType.Material = pHasDied ? Material.Grayed : null;
        _imgRank.Material = pHasDied || IsHeroMonsterItemEffect(E_HeroMonsterItemEffectType.bgGray) ? Material.Grayed : null;
    }

    protected override void ShowFullRage(bool show)
    {
        if (show == _objFullRage.Active) return;
        _objFullRage.Active = _objReadyGlow.Active = show;
        _tsfRise.KillTweens();
        // A card that stands high already rises less: its sign would come to lie under the bar of the rival before it.
        _tsfRise.MoveToY(show ? MathF.Max(ReadyRise - _raise, 0) : 0, RiseTime, Ease.OutBack);
        if (show) BattleSounds.Play(BattleSounds.SkillReady);
    }

    public void SetSelectOutline(bool enable) => _objOutline.Active = enable;

    // ---- Death ----

    protected override float ShowDeath()
    {
        DoAnim(E_RoleAnimID.dead);
        SetSelectOutline(false);
        BattleSounds.Play(BattleSounds.HeroDown);
        MTMgr.Instance.pHeroMgr.BattleAreaRemoveEntity(this);
        return 1;
    }

    public override void DoReborn()
    {
        if (pRoleItem) pRoleItem.SetGrayMat(false, pRoleItem.pSortingOrder);
        base.DoReborn();
        PlayIdle();
        MTMgr.Instance.pHeroMgr.CreateHeroListDone();
    }

    // ---- Animation: the card's body moves, and the figure in it joins in ----

    public override E_RoleAnimID GetCurAnim() => _playingRoleAnimID;

    public override void DoAnim(E_RoleAnimID animID)
    {
        if (!pValid) return;
        switch (animID)
        {
            case E_RoleAnimID.attack:
                Queue(animID, ANIM_NAME_ATTACK, OrdinaryPriority, _animator.LengthOf(ANIM_NAME_ATTACK));
                // The queue starts it at its next tick; a skill that asks before must not take the hero for idle.
                _playingRoleAnimID = animID;
                if (pRoleItem) pRoleItem.PlayAttack();
                break;
            case E_RoleAnimID.hit:
                Queue(animID, ANIM_NAME_HITTED, OrdinaryPriority, _animator.LengthOf(ANIM_NAME_HITTED));
                if (pRoleItem) pRoleItem.Flash();
                break;
            case E_RoleAnimID.dead:
                Queue(animID, ANIM_NAME_DEAD, ANIM_PRIORITY_DEAD, ForEver);
                if (!pRoleItem) break;
                pRoleItem.SetGrayMat(true, pRoleItem.pSortingOrder);
                pRoleItem.PlayDead(withoutEnd: true, pause: true);
                break;
        }
    }

    void PlayIdle()
    {
        _seqHelper.Clear();
        Queue(E_RoleAnimID.idle, ANIM_NAME_IDLE, OrdinaryPriority, ForEver);
    }

    void Queue(E_RoleAnimID animID, string clip, int priority, float length) => _seqHelper.AddSeq(priority, 0, length, isPlaying =>
    {
        if (!isPlaying) return;
        _playingRoleAnimID = animID;
        _animator.Play(clip);
    });

    public override bool SetAnimCallback(E_RoleAnimID animID, Action callback)
    {
        bool callsBack = animID == E_RoleAnimID.attack && !pHasDied
            && AnimatorHelper.GetAnimationEvent(_animator, ANIM_NAME_ATTACK, AnimationDelegate.AnimationType.MTHeroItemAttackPoint) != null;
        _cbAnimAtk = callsBack ? callback : null;
        return callsBack;
    }

    void OnAnimationDelegate(AnimationDelegate.AnimationType type)
    {
        if (type != AnimationDelegate.AnimationType.MTHeroItemAttackPoint) return;
        var callback = _cbAnimAtk;
        _cbAnimAtk = null;
        callback?.Invoke();
    }
}
