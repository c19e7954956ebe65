using static Yunfan.Game.LCDefines;

namespace Yunfan.Game;

/// <summary>
/// One concern of a shown city: its floor, its roads, its labels. A module builds from the city's data what it shows, and rebuilds when the
/// data says that this has changed. Several systems may switch it off without knowing of each other.
/// </summary>
public abstract class LCModuleBasic(E_ModuleType type, bool enabledByDefault = true)
{
    readonly SettingStackHelper _moduleEnableHelper = new();

    /// <summary>The city that it was last bound to.</summary>
    protected LCCityVo _cityVo;

    public E_ModuleType pModuleType => type;
    public bool pIsEnable => _moduleEnableHelper.pVal;
    /// <summary>The city that it belongs to; null while it rests.</summary>
    public LCCityCtrl pCityCtrl { get; private set; }
    /// <summary>Grows when a rebuild has changed what other modules read here.</summary>
    public long pDataCtrlVersion { get; protected set; }

    protected LCPool Pool => pCityCtrl.pPool;
    protected static LCBasicConfigVo Config => LCConfig.Instance.pBasicConfig;

    public long GetUUID() => pCityCtrl?.pUUID ?? 0;

    /// <summary>Whenever it is taken from the pool.</summary>
    protected virtual void OnReset()
    {
        _moduleEnableHelper.SetDefaultSetting(enabledByDefault);
        _moduleEnableHelper.Clear();
    }

    public void SetData(LCCityCtrl cityCtrl)
    {
        (pCityCtrl, _cityVo) = (cityCtrl, cityCtrl.GetData());
        UpdateData(true);
    }

    /// <summary>Refreshes; a module that was bound to other data rebuilds whole.</summary>
    public void UpdateData()
    {
        var data = pCityCtrl.GetData();
        bool other = data != _cityVo;
        _cityVo = data;
        UpdateData(other);
    }

    public void UpdateData(bool bForce)
    {
        if (pCityCtrl?.GetData() == null || !(bForce || NeedsRebuild())) return;
        Rebuild();
        if (ClearsOwnFlag) _cityVo.SetDirtyFalse(pModuleType);
    }

    protected virtual bool NeedsRebuild() => _cityVo.IsDirty(pModuleType);

    /// <summary>Some modules leave their mark, for others that follow them need the next refresh too.</summary>
    protected virtual bool ClearsOwnFlag => true;

    /// <summary>Brings what is shown in line with the data.</summary>
    protected virtual void Rebuild() { }

    /// <summary>Drops all that was built.</summary>
    public virtual void Clear() { }

    public virtual void Release()
    {
        Clear();
        pCityCtrl = null;
    }

    public virtual void Tick(float time, float dt) { }
    public virtual string GetDebugInfo() => "";

    // ---- Switching it off and on ----

    public void AppendEnableSetting(E_SystemID systemID, bool bEnable) => Switch(() => _moduleEnableHelper.AppendSetting(systemID, bEnable));
    public void RemoveEnableSetting(E_SystemID systemID) => Switch(() => _moduleEnableHelper.RemoveSetting(systemID));

    void Switch(Action change)
    {
        bool before = pIsEnable;
        change();
        if (pIsEnable != before) UpdateEnableState();
    }

    /// <summary>It was switched on or off.</summary>
    protected virtual void UpdateEnableState() { }

    protected T Sibling<T>() where T : LCModuleBasic => pCityCtrl?.GetModule<T>();
}

/// <summary>A module that comes from the pool of its own kind.</summary>
public abstract class LCModule<T>(E_ModuleType type, bool enabledByDefault = true) : LCModuleBasic(type, enabledByDefault), IPoolRecord
    where T : LCModule<T>, new()
{
    public static T Get()
    {
        var module = CommonPoolHelper.Instance.Get<T>();
        module.OnReset();
        return module;
    }

    public override void Release()
    {
        base.Release();
        CommonPoolHelper.Instance.Release((T)this);
    }
}
