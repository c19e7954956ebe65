using System.Numerics;

namespace Yunfan.Game;

/// <summary>
/// The card of a hero or monster: it joins the unit's record to its bars, its figure and its buff icons. Cards are pooled; a manager gives
/// one its data, ticks it and releases it.
/// </summary>
public abstract partial class MTBasicFightItem(E_EntityType entityType, MTEntityVo data) : Component
{
    // ---- Set in the layout ----

    public ProgressBarDelay _barHp;
    public ProgressBar _barAbsorbShield, _barRage, _barRageSwift;
    public Label _textHP, _textTestRage;
    public Image _imgType;
    public ButtonScaler _btn;
    /// <summary>Shown while the unit's rage is full.</summary>
    public Node _objFullRage;
    /// <summary>What lies over the figure: bars, signs and buff icons.</summary>
    public Node _tsfFront;
    public Node _tsfRolePoint, _tsfBuffParent, _tsfDamageFloatPoint, _tsfNormalAttackPoint, _tsfProtectPoint, _tsfRagePoint;

    readonly MTBuffTinyListHelper _buffListHelper = new();
    Tween _move;

    /// <summary>The server has told its death, which shows when its bar has run down.</summary>
    bool _isFalling;

    protected MTRoleItem pRoleItem { get; private set; }

    public E_EntityType pEntityType => entityType;

    /// <summary>Its death is being shown, or has been.</summary>
    public bool pHasDied { get; private set; }

    protected static MTBasicConfigVo Basic => MTConfig.Instance.pBasicConfig;
    protected static MTBasicConfigVo.UISortingOrderInfo Orders => Basic.pSortingOrderInfo;

    // ---- The record ----

    public MTEntityVo GetEntityVo() => data;
    public long GetUUID() => data.GetUUID();
    public int GetSMID() => data.GetSMID();
    public long GetHP() => data.pHP;
    public long GetAbsorbShield() => data.pAbsorbShield;
    public long GetAtk() => data.pAtk;
    public int GetElementID() => data.pElementID;
    public int GetSkillID() => data.pSkillID;
    public int GetPersonOrMonsterID() => data.pConfigID;
    public int GetStar() => data.pStar;
    public int GetLevel() => data.pLevel;
    public string GetName() => data.GetName();
    public bool IsDead() => data.IsDead();
    public bool IsWillDead() => data.IsWillDead();
    public bool IsRageCool() => data.IsRageCool();
    public bool IsBuffSpecialEffect(E_BuffSpecialEffect effect) => data.IsBuffSpecialEffect(effect);
    public void WillCastRageSkill() => data.WillCastRageSkill();
    public void WillFullRage() => data.WillFullRage();

    public void CastRageSkill()
    {
        data.CastRageSkill();
        UpdateUI();
    }

    public bool IsHeroMonsterItemEffect(E_HeroMonsterItemEffectType effectType)
    {
        var row = TableDataManager.GetById<TableMTHeroMonsterItemEffect>(data.GetHeroMonsterItemEffectID(), false)
            ?? TableDataManager.GetById<TableMTHeroMonsterItemEffect>(0, false);
        return row?.GeteffectType((int)effectType) > 0;
    }

    // ---- Life of the card ----

    protected override void OnCreated()
    {
        if (_barHp) _barHp.SetEndCallback(OnHPBarEnd);
        _barRage.endCallback = CheckFullRage;
    }

    /// <summary>Gives the card its unit. The bars stand at their values at once.</summary>
    protected void SetUnit(string name, int modelResID, MTStatsVo stats)
    {
        pHasDied = _isFalling = false;
        data.SetData(name, modelResID);
        data.SetStats(stats, true);
        pRoleItem = modelResID > 0 ? UIModelManager.Instance.CreateRoleModelDontSetData(modelResID, _tsfRolePoint) : null;
        if (_barHp) _barHp.SetPercentage(data.GetHPPercentage(), 0, 0);
        if (_barAbsorbShield) _barAbsorbShield.SetPercentage(0);
        _barRage.SetPercentage(data.GetRagePercentage());
    }

    public virtual void OnTick(float deltaTime, float time)
    {
        _buffListHelper.OnTick();
        TickProtect(deltaTime, time);
        // Without a bar that runs down, nothing else would tell the unit to fall.
        if (!pHasDied && IsDead() && !(_barHp && _barHp.IsMoving)) DoDead();
    }

    /// <summary>Ends the unit and gives the card back to its pool.</summary>
    public void Release()
    {
        Clear();
        SaveToPool();
    }

    protected abstract void SaveToPool();

    protected virtual void Clear()
    {
        ClearProtect();
        _move?.Kill();
        _buffListHelper.Clear();
        if (_barHp) _barHp.Clear();
        if (_barAbsorbShield) _barAbsorbShield.Clear();
        _barRage.Clear();
        UIModelManager.Instance.RemoveRoleModel(pRoleItem);
        pRoleItem = null;
        data.ClearUUID();
    }

    /// <summary>Shows or hides the card together with the lasting effects of its buffs.</summary>
    public virtual void SetEnable(bool bEnable)
    {
        Node.Active = bEnable;
        foreach (var buff in data.GetBuffs()) buff.SetStayEffectShow(bEnable);
    }

    // ---- Death ----

    void OnHPBarEnd()
    {
        if (IsDead()) DoDead();
    }

    public void TakeDeath()
    {
        if (IsDead()) _isFalling = !pHasDied;
        else DoDead();
    }

    /// <summary>
    /// Shows a death that still waits for the bar. Call it before a revived unit gets its new values and buffs: the death takes all buffs away.
    /// </summary>
    public void FinishFall()
    {
        if (_isFalling) DoDead();
    }

    /// <summary>Shows the death, once in a life, and answers how long that takes.</summary>
    public float DoDead()
    {
        _isFalling = false;
        if (pHasDied) return 0;
        pHasDied = true;
        foreach (var buff in data.GetBuffs().ToArray()) MTMgr.Instance.pBuffMgr.RemoveBuff(false, buff.pSelfSMID, buff.pBuffID);
        data.DoDead();
        data.ClearRage();
        UpdateUI();
        EventManager.TriggerEvent(EventName.EVENT_MT_BOARD_BUFF_LIST_UPDATE);
        return ShowDeath();
    }

    protected abstract float ShowDeath();

    /// <summary>The server has given a unit that died HP again.</summary>
    public virtual void DoReborn()
    {
        pHasDied = false;
        if (pRoleItem) pRoleItem.SetData(pRoleItem.pSortingOrder);
        UpdateUI();
    }

    // ---- Bars and signs ----

    public virtual void UpdateUI()
    {
        _buffListHelper.SetData(false, GetSMID(), false, _tsfBuffParent, false);
        _imgType.Node.Active = GetElementID() > 0;
        _imgType.Sprite = SpriteManager.GetMatchThreePersonTypeIcon(GetElementID());
        _textTestRage.Node.Active = MTMgr.Instance.pLastTestPanelToggle;
        if (_textTestRage.Node.Active) _textTestRage.Text = $"{data.pRage}/{data.pMaxRage}";
    }

    protected void ShowHP(long hp, long maxHP, MTBasicConfigVo.ProgressBarInfo bar)
    {
        long shield = data.pAbsorbShield;
        _textHP.Text = IsDead() ? "" : shield >= 1 ? $"{hp} <color=#329EFA>({shield})</color>" : $"{hp}";
        MakeRoomForHP();
        SetBarHPData(hp, maxHP, shield, bar.pTotalTime, bar.pDontDelayWhenDie && IsDead() ? 0 : bar.pDelayTime);
    }

    protected virtual void MakeRoomForHP() { }

    /// <summary>The swift bar jumps ahead, and the other fills up to it.</summary>
    protected void ShowRage(MTBasicConfigVo.ProgressBarInfo bar)
    {
        _barRage.SetPercentage(data.GetRagePercentage(), bar.pTotalTime);
        _barRageSwift.SetPercentage(data.GetRagePercentage());
        if (!data.IsFullRage() || !_barRage.pRunning) CheckFullRage();
    }

    /// <summary>The shield's bar lies behind that of the HP. When both together pass the maximum, they share the whole length.</summary>
    public void SetBarHPData(long curHP, long maxHP, long absorbShield, float totalTime, float delayTime)
    {
        if (!_barHp) return;
        float hp = Math.Max(curHP, 0), max = Math.Max(maxHP, 1), shield = Math.Max(absorbShield, 0);
        if (!_barAbsorbShield)
        {
            _barHp.SetPercentage((hp + shield) / (max + shield), totalTime, delayTime);
            return;
        }
        float whole = Math.Max(hp + shield, max);
        if (shield > 0 && _barAbsorbShield.pValue < _barHp.GetPercentage()) _barAbsorbShield.SetPercentage(_barHp.GetPercentage());
        _barHp.SetPercentage(hp / whole, totalTime, shield < 1 ? delayTime : 0);
        _barAbsorbShield.SetPercentage(shield > 0 ? (hp + shield) / whole : 0, shield > 0 ? totalTime : 0);
    }

    /// <summary>
    /// May cast his skill, although his bar may still be filling up to it. A hero's rage counts as full only when the server has said so.
    /// </summary>
    public bool HasFullRage => !pHasDied && data.IsFullRage() && (entityType != E_EntityType.hero || IsRageCool())
        && !IsBuffSpecialEffect(E_BuffSpecialEffect.fullRageEffectBanning)
        && !IsHeroMonsterItemEffect(E_HeroMonsterItemEffectType.banFullEnergyEffect);

    public void CheckFullRage() => ShowFullRage(HasFullRage);
    public void ForceFullRageEffect() => ShowFullRage(true);
    public bool IsFullRageShow() => _objFullRage.Active && !IsDead();

    protected virtual void ShowFullRage(bool show) => _objFullRage.Active = show;

    // ---- Places ----

    public abstract MTMonsterStandPosConfigVo GetStandPos();
    public Node GetSPBindTsf(string name) => name == SP_BIND_TSF_NAME_RAGE_BAR ? _tsfRagePoint : null;
    public Node GetDamageFloatPointTsf() => _tsfDamageFloatPoint;
    public Vector3 GetProtectBindPos() => _tsfProtectPoint.Position;

    /// <summary>The sorting order from which the layers of the card count.</summary>
    public int GetBasicSortingOrder() => Get<Canvas>().SortingOrder;
    public abstract void SetMainSortingOrder(int sortingOrder);

    /// <summary>Points the attack at another unit.</summary>
    public void RotateTo(long uuid)
    {
        var target = MTMgr.Instance.GetEntityByUUID(uuid);
        if (!target) return;
        var way = target.Node.Position - _tsfNormalAttackPoint.Position;
        _tsfNormalAttackPoint.WorldRotation = float.RadiansToDegrees(MathF.Atan2(way.Y, way.X));
    }

    /// <summary>Moves the card, easing out. Bullets and magics take the end for the unit's place.</summary>
    public void SetMoveInfoThenPlay(Vector3 endPos, float totalTime)
    {
        _move?.Kill();
        if (totalTime > 0) _move = Node.MoveTo(new(Node.Parent.ToLocal(endPos.AsVector2()), 0), totalTime, Ease.OutSine);
        else Node.Position = endPos;
        MTMgr.Instance.SetEntityInitPosBySMID(GetSMID(), Node, endPos);
    }

    // ---- Animation ----

    public abstract E_RoleAnimID GetCurAnim();
    public abstract void DoAnim(E_RoleAnimID animID);

    /// <summary>True when the animation will call back at its decisive moment.</summary>
    public virtual bool SetAnimCallback(E_RoleAnimID animID, Action callback) => false;
}
