namespace Yunfan.Game;

/// <summary>Sets the units' bars to the server's values, each once the damage before it has been shown. A unit that is left out dies.</summary>
public sealed class MTActionSyncInfoVo(fight_body_attr_record data) : MTActionBasicVo(data.BaseRecord)
{
    const string Note = "同步属性";
    const float MaxTime = 2;

    /// <summary>The new values wait behind this damage id until the action plays.</summary>
    long _hideWaitDmgUUID;

    public override string GetTitle() => "同步信息";
    public override float GetMaxActionRunningTime() => MaxTime;

    public override void Preprocess(List<MTActionBasicVo> actionList, int index, MTServerFullDataVo serverData)
    {
        _hideWaitDmgUUID = MTDamageVo.GetNewUUID(Note);
        List<int> dieList = [];
        serverData.SyncInfo(data, dieList);
        foreach (var attributes in data.FighterAttr)
        {
            var stats = new MTStatsVo();
            stats.FullData(attributes);
            var sync = new MTSyncInfoContext();
            sync.SetData(stats, Note);
            sync.AddToDelayMgr(_hideWaitDmgUUID);
        }
        foreach (int smID in dieList)
        {
            var death = new MTSyncInfoContext();
            death.SetDataToDie(smID, "同步属性-狗带");
            death.AddToDelayMgr(_hideWaitDmgUUID);
        }
    }

    public override void Play()
    {
        base.Play();
        LetValuesThrough();
    }

    public override void Release()
    {
        base.Release();
        LetValuesThrough();
    }

    void LetValuesThrough()
    {
        MTDamageMgr.Instance.RemoveRecordDamageUUID(_hideWaitDmgUUID, Note);
        _hideWaitDmgUUID = 0;
    }
}
