namespace Yunfan.Game;

/// <summary>A unit falls, after all the hits that it still has to show.</summary>
public sealed class MTActionDieVo(fight_die_record record) : MTActionGatedVo(record.BaseRecord, "死亡", "同步属性")
{
    public override string GetTitle() => "死亡";

    private protected override void Queue(MTDamageGate gate, MTServerFullDataVo server)
    {
        var death = new MTSyncInfoContext();
        death.SetDataToDie(pID, GetTitle());
        death.AddToDelayMgr(gate.pUUID);
        server.AddDie(pID);
    }
}
