namespace Yunfan.Game;

// What testers may tune and watch while the game runs.
public partial class MapDragCtrl
{
    readonly EventListeners tuning = new();

    void OfferTuning()
    {
        if (_uiName == "" || !GMTools.IsOn) return;
        tuning.Clear();
        ArgDebugPanelCtrl.ClearDebugCtrl(_uiName);
        Offer("惯性时间", nameof(_inertiaTime), 10, _inertiaTime, value => _inertiaTime = value);
        Offer("惯性最大速度", nameof(_maxInertiaSpeed), 500, _maxInertiaSpeed, value => _maxInertiaSpeed = value);
        Offer("惯性强度", nameof(_inertiaStrength), 10, _inertiaStrength, value => _inertiaStrength = value);
        Offer("惯性需要距离", nameof(_inertiaNeedDis), 1000, _inertiaNeedDis, value => _inertiaNeedDis = value);
        Offer("zoom调节强度", nameof(_zoomStrength), 1000, _zoomStrength, value => _zoomStrength = value);
    }

    void Offer(string label, string key, float max, float now, Action<float> take)
    {
        ArgDebugPanelCtrl.AddDebugCtrl(_uiName, label, key, 0, max, now);
        tuning.On(EventName.EVENT_GM_ARG_DEBUG_VAL_UPDATE, (page, changed, value) =>
        {
            if (page == _uiName && changed == key) take((float)value);
        });
    }

    protected override void OnDisposed() => tuning.Clear();

    /// <summary>How the last finger was lifted; only kept while the camera's verbose log is on.</summary>
    public string pReleaseLog { get; private set; } = "";

    void TraceRelease(PointerEvent e, int count)
    {
        if (!GMVerboseLog.IsVerboseLog(E_SystemID.MapDragCtrl_default)) return;
        var fingers = count == 1 ? $"zero touch: lastDragScreenPoint: {_lastDragScreenPoint:0}, eventPos: {e.Position:0}." : "one touch.";
        pReleaseLog = $"-- onPointerUp --, inputCount: 【{Pointer.TouchCount}】 mockTouchCount: 【{count}】\n" + (_bDown ? $"down.\n{fingers}\n" : "");
    }

    void TracePinch()
    {
        if (!GMVerboseLog.IsVerboseLog(E_SystemID.MapDragCtrl_zoom)) return;
        var (one, two) = (GetTouchPoint(0), GetTouchPoint(1));
        ZOLogger.Log(E_ZOLogType.mapDrag, $"verbose. point1: {one}, point2: {two}. finger1: {one / Screen.Size}, finger2: {two / Screen.Size}, "
            + $"newDis: {Spread()}, baseFinger: {_baseTwoFingerDis_one}, newZoom: {GetZoom()}");
    }

    /// <summary>How much of the map a pixel is at this zoom, and the corners of what is seen.</summary>
    void TraceRatio()
    {
        if (!GMVerboseLog.IsVerboseLog(E_SystemID.MapDragCtrl_calRatio)) return;
        var (ratio, low, high) = (pCamera.UnitsPerPixel, ViewportToGround(default), ViewportToGround(new(1, 1)));
        ZOLogger.Log(E_ZOLogType.mapDrag, $"verbose 计算 pixelPosToWorldPos: ({ratio}, {ratio}). cameraPos: {pCamera.Node.Position}, "
            + $"cameraBorder0: ({low.X}, {low.Y}), cameraBorder2: ({high.X}, {high.Y})");
    }

    protected static void Trace(E_SystemID system, string line)
    {
        if (GMVerboseLog.IsVerboseLog(system)) ZOLogger.Log(E_ZOLogType.mapDrag, line);
    }
}
