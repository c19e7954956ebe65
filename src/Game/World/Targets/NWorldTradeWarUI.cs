namespace Yunfan.Game;

public class NWorldTradeWarUIView : UIViewBase
{
    public ButtonScaler bg_return, btnClose;
    public FigureStand monsterImg;
    public Image monsterTypeIcon;
    public Label monsterName, monsterLevel, monsterPower;
    public ItemCellRow rewards;
    public TeamPicker picker;
}

/// <summary>The pirates of a trade route, and the team that is to fight them. Argument: their row.</summary>
public class NWorldTradeWarUI : UIPageRelateView<NWorldTradeWarUIView>
{
    const int BeatFormerLevelWord = 31200076, OthersRouteWord = 31200077;

    TableNWTradeWarInfo war;
    AudioChannel audioChannel;

    public override bool IsCanOpen(object[] args) => args is [TableNWTradeWarInfo, ..];

    public override void OnShow(object[] args)
    {
        war = (TableNWTradeWarInfo)args[0];
        CloseBy(view.bg_return, view.btnClose);
        if (TableNWorldBase.NworldTradeUI_Sound is { Length: > 0 } sounds)
            audioChannel = AudioManager.Instance.PlaySound(sounds[SharedRandom.Range(0, sounds.Length)]);
        if (TableDataManager.GetById<TableMTMonster>(war.monsterId, false) is { } monster)
        {
            view.monsterImg.Show(monster.roleResID);
            (view.monsterName.Text, view.monsterTypeIcon.Sprite) = (monster.name, SpriteManager.GetPersonType(monster.elementTypeID));
        }
        (view.monsterLevel.Text, view.monsterPower.Text) = ($"{war.level}级", $"{WorldRules.PowerOf(war)}");
        view.rewards.Show(Rules.ItemList.Parse(war.gifts).ToItemInfos());
        view.picker.Open(SetOut, war.costPower);
    }

    public override void OnClose()
    {
        if (audioChannel) audioChannel.StopAndRecycle();
        view.monsterImg.Clear();
    }

    public override GuideTargetInfo GetGuideTargetByGuideName(E_GuideEnum guideEnum) =>
        guideEnum == E_GuideEnum.NworldTradeWar_Start ? new(view.picker.view.btnStart.Node) : base.GetGuideTargetByGuideName(guideEnum);

    void SetOut()
    {
        if (!view.picker.CanSetOut()) return;
        if (war.campId != CampModel.Instance.pSelfCampID) TipsUIManager.Instance.ShowWordsById(OthersRouteWord);
        else if (NWorldModel.Instance.TradeWarMaxLevel < war.challengeNeedLevel)
            TipsUIManager.Instance.ShowWordsById(BeatFormerLevelWord, war.challengeNeedLevel - 1);
        else if (view.picker.Power < WorldRules.PowerOf(war)) TipsUIManager.Instance.ShowWordsById(WordIds.TakeStrongerTeam);
        else
        {
            NWorldSystem.Instance.SendCampStartMoveLine(war.id, Line_move_type.MoveTrade, view.picker.Team, view.picker.Heroes);
            UIManager.Instance.ClosePage(ID);
        }
    }
}
