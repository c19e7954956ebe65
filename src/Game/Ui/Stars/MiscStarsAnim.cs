using System.Numerics;

namespace Yunfan.Game;

/// <summary>
/// The stars of a result: they light up or go out one after another, and at a rise of the grade they hop and fly into the medal.
/// </summary>
public sealed class MiscStarsAnim : Component
{
    const float HopHeight = 10;

    /// <summary>More stars are smaller: the row stays as wide.</summary>
    const float FullSizeStars = 5;

    public Node[] _objBaseList = [], _objDarkList = [], _objLightList = [];
    public UIEffectCtrl[] _effectList = [];

    readonly List<Tween> flights = [];
    Tween _seqAnim;
    int _maxStar;

    public int pCurStar { get; private set; }

    public void Init(int sortingOrder, int maxStar)
    {
        ClearSeq();
        foreach (var effect in _effectList)
            if (effect)
            {
                effect.SetSortingOrder(sortingOrder);
                effect.Node.Active = false;
            }
        for (int i = 0; i < _objBaseList.Length; i++)
            if (_objBaseList[i]) _objBaseList[i].Active = i < maxStar;
        _maxStar = maxStar;
        Node.LocalScale = new(Math.Min(1, FullSizeStars / maxStar));
        SetData(0, true, true);
    }

    /// <summary>Shows a number of stars at once.</summary>
    public void SetData(int star, bool bForce = false, bool bClearSeq = true)
    {
        if (star == pCurStar && !bForce) return;
        if (bClearSeq) ClearSeq();
        pCurStar = star;
        for (int i = 0; i < _objDarkList.Length; i++)
            if (_objDarkList[i]) _objDarkList[i].Active = i >= star && i < _maxStar;
        for (int i = 0; i < _objLightList.Length; i++)
            if (_objLightList[i] is { Alive: true } light)
            {
                (light.Active, light.LocalScale, light.LocalPosition) = (i < star, Vector3.One, default);
            }
    }

    /// <summary>Adds or takes stars one after another, in real time.</summary>
    public void DiffAnim(int diff, bool addEffect, float addIntervalTime, float addScaleTime, float removeIntervalTime, float removeScaleTime)
    {
        if (diff == 0) return;
        Trace($"{pCurStar} -> {pCurStar + diff}");
        ClearSeq();
        var seq = Tween.Sequence();
        _seqAnim = seq.SetUnscaled();
        int from = pCurStar;
        for (int i = from; i < from + diff && i < _objLightList.Length && (!addEffect || i < _effectList.Length); i++)
        {
            int slot = i;
            if (addEffect) seq.Then(() =>
            {
                _effectList[slot].Node.Active = false;
                _effectList[slot].Node.Active = true;
                SetData(slot + 1, bClearSeq: false);
            });
            else
            {
                SetData(i + 1, bClearSeq: false);
                _objLightList[i].LocalScale = Vector3.Zero;
                seq.Join(_objLightList[i].ScaleTo(1, addScaleTime));
            }
            if (addIntervalTime > 0) seq.Wait(addIntervalTime);
        }
        for (int i = from - 1; i >= Math.Max(from + diff, 0); i--)
        {
            pCurStar = i;
            if (i < _objDarkList.Length && _objDarkList[i]) _objDarkList[i].Active = true;
            if (i < _objLightList.Length) seq.Join(_objLightList[i].ScaleTo(0, removeScaleTime));
            if (removeIntervalTime > 0) seq.Wait(removeIntervalTime);
        }
    }

    /// <summary>
    /// All lit stars hop and fly to a place, the last one first. The callback runs as each arrives, with true for the one that ends it all.
    /// </summary>
    public void AllLightJustFlyToPos(
        Vector3 pos, float delayTime, float scaleTime, float flyTime, float flyTotalTime, Action<bool> cb, bool recoverDark)
    {
        int count = Math.Min(pCurStar, _objLightList.Length);
        Trace($"{count} fly to {pos}");
        float step = count == 0 ? 0 : MathF.Max((flyTotalTime - flyTime) / pCurStar, 0);
        for (int i = 0; i < count; i++)
        {
            int slot = i, side = i % 2 == 0 ? 1 : -1;
            var star = _objLightList[i];
            var from = star.Position;
            var seq = Tween.Sequence().Wait(delayTime).Then(() =>
                {
                    if (recoverDark && slot < _objDarkList.Length && _objDarkList[slot]) _objDarkList[slot].Active = true;
                })
                .Append(star.MoveToY(star.LocalPosition.Y + HopHeight, scaleTime * .7f)).Append(star.MoveToY(star.LocalPosition.Y, scaleTime * .3f))
                .Wait(step * (pCurStar - 1 - i))
                .Append(Tween.To(() => 0f, t => star.Position = Curve(from, pos, side, t), 1f, flyTime, Ease.Linear).SetOwner(star));
            flights.Add(seq.OnComplete(() =>
            {
                star.LocalScale = Vector3.Zero;
                cb?.Invoke(slot == 0);
            }));
        }
    }

    static void Trace(string what)
    {
        if (GMVerboseLog.IsVerboseLog(E_SystemID.MiscStarsAnim)) ZOLogger.Log(E_ZOLogType.UI, "verbose. stars: {0}", what);
    }

    // Bends away to one side, by the length of the way.
    static Vector3 Curve(Vector3 from, Vector3 to, int side, float t)
    {
        var way = to - from;
        var bend = (from + to) / 2 + new Vector3(-way.Y, way.X, 0) * side;
        return from * (1 - t) * (1 - t) + bend * 2 * t * (1 - t) + to * t * t;
    }

    public void ClearSeq()
    {
        _seqAnim?.Kill();
        _seqAnim = null;
        foreach (var flight in flights) flight.Kill();
        flights.Clear();
    }

    protected override void OnDisposed() => ClearSeq();
}
