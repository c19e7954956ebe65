namespace Yunfan.Game;

/// <summary>The panel that raises a hero's star: what it brings, how much of each material is chosen, and the button.</summary>
public sealed class PersonUpStarSetData : Component
{
    public MiscStars curStars, nextStars;
    public Label attackGain, hpGain, orderText, ontologyNum, anyNum;
    public PersonItemNew ontologyCard;
    public CardItemFace anyCard;
    public ButtonScaler btnOntology, btnAny, btnStarUp;
    public Node ontologyAdd, anyAdd, ontologyRedPoint, anyRedPoint, starRedPoint;
    public OwnedPrice cost;
    /// <summary>What the button says while the choice is not complete.</summary>
    public string ontologyLackTip = "素材不足", anyLackTip = "素材不足";

    PersonVo hero, asked;
    (long Hp, long Attack, int Power, int Star) before;

    static PersonModel Model => PersonModel.Instance;

    PersonUpStarPropsVo Step => hero.personStarVo;
    bool HasCopies => Model.selectOntolotyDic.Count >= Step.needOntologyNum;
    bool HasOthers => Model.SelectedAnyCount >= Step.needAnyNum;

    public void SetUpStarData(PersonVo person)
    {
        hero = person;
        btnOntology.onClick = () => UIManager.Instance.OpenPage(nameof(PersonStarUpAddUINew), hero, E_UpStarChangePanel.Ontology);
        btnAny.onClick = () => UIManager.Instance.OpenPage(nameof(PersonStarUpAddUINew), hero, E_UpStarChangePanel.Any);
        btnStarUp.onClick = StarUp;
        ShowGains();
        ShowCopies();
        ShowOthers();
        cost.Show((Step.tableData.consumeId, Step.tableData.consumeNum));
        btnStarUp.AvailableAtPrice(!hero.isMaxStar && HasCopies && HasOthers, (Step.tableData.consumeId, Step.tableData.consumeNum));
        // Until all materials are chosen, their own points lead the way.
        starRedPoint.Active = HasCopies && HasOthers && Model.GetPersonStar(hero);
    }

    /// <summary>Shows the result of the star that was last asked for here, once it is there. An earlier hero's answer may come late.</summary>
    public void OpenUpstarPage()
    {
        if (asked?.star > before.Star) UIManager.Instance.OpenPage(nameof(PersonUpStarEfficUI), asked, before.Hp, before.Attack, before.Power);
    }

    // ---- What shows ----

    void ShowGains()
    {
        curStars.SetPersonStar(hero.star);
        nextStars.SetPersonStar(hero.star + 1);
        var next = PersonConfig.Instance.GetPersonUpStarPropsVo(hero.star + 1)?.tableData;
        attackGain.Text = $"{next?.GetAttackRate(hero.tabPerson.starNum) ?? 0}%";
        hpGain.Text = $"{next?.GetHpRate(hero.tabPerson.starNum) ?? 0}%";

        // When it is his stars that keep a hero from breaking through, the panel names the title that waits.
        string title = TitleAt(hero.GetCurLevel() + 1);
        orderText.Node.Parent.Active = hero.star < hero.personSummountVo?.starLimit && title != TitleAt(hero.GetCurLevel());
        orderText.Text = title;

        static string TitleAt(int level) => PersonConfig.Instance.GetPersonUpLevelPropsVo(level)?.tableData.OrderDes;
    }

    void ShowCopies()
    {
        btnOntology.Node.Active = Step.isNeedOntology;
        if (!Step.isNeedOntology) return;
        ontologyCard.SetData(hero.tabPerson, Step.needOntologyStar, level: 0);
        ontologyCard.SetImgA(half: !HasCopies);
        ontologyAdd.Active = !HasCopies;
        ontologyNum.Text = Count(Model.selectOntolotyDic.Count, Step.needOntologyNum);
        ontologyRedPoint.Active = !HasCopies && Model.GetIsHaveUpStarSelRedPoint(hero);
    }

    void ShowOthers()
    {
        btnAny.Node.Active = Step.needAnyNum > 0;
        if (Step.needAnyNum == 0) return;
        anyCard.SetAnyHero(hero.tabPerson.personRank, Step.needAnyStar, half: !HasOthers);
        if (Model.selectAnyDic.Count == 0 && Model.selectItemList is [.., var last]) anyCard.SetData(last.itemId);
        anyAdd.Active = !HasOthers;
        anyNum.Text = Count(Model.SelectedAnyCount, Step.needAnyNum);
        anyRedPoint.Active = !HasOthers && Model.GetIsHaveUpStarAnyRedPoint(hero);
    }

    static string Count(int chosen, int needed) => $"<color={(chosen < needed ? "loss" : "gain")}>{chosen}/{needed}</color>";

    // ---- The button ----

    void StarUp()
    {
        if (hero.isMaxStar || !OwnedPrice.CanPayOrShowSource((Step.tableData.consumeId, Step.tableData.consumeNum))) return;
        if (!HasOthers || !HasCopies)
        {
            TipsUIManager.Instance.Show(HasOthers ? ontologyLackTip : anyLackTip);
            return;
        }
        (asked, before) = (hero, (hero.GetHp(), hero.GetAttack(), hero.GetPower(), hero.star));
        var items = Model.selectItemList.CountBy(static piece => piece.itemId);
        PersonSystem.Instance.SendPersonStarUpNew(hero.id, Model.selectOntolotyDic.Keys, Model.selectAnyDic.Keys, items);
    }
}
