namespace Yunfan.Rules;

// Talents, of which the player takes one between two waves.
sealed partial class Battle
{
    const int OfferedTalents = 3;

    /// <summary>Talents to choose from; empty when none are offered.</summary>
    public IReadOnlyList<TalentSetup> Offer { get; private set; } = [];

    /// <summary>The talents that the player still has to choose. A hero's skill may beat the next wave before he has chosen for the last.</summary>
    int _choicesLeft;

    void OfferTalents()
    {
        if (_setup.Talents.Count == 0 || _choicesLeft++ > 0) return;
        Offer = DrawTalents();
        WriteTalents();
    }

    List<TalentSetup> DrawTalents() => [.. _setup.Talents.OrderBy(_ => _random.Next()).Take(OfferedTalents)];

    /// <summary>Takes an offered talent, counted from 1.</summary>
    public void ChooseTalent(int index)
    {
        var talent = Offer[index - 1];
        Offer = --_choicesLeft > 0 ? DrawTalents() : [];
        Owner.Talents.Add(talent);
        Owner.AddUpRates();
        WriteTalents();
        (_reply.TalentRecord.TalentIndex, _reply.TalentRecord.SelectTalent) = (index, InfoOf(talent.Id));
    }

    /// <summary>What is offered and what is held, in a battle that offers talents.</summary>
    void WriteTalents()
    {
        if (_setup.Talents.Count == 0) return;
        _reply.TalentRecord = new()
        {
            BaseRecord = Stamp(), TalentIds = { Offer.Select(t => t.Id) }, Infos = { Owner.Talents.Select(t => t.Id).Distinct().Select(InfoOf) },
        };
    }

    talent_info InfoOf(int talent) => new() { TalentId = talent, TalentLevel = Owner.Talents.Count(t => t.Id == talent) };
}
