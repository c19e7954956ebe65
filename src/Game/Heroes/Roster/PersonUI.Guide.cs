namespace Yunfan.Game;

// What the tutorial points at in the heroes' list.
public partial class PersonUI
{
    /// <summary>Targets that name a hero carry the last three digits of his template.</summary>
    const int TemplateDigits = 1000;

    PersonVo revealed;

    public override int GetInsideLogicalPosition() => (int)Model.teamId + 1;

    /// <summary>On a hero of the team the finger stays above the button in his corner, which takes him out.</summary>
    public override GuideTargetInfo GetGuideTargetByGuideName(E_GuideEnum guideEnum)
    {
        bool IsNamed(PersonVo hero) => hero?.personId % TemplateDigits == (int)guideEnum % TemplateDigits;

        var target = guideEnum switch
        {
            E_GuideEnum.PersonUIFirstPerson => PlaceCell(Places.FindIndex(static hero => hero != null)),
            E_GuideEnum.PersonUI_ResolveBtn => view.ResolveBtn.Node,
            E_GuideEnum.PersonUIFirstPersonAddToFight => AddButton(Newcomer()),
            E_GuideEnum.PersonUITeamTab_2 => view.BtnTeamTwo,
            E_GuideEnum.PersonUIFightUpFreeUR => AddButton(FreeUR()),
            E_GuideEnum.PersonUIUnFightSameColorUROrSameColor => PlaceCell(PlaceToGiveUp())?.Get<PersonFightItem>().GetTsfBtnRemove(),
            E_GuideEnum.PersonUIReturn => view.MainUIShortcutBar.GetTabByIndex(0),
            E_GuideEnum.PersonUI_FirstUnFightLevel30Person => Reveal(Model.GetPerson(Model.pLastRemoveFight30PersonObjID)),
            E_GuideEnum.PersonUI_Level80Person => Cell(Veteran()),
            > E_GuideEnum.PersonUIFightUp_personId_start and < E_GuideEnum.PersonUIFightUp_personId_end =>
                AddButton(shown.Find(hero => hero.team == TeamId.none && IsNamed(hero))),
            > E_GuideEnum.PersonUILevelUp_personId_start and < E_GuideEnum.PersonUILevelUp_personId_end =>
                Cell(Places.Concat(shown).Where(IsNamed).MaxBy(static hero => hero.GetCurLevel())),
            _ => null,
        };
        if (!target) return base.GetGuideTargetByGuideName(guideEnum);
        return new(target, target.Get<PersonFightItem>() ? new(0, target.ToWorld(target.Box.Center).Y - GuideOverlay.FingerOn(target).Y) : default);
    }

    /// <summary>In the team, or else in the list below it.</summary>
    Node Cell(PersonVo hero) => hero == null ? null : PlaceCell(Places.IndexOf(hero)) ?? Reveal(hero);

    Node AddButton(PersonVo hero) => Reveal(hero)?.Get<PersonItem>().GetBtnAdd();

    /// <summary>The hero's card. The list scrolls to it, but only once: after that it is the player's.</summary>
    Node Reveal(PersonVo hero)
    {
        int index = shown.IndexOf(hero);
        if (index >= 0 && hero != revealed && (view.PersonList.IsInSight(index) || view.PersonList.JumpToIndex(index))) revealed = hero;
        return HeroCell(hero);
    }

    /// <summary>Null once one stands in a team: his copies need no finger.</summary>
    PersonVo FreeUR() => Model.IsHasFightUrPerson() ? null
        : _tempList.Find(static hero => hero.team == TeamId.none && hero.tabPerson.personAptitude == PersonModel.URAptitude);

    /// <summary>The first whom the team would take; null when it is full.</summary>
    PersonVo Newcomer() => !Places.Contains(null) ? null
        : shown.Find(static hero => hero.team == TeamId.none && !Places.Exists(other => other?.personId == hero.personId));

    /// <summary>
    /// The hero of the highest level, one of the team first: whatever a lesson hands out, he is the one who may wear it. When somebody else
    /// wears it already, and nothing is left for him, the lesson goes on there.
    /// </summary>
    PersonVo Veteran() => Places.Concat(shown).Where(static hero => hero != null)
        .MaxBy(static hero => (hero._Equip2022Dic.Count > 0 || Model.HasBetterToWear(hero), hero.GetCurLevel()));

    /// <summary>None while one is free; else that of a hero of the free UR's colour, the last whose colour the team has twice, the first.</summary>
    int PlaceToGiveUp()
    {
        if (Places.Contains(null)) return -1;
        List<int> colours = Places.ConvertAll(static hero => hero?.tabPerson.personType ?? 0);
        int same = colours.IndexOf(FreeUR()?.tabPerson.personType ?? -1);
        return same >= 0 ? same : Math.Max(0, colours.FindLastIndex(colour => colour != 0 && colours.Count(other => other == colour) > 1));
    }
}
