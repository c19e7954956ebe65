namespace Yunfan.Game;

/// <summary>A strip with a panel for each attribute that has changed.</summary>
public sealed class EquipChangeProps : Component
{
    const float Delay = .1f;

    public List<Node> propsPanelList = [];
    public List<Label> textList = [];
    public Animator animator;

    public void SetProps(int[] changes)
    {
        var shown = Array.FindAll(changes, static change => change != 0);
        for (int i = 0; i < propsPanelList.Count; i++)
        {
            propsPanelList[i].Active = i < shown.Length;
            if (i < shown.Length) textList[i].Text = shown[i] > 0 ? $"+{shown[i]}" : $"<color=#ff0000>{shown[i]}</color>";
        }
        Tween.Call(Delay, () => animator.Play("equipChangeProps")).SetOwner(Node);
    }
}

/// <summary>An attribute with its value and, where the layout has room for it, its increase.</summary>
public sealed class EquipOneProp : Component
{
    public Label textTitle, textVal, textUp;

    public void SetVal(string name, int value, int increase)
    {
        if (!string.IsNullOrEmpty(name)) textTitle.Text = name;
        textVal.Text = $"+{value}";
        if (!textUp) return;
        textUp.Node.Active = increase != 0;
        textUp.Text = $"<color=#ffffff>(</color>+{increase}<color=#ffffff>)</color>";
    }
}

/// <summary>An attribute before and after. One that is new has a ground of its own.</summary>
public sealed class EquipComPropItem : Component
{
    public Label txt_Name, txt_Num, txt_NumNew;
    public Node obj_Bg, obj_NewBg;

    public void Init(string name, string oldValue, string newValue)
    {
        bool isNew = string.IsNullOrEmpty(oldValue);
        (txt_Name.Text, txt_Num.Text, txt_NumNew.Text) = (name, isNew ? "0" : oldValue, newValue);
        (obj_Bg.Active, obj_NewBg.Active) = (!isNew, isNew);
    }
}

/// <summary>A mount on the ground of its quality, or the empty ground.</summary>
public sealed class EquipRideItemSquare : Component
{
    public Image bg, icon;

    RideVo _data;

    public RideVo GetData() => _data;

    public void SetData(long rideId)
    {
        _data = RideConfig.Instance.GetRideVoById(rideId);
        bg.Sprite = SpriteManager.GetIconRideSprite($"bg_{(int?)_data?.Config.quality ?? 0}");
        icon.Node.Active = _data != null;
        if (_data != null) icon.Sprite = SpriteManager.GetIconRideSprite(_data.Config.iconId);
    }
}
