/*
 * Answers alliance tasks by joining, donating, helping or learning, one step for each call, and
 * when tending donates at most once a day.
 */
namespace Yunfan.Tests.Bot;

/// <summary>Joins an alliance, donates, helps, and learns its skills.</summary>
sealed class Ally(Seat seat) : Role(seat)
{
    public override void Pursue(Goal task)
    {
        switch (task.Fact)
        {
            case Fact.InAlliance:
                Do(new cm_camp_simple_list());
                Do(new cm_camp_choose { CampId = State.Alliance.Recommended });
                break;
            case Fact.Donations: Donate(); break;
            case Fact.HelpGiven: Help(); break;
            case Fact.AllianceSkills: Learn(); break;
        }
    }

    public override void Tend(Goal task)
    {
        // The last condition is itself the donation: it is reached only by a member who has not
        // donated today, and learning follows only if it was taken.
        if (Me.Alliance() == null || State.Alliance.Today.Donations.Count > 0 || !Donate()) return;
        Learn();
    }

    bool Donate() => Seat.Try(new cm_camp_donate { DonateId = Rows<TableCampDonate>()[0].id });

    void Help()
    {
        if (Me.Alliance().Requests.Find(request => request.Helper == null) is { } open) Do(new cm_camp_help_user { HelpId = open.Id });
    }

    void Learn() => Seat.Try(new cm_camp_skill_upgrade { SkillId = Rows<TableCampScienceSkill>()[0].id });
}
