namespace Yunfan.Game;

/// <summary>Something that happens at a building.</summary>
public record EventDataVo(int objId);

/// <summary>The gift that a city event leaves on a building.</summary>
public sealed class BuildingEventCtrl : Component
{
    public ButtonScaler btnGift;

    public EventDataVo EventDataVo { get; private set; }

    public void SetData(EventDataVo value)
    {
        EventDataVo = value;
        Node.Active = value != null;
        btnGift.onClick = Take;
    }

    public void SetVisible(bool value)
    {
        if (EventDataVo != null) Node.Active = value;
    }

    void Take()
    {
        if (EventDataVo == null) return;
        CityMapSystem.Instance.SendCityEventGetReward(EventDataVo.objId, -1);
        Node.Active = false;
    }
}

/// <summary>Marks a car that has something to tell.</summary>
public sealed class CarEventCtrl : Component
{
    public void SetData(EventDataVo value) => Node.Active = value != null;
}

/// <summary>One of the answers to an event, and what it leads to.</summary>
public sealed class BuildingEventOptCtrl : Component
{
    public Label opt, optDes;

    public void SetData(string optStr, string des) => (opt.Text, optDes.Text) = (optStr, des);
}

/// <summary>Sparks around a building; while they fly they lie above all other things of the map.</summary>
public sealed class BuildingCompoundEffect : Component
{
    const int Above = 19;

    public Canvas effect;

    int _defLayer;

    protected override void OnCreated() => _defLayer = effect.SortingOrder;

    public void Play(bool on)
    {
        effect.SortingOrder = on ? Above : _defLayer;
        Node.Active = on;
    }
}
