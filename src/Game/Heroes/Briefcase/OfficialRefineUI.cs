namespace Yunfan.Game;

public class OfficialRefineUIView : UIViewBase
{
    public ButtonScaler bg_return, btn_return, btnRandom, btnExclusive;
    public SwipingTabs tab;
    public PropItem OfficialItem;
    public Label name;
    public OwnedPrice randomCost, exclusiveCost;
    public ExpandTipsCircularScrollView list;
    public Node EffectObj;
    [BindKey("Window")] public Box panel;
}

/// <summary>Inscribes a briefcase anew, by chance or by choice. Opened with the briefcase, the panel type and its wearer or null.</summary>
public class OfficialRefineUI : UIPageRelateView<OfficialRefineUIView>
{
    const float panelRandomHight = 525, panelExclusiveHight = 770;

    OwnedBriefcase briefcase;

    /// <summary>Null until the player has chosen one.</summary>
    TablePerson chosen;

    static List<TablePerson> Heroes => TableDataManager.GetAll<TablePerson>();

    public override bool IsCanOpen(object[] args) => args is [OfficialVo, ..];

    public override void OnShow(object[] args)
    {
        briefcase = new(args.Arg<OfficialVo>(0), args.Arg<PersonVo>(2));
        CloseBy(view.bg_return, view.btn_return);
        view.tab.Init(tab => view.panel.Height = tab == 0 ? panelRandomHight : panelExclusiveHight);
        view.btnRandom.onClick = () => Inscribe(BriefcaseRules.RandomInscription, 0);
        view.btnExclusive.onClick = InscribeChosen;
        view.randomCost.Show(BriefcaseRules.InscriptionCost(BriefcaseRules.RandomInscription));
        view.exclusiveCost.Show(BriefcaseRules.InscriptionCost(BriefcaseRules.ChosenInscription));
        view.btnRandom.AvailableAtPrice(BriefcaseRules.InscriptionCost(BriefcaseRules.RandomInscription));
        view.btnExclusive.AvailableAtPrice(BriefcaseRules.InscriptionCost(BriefcaseRules.ChosenInscription));
        view.list.Init(Fill, Choose);
        view.list.ShowList(Heroes.Count);
        Listen(EventName.EVENT_PERSON_EQUIPOFFICIAL_CALLBACK, () => UIManager.Instance.ClosePage(ID));
        Listen(EventName.EVENT_OFFICIAL_RESETPERSON_CALLBACK, OnInscribed);
        ShowBriefcase();
    }

    void ShowBriefcase()
    {
        view.OfficialItem.SetData(briefcase.Vo, 1, false);
        view.name.Text = $"{briefcase.InscribedName}专属铭刻";
    }

    void Fill(Node cell, int index)
    {
        var card = cell.GetInChildren<PersonStarUpItemNew>();
        card.SetData(Heroes[index - 1]);
        card.SetSelect(Heroes[index - 1] == chosen);
    }

    void Choose(Node cell, int index)
    {
        if (Heroes[index - 1].id == briefcase.Vo.personId) TipsUIManager.Instance.Show("公文包已经属于该勇士专属");
        else chosen = Heroes[index - 1];
        view.list.UpdateList();
    }

    void InscribeChosen()
    {
        if (chosen == null) TipsUIManager.Instance.Show("请选择要铭刻的勇士");
        else Inscribe(BriefcaseRules.ChosenInscription, chosen.id);
    }

    void Inscribe(int way, int hero)
    {
        if (!OwnedPrice.CanPayOrShowSource(BriefcaseRules.InscriptionCost(way))) return;
        OfficialSystem.Instance.SendResetOfficialPerson(briefcase.Vo.id, briefcase.HeroId, way, hero);
    }

    void OnInscribed()
    {
        chosen = null;
        view.list.UpdateList();
        view.EffectObj.PlayAgain();
        ShowBriefcase();
    }
}
