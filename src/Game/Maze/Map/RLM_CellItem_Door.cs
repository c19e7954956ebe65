namespace Yunfan.Game;

/// <summary>A door to the next chapter. A plot has one, or two side by side.</summary>
public sealed class RLM_CellItem_Door : Component, IPointerDown, IPointerClick
{
    /// <summary>How far each of two doors stands from the middle.</summary>
    public float _aside = 88;

    DungeonPlotVo _data;
    int _doorIndex;

    public void SetData(DungeonPlotVo data, int index)
    {
        (_data, _doorIndex) = (data, index);
        Node.Active = index == 0 || data.HasSecondDoor;
        Node.LocalPosition = Node.LocalPosition with { X = !data.HasSecondDoor ? 0 : index == 0 ? -_aside : _aside };
    }

    /// <summary>Takes the press, which would else go to the cell.</summary>
    public void OnPointerDown(PointerEvent e) { }

    public void OnPointerClick(PointerEvent e)
    {
        if (!RLM_Mgr.Instance.pIsStartAnim) RLM_System.Instance.Operate(_data, _doorIndex);
    }
}
