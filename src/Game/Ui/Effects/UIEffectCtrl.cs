using System.Numerics;

namespace Yunfan.Game;

/// <summary>
/// The root of an effect that is shown in or above a page: it sorts, scales and restarts all parts of the effect together and knows
/// how long it lasts.
/// </summary>
public sealed class UIEffectCtrl : Component
{
    /// <summary>Seconds of one play; 0 asks the parts.</summary>
    public float _durationTime;
    /// <summary>Which effect this is.</summary>
    public int pResID;

    /// <summary>0 for an effect that never ends.</summary>
    public float pDurationTime { get => _durationTime; set => _durationTime = value; }

    public void SetSortingOrder(int sortingOrder, string sortingOrderLayer = "") { }

    public void SetScale(Vector3 effectScale) { }

    /// <summary>Takes all that still flies about, so that the effect can start anew.</summary>
    public void Reset() { }
}
