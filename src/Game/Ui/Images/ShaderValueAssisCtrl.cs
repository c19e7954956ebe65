namespace Yunfan.Game;

/// <summary>Carries up to three numbers into the material of its graphic, so that clips and code can lead them.</summary>
public sealed class ShaderValueAssisCtrl : Component
{
    /// <summary>Gives the graphic a material of its own, so that others of its kind stay as they are.</summary>
    public bool _individualMaterial;
    public string _name1 = "", _name2 = "", _name3 = "";
    public float _val1, _val2, _val3;

    readonly float?[] last = new float?[3];

    protected override void OnCreated()
    {
        if (_individualMaterial && Get<Graphic>() is { } graphic) graphic.Material = graphic.Material?.Copy() ?? new();
    }

    protected override void OnActivated() => Array.Clear(last);

    protected override void OnFrame()
    {
        Push(0, _name1, _val1);
        Push(1, _name2, _val2);
        Push(2, _name3, _val3);
    }

    public void SetVal1Force(string name, float val)
    {
        _val1 = val;
        Write(name, val);
    }

    void Push(int i, string name, float value)
    {
        if (last[i] == value) return;
        last[i] = value;
        Write(name, value);
    }

    void Write(string name, float value)
    {
        if (name != "") Get<Graphic>()?.Material?.Set(name, value);
    }
}
