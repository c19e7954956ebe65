namespace Yunfan.Game;

public class SeaRoverShipInfoUIView : UIViewBase
{
    public ButtonScaler bg_return, btn_Close, btnChallenge;
    public FigureStand bossImg;
    public Image shipIcon;
    public Label shipName, fightNum, fightDownTips;
    public Node Window, addtionList;
    public ItemsPopUp awardItems;
}

/// <summary>One ship with its captain, skills and rewards, and the challenge.</summary>
public class SeaRoverShipInfoUI : UIPageRelateView<SeaRoverShipInfoUIView>
{
    const int AlreadySunkWord = 31400003, WholeFleetWord = 31400004;
    const float BasicHeight = 750, SkillHeight = 70;

    ClearSeaSideMonsterVo _monsterVo;

    static ClearSeaSideInfoVo Fleet => SeaRoverModel.Instance.pClearSeaSideInfoVo;

    /// <summary>They are back at the end of the week.</summary>
    static int ShipsSunk => Fleet?.monsters.Count(static ship => ship.is_dead) ?? 0;

    public override bool IsCanOpen(object[] args) => args is [ClearSeaSideMonsterVo { pTable: not null }, ..];

    public override void OnShow(object[] args)
    {
        var ship = _monsterVo = args.Arg<ClearSeaSideMonsterVo>(0);
        CloseBy(view.bg_return, view.btn_Close);
        int shipsSunk = ShipsSunk;
        view.btnChallenge.onClick = Unless(() => ShipsSunk == shipsSunk ? null : "舰队已经重新集结", OnChallengeClick);
        view.btnChallenge.Available = !ship.is_dead;
        view.shipName.Text = $"{ship.pTable.title} {ship.pTable.name}".Trim();
        view.shipIcon.Sprite = SpriteManager.GetSeaRoverShipIcon(ship.pTable.shipImage);
        view.bossImg.Show(MTConfig.Instance.FindMonsterConfig(ship.monster_id)?.pRoleResID ?? 0);

        int strength = ship.IsFlagship ? Fleet?.FlagshipStrength ?? 100 : 100;
        view.fightNum.Text = $"{TableDataManager.GetById<TableMTDungeon>(ship.battle_id, false)?.monsterFightPower * (long)strength / 100}";
        view.fightDownTips.Text = strength < 100 ? $"护卫舰被击沉，实力降低{100 - strength}%" : "";
        view.addtionList.ShowCopies<SeaRoverSkillItem>(ship.buff_list.Count, (skill, i) => skill.SetData(ship.buff_list[i], ship.is_dead));
        view.Window.Box.Height = BasicHeight + SkillHeight * ship.buff_list.Count;
        view.awardItems.InitData(StrParser.ItemsOf(ship.pTable.award));
    }

    public override void OnClose() => view.bossImg.Clear();

    void OnChallengeClick()
    {
        if (_monsterVo.is_dead) TipsUIManager.Instance.ShowWordsById(AlreadySunkWord);
        else if (Fleet?.stage_id > 0) Challenge();
        else MsgBoxUI.Ask(WordConfig.GetText(WholeFleetWord), Challenge);
    }

    void Challenge()
    {
        UIManager.Instance.ClosePage(ID);
        SeaRoverSystem.Instance.cm_searover_fight(_monsterVo.id);
    }
}
