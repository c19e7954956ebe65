using static Yunfan.Game.AnimationDelegate;

namespace Yunfan.Game;

/// <summary>The banners of a new wave, a combo, a cast skill, and the player's turn. Each fades by its own clip.</summary>
public sealed class MTBattleInfoUICtrl : Component
{
    public Animator _animatorRoundInfo, _animatorComboInfo, _animatorNewTurnInfo, _animatorCastInfo;
    public AnimationDelegate _animationDelegateComboInfo;
    public Label _textRoundInfo, _textComboTitle, _textComboTiltlePrefix, _textComboInfo;
    public Box _castPlace;
    public MTSkillTipCtrl _castTip;
    public Image _imgCastPlate;

    const float CastY = -98, BelowGrade = -146, TopRowY = 440, RowHeight = 100;

    TableMTCombo _tableDataSpBonusCombo;

    protected override void OnCreated() => _animationDelegateComboInfo.animationDelegateEnum = OnComboInfoAnimationEnd;
    protected override void OnDeactivated() => Clear();

    public void Clear() =>
        _animatorRoundInfo.Node.Active = _animatorComboInfo.Node.Active = _animatorNewTurnInfo.Node.Active = _animatorCastInfo.Node.Active = false;

    public void SetRoundInfo(string text)
    {
        _textRoundInfo.Text = text;
        Show(_animatorRoundInfo, "mtRoundInfoShow");
        BattleSounds.Play(BattleSounds.NewWave);
    }

    /// <param name="spBonusCombo">The combo to which a special gem raises this one, or 0. Its title follows when the banner stands.</param>
    /// <param name="boardRow">The row of the board that it covers; in the topmost it would reach into the heroes.</param>
    public void SetComboInfo(int combo, int spBonusCombo, int boardRow)
    {
        bool verbose = BattleLog.IsOn(E_SystemID.MatchThree);
        if (verbose) BattleLog.Info($"verbose, 准备播放连击信息【{combo}】");
        var row = TableDataManager.GetById<TableMTCombo>(combo, false);
        _tableDataSpBonusCombo = spBonusCombo > 0 ? TableDataManager.GetById<TableMTCombo>(spBonusCombo, false) : null;
        if (string.IsNullOrEmpty(row?.title) || string.IsNullOrEmpty(row.desc)) return;

        var final = _tableDataSpBonusCombo ?? row;
        (_textComboTitle.Text, _textComboTiltlePrefix.Text, _textComboInfo.Text) = (row.title, final.titlePrefix ?? "", final.desc ?? "");
        _animatorComboInfo.Node.Box.AnchoredPosition = new(0, TopRowY - boardRow * RowHeight);
        Show(_animatorComboInfo, _tableDataSpBonusCombo == null ? "mtComboInfoShow" : "mtComboInfoSpecialShow");
        if (verbose) BattleLog.Info($"verbose, 播放连击信息成功！！！【{combo}】");
    }

    void OnComboInfoAnimationEnd(AnimationType type)
    {
        if (type == AnimationType.PageIn && _tableDataSpBonusCombo != null) _textComboTitle.Text = _tableDataSpBonusCombo.title ?? "";
    }

    public void ShowCast(MTBasicFightItem caster, MTSkillConfigVo skill)
    {
        // Some bosses have the player's grade there.
        _castPlace.AnchoredPosition = new(0, MTMgr.Instance.pScoreLvNeedTurnDic.Count > 0 ? BelowGrade : CastY);
        _castTip.SetData(skill);
        _imgCastPlate.Color = caster.pEntityType == E_EntityType.hero ? UIColors.Navy : UIColors.CoralInk;
        Show(_animatorCastInfo, "mtCastInfoShow");
    }

    public void SetNewTurnInfo(bool show)
    {
        if (show == _animatorNewTurnInfo.Node.Active) return;
        _animatorNewTurnInfo.Node.Active = show;
        if (show) _animatorNewTurnInfo.Play("mtNewTurnInfoIn");
    }

    void Show(Animator banner, string clip)
    {
        SetNewTurnInfo(false);
        banner.Node.Active = true;
        banner.Play(clip);
    }
}

/// <summary>A skill's icon and name, and its description where the layout has room for one.</summary>
public sealed class MTSkillTipCtrl : Component
{
    public Image _imgSkillIcon;
    public Label _textName, _textDesc;

    public void SetData(MTSkillConfigVo skill)
    {
        _imgSkillIcon.Sprite = SpriteManager.GetPersonSkillIcon(skill.pIconID);
        _textName.Text = skill.pName;
        if (_textDesc) _textDesc.Text = StrParser.Unescape(skill.pDesc);
    }
}
