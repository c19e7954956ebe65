namespace Yunfan.Game;

public class SeaBossUIView : UIViewBase
{
    public ButtonScaler bg_return, btnReturn, btnFight;
    public Animator animatorCtrl;
    public FigureStand roleItemParent;
    public Label textTitle, textBossPower, textProgress, textCantFightDesc;
    [BindKey("Window")] public Node tsfUIPanel;
    public Node skillList, objBtnNone;
    public InfoHintFloatListCtrl infoSizeCtrl;
}

/// <summary>The chapter's boss with his skills. When only he is left, the button calls his island to the player.</summary>
public class SeaBossUI : UIPageRelateView<SeaBossUIView>
{
    public readonly record struct SeaBossUIParam(
        MTMonsterConfigVo pMonsterConfigVo, int pDefeatNormalIslandCount, int pTotalNormalIslandCount, bool pIsBossDead,
        long pBossPower, long pBossMoney)
    {
        public bool CanFight => pMonsterConfigVo != null && !pIsBossDead && pDefeatNormalIslandCount >= pTotalNormalIslandCount;
    }

    const int MostMainSkills = 2, MostPassiveSkills = 3;

    SeaBossUIParam _param;

    public override void OnShow(object[] args)
    {
        _param = args.Arg<SeaBossUIParam>(0);
        CloseBy(view.bg_return, view.btnReturn);
        view.btnFight.onClick = CallBoss;
        view.animatorCtrl.Play("SeaBossUIIn");
        if (_param.pMonsterConfigVo is not { } boss) return;

        view.roleItemParent.Show(boss.pRoleResID);
        (view.textTitle.Text, view.textBossPower.Text) = (boss.pMonsterName, _param.pBossPower.ToString());
        var skills = boss.pMainSkillList.Take(MostMainSkills).Concat(boss.pPassiveSkillList.Take(MostPassiveSkills))
            .Select(PersonConfig.Instance.GetPersonSkillConfig).OfType<PersonSkillConfigVo>().ToList();
        view.skillList.ShowCopies<TipKeyValueHelper>(skills.Count, (line, i) => ShowSkill(line, skills[i]));
        if (view.infoSizeCtrl.pFloatValueList is [var basic, var each, ..]) view.tsfUIPanel.Box.Height = basic + each * skills.Count;

        (view.btnFight.Node.Active, view.objBtnNone.Active) = (_param.CanFight, !_param.CanFight);
        view.textCantFightDesc.Text = WordConfig.GetText(_param.pIsBossDead ? "SeaBossUICantFightAlreadyDead" : "SeaBossUICantFightNotYet");
        view.textProgress.Text = _param.pIsBossDead ? "" : $"({_param.pDefeatNormalIslandCount}/{_param.pTotalNormalIslandCount})";
    }

    public override void OnClose() => view.roleItemParent.Clear();

    static void ShowSkill(TipKeyValueHelper line, PersonSkillConfigVo skill)
    {
        (line.img.Sprite, line.img2.Sprite) = (skill.GetSkillBgIcon(), skill.GetSkillIcon());
        line.SetData($"{skill.GetColoredName()}  <size=18>{skill.GetTypeName()}</size>", skill.GetDesc());
    }

    void CallBoss()
    {
        if (!_param.CanFight) return;
        var sea = LCMgr.Instance;
        if (sea.pLCStage == LCMgr.E_LCStage.sea)
        {
            sea.SetBossNPCIslandToNearestPos(null, SeaConfig.Basic.pSeaBossInfo.pWillRefreshPosDis);
            sea.ChangeStage(LCMgr.E_LCStage.seaBossIncoming);
        }
        UIManager.Instance.ClosePage(ID);
    }

    public override int GetInsideLogicalPosition() => _param.pMonsterConfigVo?.pMonsterID ?? 0;
}
