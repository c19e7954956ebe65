namespace Yunfan.Game;

/// <summary>A unit's rage becomes full. Its card may cast from the moment the record is read, while the energy is still in the air.</summary>
public sealed class MTActionFullEnergyVo(fight_enegy_full_record record) : MTActionBasicVo(record.BaseRecord)
{
    bool _isTold;

    public override string GetTitle() => "满能量";

    /// <summary>Not earlier: a cast that comes before it in the same reply must be noted first, or it would use this filling up.</summary>
    public override void Preprocess(List<MTActionBasicVo> actions, int index, MTServerFullDataVo server) => Tell();

    /// <summary>The unit may have entered only since.</summary>
    public override void Play()
    {
        base.Play();
        Tell();
    }

    void Tell()
    {
        if (_isTold || Mgr.GetEntityBySMID(pID) is not { Alive: true } unit) return;
        _isTold = true;
        unit.WillFullRage();
    }
}
