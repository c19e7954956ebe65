namespace Yunfan.Game;

public sealed record MTTalentVo(int talent_id, int talent_level);

/// <summary>The talents on offer, those that the player holds, and the one that he has just chosen.</summary>
public sealed class MTTalentRecordVo(fight_talent_record data)
{
    public fight_record base_record { get; } = data.BaseRecord;
    public List<int> talent_ids { get; } = [.. data.TalentIds];
    public List<MTTalentVo> infos { get; } = [.. data.Infos.Select(Read)];
    public MTTalentVo select_talent { get; } = Read(data.SelectTalent);

    /// <summary>Counts from 1; 0 when nothing was chosen.</summary>
    public int talent_index { get; } = data.TalentIndex;

    static MTTalentVo Read(talent_info info) => info == null ? null : new(info.TalentId, info.TalentLevel);
}

/// <summary>Holds the battle while the player chooses a talent.</summary>
public sealed class MTActionTalentRecordVo : MTActionBasicVo
{
    const float ChoosingTime = 180;

    public MTActionTalentRecordVo(fight_talent_record data) : base(data.BaseRecord)
    {
        MTSystem.Instance.pTalentRecordVo = new(data);
        if (data.TalentIndex > 0) EventManager.TriggerEvent(EventName.EVENT_KILLSCITY_CHOOSE_TALENT, data.TalentIndex);
    }

    public override string GetTitle() => "天赋选择";
    public override float GetMaxActionRunningTime() => ChoosingTime;

    public override void Play()
    {
        base.Play();
        if (MTSystem.Instance.pTalentRecordVo.talent_ids.Count == 0 || KillsCityTalentUI.IsDecided) return;
        _isEnd = false;
        if (UIManager.Instance.OpenPage(nameof(KillsCityTalentUI), (Action)DoEnd) == null) DoEnd();
    }
}
