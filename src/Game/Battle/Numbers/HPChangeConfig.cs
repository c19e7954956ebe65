using System.Xml.Linq;

namespace Yunfan.Game;

/// <summary>The styles of floating texts by id, from HPChange.xml.</summary>
public class HPChangeConfig : Proxy<HPChangeConfig>
{
    readonly Dictionary<int, HPChangeConfigVo> _configDic = [];

    public HPChangeConfigVo pDefaultConfig { get; private set; } = new();

    public override void OnInit() => LoadConfig();
    public override void OnReloadConfig() => LoadConfig();

    public bool IsHasHPChangeID(int id) => _configDic.ContainsKey(id);
    public HPChangeConfigVo GetHpChangeConfigVo(int id) => _configDic.GetValueOrDefault(id);

    void LoadConfig()
    {
        if (XmlConfigHelper.LoadRoot(RES_ID_HP_CHANGE_CONFIG) is { } root) Read(root);
    }

    /// <summary>An entry inherits from Default whatever it does not say. Of two entries with one id the later holds.</summary>
    internal void Read(XElement root)
    {
        pDefaultConfig = pDefaultConfig.With(root.Element("Default"));
        foreach (var entry in root.Elements("HPChange").Select(pDefaultConfig.With)) _configDic[entry.pID] = entry;
    }
}
