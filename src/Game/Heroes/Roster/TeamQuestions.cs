using static Yunfan.Game.EventName;

namespace Yunfan.Game;

public class PersonUnLockPanelUIView : UIViewBase
{
    public ButtonScaler BtnClose, bg_return, btnBuy;
    public Label Num;
}

/// <summary>Offers a place of the team for diamonds. Its arguments: the price and the place.</summary>
public class PersonUnLockPanelUI : UIPageRelateView<PersonUnLockPanelUIView>
{
    public override void OnShow(object[] args)
    {
        CloseBy(view.BtnClose, view.bg_return);
        view.Num.Text = args.Arg<int>(0).ToString();
        view.btnBuy.onClick = () => PersonSystem.Instance.SendBuyPos(args.Arg<int>(1));
        Listen(EVENT_PERSON_OPENPOS_CALLBACK, () => UIManager.Instance.ClosePage(ID));
    }
}

/// <summary>The widgets of a question about a hero.</summary>
public class HeroQuestionView : UIViewBase
{
    public ButtonScaler BtnClose, bg_return, btnOk, btnCancel;
    public Label Desc;
}

/// <summary>Offers to free a hero who is wanted as material: from his team and his lock, or from the life tree.</summary>
public class PersonUnlockRemoveQueueUI2022 : UIPageRelateView<HeroQuestionView>
{
    static PersonModel Model => PersonModel.Instance;

    public override bool IsCanOpen(object[] args) => args is [PersonVo, ..];

    public override void OnShow(object[] args)
    {
        var hero = args.Arg<PersonVo>(0);
        CloseBy(view.BtnClose, view.bg_return, view.btnCancel);
        view.btnOk.onClick = () => Free(hero);
        view.Desc.Text = (Model.isInFightList(hero.id), hero.isLock) switch
        {
            (true, true) => "该勇士已上阵，已被锁定，是否解除？",
            (true, false) => "该勇士已上阵，是否解除？",
            (false, true) => "该勇士已被锁定，是否解除？",
            _ => "该勇士已入驻名人堂，是否解除？",
        };
    }

    void Free(PersonVo hero)
    {
        bool inTeam = Model.isInFightList(hero.id);
        if (inTeam) PersonSystem.Instance.SendPersonFight(Model.IsExistTeamId(hero.id) - 1, 0, Model.GetExistTeamPos(hero.id));
        if (hero.isLock) PersonSystem.Instance.SendLockPerson(hero.id, false);
        else if (!inTeam && hero.IsLifeTreePos()) TakeOffLifeTree(hero);
        UIManager.Instance.ClosePage(ID);
    }

    public static void TakeOffLifeTree(PersonVo hero) =>
        LifeTreeSystem.Instance.SendPosLing(Rules.LifeTreeRules.Unbind, LifeTreeModel.Instance.getPosByObjid(hero.id), hero.id);
}

/// <summary>
/// Asks whether a hero who leaves his team hands in briefcase, keepsake and mount. Its arguments: hero, team and place. Only testers open it.
/// </summary>
public class PersonUnFightTipsUI : UIPageRelateView<HeroQuestionView>
{
    public override bool IsCanOpen(object[] args) => args is [PersonVo, ..];

    public override void OnShow(object[] args)
    {
        var hero = args.Arg<PersonVo>(0);
        CloseBy(view.BtnClose, view.bg_return);
        view.btnCancel.onClick = Leave;
        view.btnOk.onClick = () =>
        {
            if (hero.Official.pValid) OfficialSystem.Instance.SendEquipOfficial(0, hero.id);
            if (hero.equip.pValid) EquipSystem.Instance.SendUnEquip(hero.id);
            if (hero.ride != null) PersonSystem.Instance.SendWaiterUnEquipRide(hero.id);
            Leave();
        };
        var answers = new[] { EVENT_PERSON_EQUIPOFFICIAL_CALLBACK, EVENT_UNEQUIP_CALLBACK, EVENT_WAITER_UNEQUIP_RIDE, EVENT_PERSON_FIGHT_CALLBACK };
        foreach (var answer in answers)
            Listen(answer, () => UIManager.Instance.ClosePage(ID));

        void Leave() => PersonSystem.Instance.SendPersonFight(args.Arg<int>(1), 0, args.Arg<int>(2));
    }
}
