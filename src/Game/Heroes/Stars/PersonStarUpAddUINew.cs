using static Yunfan.Game.EventName;

namespace Yunfan.Game;

public class PersonStarUpAddUINewView : UIViewBase
{
    public ButtonScaler BtnClose, bg_return, btnOneChange, btnOK;
    public ExpandTipsCircularScrollView PersonList;
    public Label SelectNum, demand;
}

/// <summary>Chooses one kind of material for a hero's next star: his own copies, or any of his colour. The choice is kept by the model.</summary>
public class PersonStarUpAddUINew : UIPageRelateView<PersonStarUpAddUINewView>
{
    PersonVo hero;
    bool wantsCopies;
    List<PersonStarMaterialVo> materials = [];

    static PersonModel Model => PersonModel.Instance;

    PersonUpStarPropsVo Step => hero.personStarVo;
    Dictionary<int, PersonVo> ChosenHeroes => wantsCopies ? Model.selectOntolotyDic : Model.selectAnyDic;
    int Chosen => wantsCopies ? Model.selectOntolotyDic.Count : Model.SelectedAnyCount;
    int Needed => wantsCopies ? Step.needOntologyNum : Step.needAnyNum;

    /// <summary>The item that counts as any of the other heroes.</summary>
    int StandIn => HeroCosts.StarItem(hero.tabPerson, Step.needAnyStar);

    public override bool IsCanOpen(object[] args) => args is [PersonVo { personStarVo: not null }, ..];

    public override void OnShow(object[] args)
    {
        (hero, wantsCopies) = (args.Arg<PersonVo>(0), args.Arg(1, E_UpStarChangePanel.Any) == E_UpStarChangePanel.Ontology);
        CloseBy(view.BtnClose, view.bg_return, view.btnOK);
        view.btnOneChange.onClick = QuickSelect;
        view.demand.Text = wantsCopies ? $"需要{Step.needOntologyStar}星{hero.tabPerson.personName}"
            : $"需要{Step.needAnyStar}星{Person_Rank_Text[hero.tabPerson.personRank]}勇士或{BagConfig.Instance.GetConfig(StandIn).name}";
        Listen(EVENT_PERSON_SET_LOCKSTATE, (_, _) => Rebuild());
        Listen(EVENT_PERSON_FIGHT_CALLBACK_TYPE, _ => Rebuild());
        Listen(EVENT_LIFETREE_UPDATE_DATA, Rebuild);
        int star = hero.star;
        Listen(EVENT_PERSON_STARUP_UPDATE, (_, _) =>
        {
            if (hero.star == star) Rebuild();
            else UIManager.Instance.ClosePage(ID);      // what was chosen here is used up, and the next star takes something else
        });
        view.PersonList.Init(Fill, OnClick);
        Rebuild();
    }

    /// <summary>Items first, then the heroes who will be missed least. The last cell leads to more.</summary>
    void Rebuild()
    {
        var candidates = wantsCopies ? Model.CopiesFor(hero).Except(Model.selectAnyDic.Values)
            : Model.OthersFor(hero).Except(Model.selectOntolotyDic.Values);
        materials =
        [
            .. (wantsCopies ? [] : Model.StarItemsFor(hero)).Select(static piece => new PersonStarMaterialVo(null, piece)),
            .. candidates.OrderBy(static h => (h.isLock, Model.isInFightList(h.id), h.IsLifeTreePos(), h.tabPerson.personAptitude, h.level))
                .Select(static h => new PersonStarMaterialVo(h)),
        ];
        view.PersonList.ShowList(materials.Count + 1);
        view.btnOneChange.Available = materials.Exists(IsFree);
        ShowChoice();
    }

    void Fill(Node cell, int index)
    {
        var card = cell.Get<PersonStarUpItemNew>();
        if (index > materials.Count)
        {
            card.SetPersonGet(wantsCopies ? hero.tabPerson.ItemTabId : StandIn);
            return;
        }
        card.SetDataMaterial(materials[index - 1]);
        card.SetSelect(IsChosen(materials[index - 1]));
    }

    void ShowChoice()
    {
        view.PersonList.UpdateList();
        view.SelectNum.Text = $"已选择：{Chosen}/{Needed}";
    }

    // ---- Choosing ----

    bool IsChosen(PersonStarMaterialVo material) =>
        material.personVo is { } person ? ChosenHeroes.ContainsKey(person.id) : Model.selectItemList.Contains(material.itemVo);

    static bool IsFree(PersonStarMaterialVo material) => material.personVo == null || Model.IsFree(material.personVo);

    void Choose(PersonStarMaterialVo material)
    {
        if (material.personVo is { } person) ChosenHeroes[person.id] = person;
        else Model.selectItemList.Add(material.itemVo);
    }

    void Drop(PersonStarMaterialVo material)
    {
        if (material.personVo is { } person) ChosenHeroes.Remove(person.id);
        else Model.selectItemList.Remove(material.itemVo);
    }

    /// <summary>Why this one cannot be added to the choice; null when it can.</summary>
    string WhyNot(PersonStarMaterialVo material)
    {
        var (person, star) = (material.personVo, wantsCopies ? Step.needOntologyStar : Step.needAnyStar);
        if (wantsCopies && person.personId != hero.personId) return "请选择同类型勇士卡";
        if (Chosen >= Needed) return "选择已经足够";
        return (person?.star ?? material.itemVo.star) == star ? null : $"请选择{star}星勇士卡";
    }

    void OnClick(Node cell, int index)
    {
        if (materials.ElementAtOrDefault(index - 1) is not { } material) return;
        if (IsChosen(material)) Drop(material);
        else if (WhyNot(material) is { } refusal) TipsUIManager.Instance.Show(refusal);
        else if (IsFree(material)) Choose(material);
        ShowChoice();
    }

    public void QuickSelect()
    {
        if (!materials.Exists(IsFree)) TipsUIManager.Instance.Show("没有可以选择的勇士");
        ChosenHeroes.Clear();
        if (!wantsCopies) Model.selectItemList.Clear();
        foreach (var material in materials.Where(IsFree).Take(Needed)) Choose(material);
        ShowChoice();
    }

    protected override Func<bool>[] GuideQuestions => [() => Chosen >= Needed];
}
