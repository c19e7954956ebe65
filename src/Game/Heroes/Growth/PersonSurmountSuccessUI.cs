using System.Numerics;
using static Yunfan.Game.EventName;
using static Yunfan.Game.PersonSurmountUI;

namespace Yunfan.Game;

public class PersonSurmountSuccessUIView : GrowthResultView
{
    public ButtonScaler btn_sure;
    public Label OrderDes, oriLevelLimit, LevelLimit, oriLevel, Level;
}

/// <summary>A hero has broken through his cap. A skill that he has learnt by it follows on a page of its own.</summary>
public class PersonSurmountSuccessUI : UIPageRelateView<PersonSurmountSuccessUIView>
{
    public override bool IsCanOpen(object[] args) => args is [_SurmountParam, ..];

    public override void OnShow(object[] args)
    {
        var result = args.Arg<_SurmountParam>(0);
        var hero = result._personVo;
        view.btn_sure.onClick = () => GoOn(result);
        EventManager.TriggerEvent(EVENT_CLOSE_PERSON_SUMOUNTORUNLOCKSKILL);

        view.LastPersonItemNew.SetData(hero.tabPerson, hero.star, result.level);
        view.PersonItemNew.SetData(hero);
        view.OrderDes.Text = HeroRules.LevelRow(result.level + 1).OrderDes;
        (view.oriLevelLimit.Text, view.LevelLimit.Text) = ($"{result.level}", $"{result.nextLevel}");
        (view.oriLevel.Text, view.Level.Text) = ($"{result.level}", $"{result.level + 1}");
        view.ShowBefore(result.hp, result.attack, result.power);
        view.ShowNow(hero);
        Listen(EVENT_PERSON_DETAIL_ATTRIBUTE_UPDATE, _ => view.ShowNow(hero));
    }

    void GoOn(_SurmountParam result)
    {
        UIManager.Instance.ClosePage(ID);
        if (result._vo != null) UIManager.Instance.OpenPage(nameof(PersonSurmountOpenSkillUI), result);
        EventManager.TriggerEvent(EVENT_CLOSE_PERSON_SUMOUNTORUNLOCKSKILL);
    }
}

public class PersonSurmountOpenSkillUIView : UIViewBase
{
    public ButtonScaler bg_return;
    public Label SkillName, SkillDesc;
    public PersonSkillItem PersonSkillItem;
    public Node show;
}

/// <summary>Presents the skill that a break has opened, and lets it fly to its place on the hero's page.</summary>
public class PersonSurmountOpenSkillUI : UIPageRelateView<PersonSurmountOpenSkillUIView>
{
    const float FlightTime = .5f;

    Tween flight;

    public override bool IsCanOpen(object[] args) => args is [_SurmountParam { _vo: not null }, ..];

    public override void OnShow(object[] args)
    {
        var result = args.Arg<_SurmountParam>(0);
        var skill = result._vo.personSkillConfigVo;
        view.bg_return.onClick = () => Fly(result._PersonSkillInfo, skill.GetID());
        view.PersonSkillItem.SetDataSurm(result._vo);
        view.SkillName.Text = $"第{result.skillPosIndex + 1}技能·{skill.GetName()}";
        view.SkillDesc.Text = StrParser.Unescape(skill.GetDesc());
    }

    void Fly(PersonSkillInfo row, int skillId)
    {
        if (flight != null) return;
        var cell = view.PersonSkillItem.Node;
        Vector3 end = row ? row.activeSkillInfo.GetSkillItemPosBySkillId(skillId) : cell.Position;
        view.show.Active = false;
        flight = Tween.Sequence().Append(cell.MoveToWorld(end, FlightTime)).Join(cell.ScaleTo(1, FlightTime)).OnComplete(() =>
        {
            cell.Active = false;
            UIManager.Instance.ClosePage(ID);
            EventManager.TriggerEvent(EVENT_CLOSE_PERSON_SUMOUNTORUNLOCKSKILL);
            EventManager.TriggerEvent(EVENT_PERSON_OPENSKILLANIM_COMPLETE, end);
        });
    }

    public override void OnClose() => flight?.Kill();
}
