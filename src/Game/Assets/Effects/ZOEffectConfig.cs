using System.Xml.Linq;

namespace Yunfan.Game;

/// <summary>All effects of the effect config, and those that were made for a single template when it was first asked for.</summary>
public sealed class ZOEffectConfig : Singleton_Object<ZOEffectConfig>
{
    readonly Dictionary<int, ZOEffectConfigVo> _effectConfigDic = [], _directResEffectConfigDic = [];

    /// <summary>What every effect starts from.</summary>
    public ZOEffectConfigVo pDefaultEffectConfig { get; private set; } = new();

    public void Init()
    {
        var root = XmlConfigHelper.LoadRoot(RES_ID_MT_EFFECT_CONFIG);
        ClearConfig();
        if (root != null) Read(root);
    }

    public void ClearConfig()
    {
        _effectConfigDic.Clear();
        _directResEffectConfigDic.Clear();
    }

    public void Read(XElement root)
    {
        pDefaultEffectConfig = new ZOEffectConfigVo().FromXml(root.Element("Default"));
        foreach (var element in root.Elements("Effect"))
        {
            // The id is the element's own: two effects never share the default's.
            int id = element.Read("id", 0);
            if (id < 1) ZOLogger.LogError(E_ZOLogType.effect, "配置 ID 需要大于 0");
            else if (_effectConfigDic.ContainsKey(id)) ZOLogger.LogError(E_ZOLogType.effect, "配置 ID【{0}】重复", id);
            else _effectConfigDic[id] = new ZOEffectConfigVo().CopyFrom(pDefaultEffectConfig).FromXml(element);
        }
    }

    public bool HasEffect(int id) => _effectConfigDic.ContainsKey(id);

    public ZOEffectConfigVo GetEffectConfig(int id)
    {
        if (_effectConfigDic.TryGetValue(id, out var config)) return config;
        ZOLogger.LogError(E_ZOLogType.effect, "未找到特效ID【{0}】的特效配置", id);
        return null;
    }

    public string GetEffectName(int id) => _effectConfigDic.TryGetValue(id, out var config) ? config.pMainInfo.pName : "";

    /// <summary>The effect that shows nothing but this template. An error when the template cannot be made.</summary>
    public ZOEffectConfigVo GetOrCreateEffectConfigByResID(int resID)
    {
        if (_directResEffectConfigDic.TryGetValue(resID, out var config)) return config;
        UIEffectCtrl template;
        try { template = ZOEffectMgr.Instance.GetEffectObjByResIDFromPool(resID); }
        catch (InvalidOperationException e)
        {
            ZOLogger.LogError(E_ZOLogType.effect, e.Message);
            throw new InvalidOperationException($"[特效配置] 快速创建特效 资源ID【{resID}】配置未创建成功", e);
        }
        config = new ZOEffectConfigVo().CopyFrom(pDefaultEffectConfig).SetDirectResID(resID, template.pDurationTime);
        ZOEffectMgr.Instance.SaveEffectObjToPool(resID, template);
        return _directResEffectConfigDic[resID] = config;
    }
}
