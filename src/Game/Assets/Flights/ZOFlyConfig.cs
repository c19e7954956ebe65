using System.Numerics;

namespace Yunfan.Game;

/// <summary>The flights of the flight table, by id.</summary>
public sealed class ZOFlyConfig : Singleton_Object<ZOFlyConfig>
{
    public enum E_FlyConfigType
    {
        waiting = 0, scale = 101, scaleCurve = 102, moveToPos = 201, moveToDir = 202, moveToAngle = 203,
        rotToTarget = 301, rotToDstEuler = 302, rotRotEuler = 303,
    }

    readonly Dictionary<int, ZOFlyConfigVo> _configDic = [];

    public void Init()
    {
        _configDic.Clear();
        foreach (var row in TableDataManager.GetAll<TableFly>() ?? [])
        {
            if (row.id <= 0) continue;
            if (!_configDic.TryGetValue(row.id, out var flight)) _configDic[row.id] = flight = new();
            flight.AddTableData(row);
        }
    }

    public ZOFlyConfigVo GetFlyConfigVo(int id) => _configDic.GetValueOrDefault(id);
}

/// <summary>One row of the table, read once.</summary>
sealed class ZOFlyConfigTipVo(TableFly row)
{
    readonly List<float> _lineRatioRandomList = Read(row.lineRatioRandomList), _ctrlDisRandomList = Read(row.ctrlDisRandomList);

    public TableFly pTableData => row;
    public ZOFlyConfig.E_FlyConfigType pFlyConfigType => (ZOFlyConfig.E_FlyConfigType)row.flyConfigType;
    public readonly List<float> Numbers = Read(row.flyConfigParam);
    public readonly Vector3? ControlPoint = VectorOf(Read(row.ctrlPos));

    public Vector3 Vector => VectorOf(Numbers) ?? default;
    public float GetRandomLineRatio() => Any(_lineRatioRandomList);
    public float GetRandomCtrlDis() => Any(_ctrlDisRandomList);

    static Vector3? VectorOf(List<float> numbers) => numbers is [var x, var y, var z, ..] ? new(x, y, z) : null;
    static float Any(List<float> list) => list.Count == 0 ? 0 : list[SharedRandom.Range(0, list.Count)];

    static List<float> Read(string cell)
    {
        var numbers = new List<float>();
        StrParser.ParseStrToFloatList(cell, '|', numbers);
        return numbers;
    }
}

/// <summary>One flight of the table: its steps in their order.</summary>
public sealed class ZOFlyConfigVo
{
    readonly List<ZOFlyConfigTipVo> _tipList = [];

    public void AddTableData(TableFly row) => _tipList.Add(new(row));

    public ZOFlySequence Fly(out long uuid, int sortingOrder, ZOFlyQuickContext context)
    {
        uuid = 0;
        if (context == null) return null;
        var seq = ZOFlySequence.Get(out uuid);
        if (GMVerboseLog.IsVerboseLog(E_SystemID.MatchThree_Fly))
            ZOLogger.Log(E_ZOLogType.flyItem, "飞行Verbose. [{0}] 开始飞行 资源/特效ID: {1}, 开始位置: {2}, 结束位置: {3}",
                uuid, context.pResOrEffectID, context.pBeginPos, context.pEndPos);
        context.FlyPreInit(sortingOrder);
        if (context.Flying is { Alive: true })
            foreach (var step in _tipList)
                if (Add(seq, step, context)) Set(seq, step.pTableData, sortingOrder);
        if (context.pEndCallback != null) seq.AddCallback(context.pEndCallback);
        return seq;
    }

    static bool Add(ZOFlySequence seq, ZOFlyConfigTipVo step, ZOFlyQuickContext c)
    {
        var (row, vo, node) = (step.pTableData, c.pMoveVo, c.pTsf);
        var (join, time) = (!row.isAppend, row.durTime);
        switch (step.pFlyConfigType)
        {
            case ZOFlyConfig.E_FlyConfigType.waiting: seq.AddInterval(time, vo); break;
            case ZOFlyConfig.E_FlyConfigType.scale: seq.AddToScale(join, step.Vector, time, vo, node).SetEaseBaseScale(c.pBaseScale); break;
            case ZOFlyConfig.E_FlyConfigType.scaleCurve:
                var curve = CurveOf(StrParser.ParseDecInt(row.flyConfigParam, 0));
                seq.AddToScale(join, curve, time, vo, node).SetEaseBaseScale(c.pBaseScale);
                break;
            case ZOFlyConfig.E_FlyConfigType.moveToPos:
                seq.AddToPos(join, c.pEndPos, time, vo, node, step.ControlPoint, step.GetRandomLineRatio(), step.GetRandomCtrlDis());
                break;
            case ZOFlyConfig.E_FlyConfigType.moveToDir:
                seq.AddToDir(join, step.Vector, time, vo, node, step.ControlPoint, step.GetRandomLineRatio(), step.GetRandomCtrlDis());
                break;
            case ZOFlyConfig.E_FlyConfigType.moveToAngle:
                var (angle, distance) = step.Numbers is [var a, var d, ..] ? (a, d) : default;
                seq.AddToAngle(join, angle, distance, time, vo, node, step.ControlPoint, step.GetRandomLineRatio(), step.GetRandomCtrlDis());
                break;
            case ZOFlyConfig.E_FlyConfigType.rotToTarget: seq.AddToRotTarget(join, c.pEndPos, time, step.Vector, vo, node); break;
            case ZOFlyConfig.E_FlyConfigType.rotToDstEuler: seq.AddToRotV3(join, step.Vector, time, vo, node); break;
            case ZOFlyConfig.E_FlyConfigType.rotRotEuler: seq.AddToRotRotation(join, step.Vector, time, vo, node); break;
            default: return false;
        }
        return true;
    }

    static void Set(ZOFlySequence seq, TableFly row, int sortingOrder)
    {
        if (row.timeCurveID >= 1) seq.SetEaseTimeCurve(CurveOf(row.timeCurveID));
        seq.SetEaseTimeType(row.timeType);
        if (row.beginEffectID >= 1) seq.SetEaseMoveBeginEffectID(row.beginEffectID, sortingOrder + row.beginEffectRelativeSortingOrder);
        if (row.doneEffectID >= 1) seq.SetEaseMoveDoneEffectID(row.doneEffectID, sortingOrder + row.doneEffectRelativeSortingOrder);
    }

    static Curve CurveOf(int id) => AnimationCurveConfig.Instance.GetAnimationCurve(id);
}
