/*
 * Moves a number towards the target from SetVal by one Tick at a time, once Init has given start
 * and speed.
 */
namespace Yunfan.Game;

/// <summary>A value that follows its target at a limited speed.</summary>
public class FloatLerpHelper
{
    float _maxSpeed, _targetVal;

    public float pCurVal { get; private set; }

    /// <summary>
    /// Leaves the target alone; it is 0 until SetVal is called.
    /// </summary>
    public void Init(float curVal, float maxSpeed) => (pCurVal, _maxSpeed) = (curVal, maxSpeed);
    public void SetVal(float targetVal) => _targetVal = targetVal;

    public void Tick(float deltaTime)
    {
        float way = _targetVal - pCurVal, step = _maxSpeed * deltaTime;
        // Landing exactly prevents overshoot: from 9 to 10 with step 3 gives 10.
        pCurVal = Math.Abs(way) <= step ? _targetVal : pCurVal + Math.Sign(way) * step;
    }
}
