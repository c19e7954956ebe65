namespace Yunfan.Game;

/// <summary>Gives pictures that have a day and a night version the right one whenever the city's time of day changes.</summary>
public class DayNightSwitchMgr : Manager<DayNightSwitchMgr>
{
    /// <summary>A picture by day and by night.</summary>
    public sealed record DayNightSpriteInfo(Sprite pLightSprite, Sprite pNightSprite)
    {
        public DayNightSpriteInfo(Sprite both) : this(both, both) { }

        public Sprite GetSpriteByMode(CityDefines.E_DayMode mode) => mode switch
        {
            CityDefines.E_DayMode.light => pLightSprite,
            CityDefines.E_DayMode.night => pNightSprite,
            _ => null,
        };
    }

    readonly Dictionary<SpriteRenderer, DayNightSpriteInfo> _bindDic = [];

    public override void OnInit() => listeners.On(EventName.EVENT_CITY_DAY_MODE_SWITCH_IMPL, OnDayModeSwitchImpl);

    /// <summary>Shows the picture of the present time, and keeps it right.</summary>
    public void AddSpriteRendererBind(SpriteRenderer renderer, DayNightSpriteInfo sprites)
    {
        if (!renderer) return;
        _bindDic[renderer] = sprites;
        renderer.Sprite = sprites.GetSpriteByMode(CityMapModel.Instance.pDayMode);
    }

    public void RemoveBind(SpriteRenderer renderer) => _bindDic.Remove(renderer);

    void OnDayModeSwitchImpl()
    {
        foreach (var (renderer, sprites) in _bindDic)
        {
            if (renderer) renderer.Sprite = sprites.GetSpriteByMode(CityMapModel.Instance.pDayMode);
            else _bindDic.Remove(renderer);
        }
    }
}
