using System.Numerics;

namespace Yunfan.Game;

/// <summary>A place that follows its target, the faster the farther it is away.</summary>
public class Vector3LerpHelper
{
    const float Near = 1e-5f;
    float _maxSpeed;
    Vector3 _targetVal;

    public Vector3 pCurVal { get; private set; }

    public void Init(Vector3 curVal, float maxSpeed) => (pCurVal, _maxSpeed) = (curVal, maxSpeed);
    public void SetVal(Vector3 targetVal) => _targetVal = targetVal;

    /// <summary>False when it was there already.</summary>
    public bool Tick(float deltaTime)
    {
        var way = _targetVal - pCurVal;
        if (way.Length() < Near) return false;
        // A share of 1 or more would overshoot.
        bool arrives = way.Length() < _maxSpeed * deltaTime || _maxSpeed * deltaTime >= 1;
        pCurVal = arrives ? _targetVal : pCurVal + way * (_maxSpeed * deltaTime);
        return true;
    }
}
