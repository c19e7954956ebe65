using System.Numerics;
using System.Xml.Linq;
using static Yunfan.Game.ZOEffectDefines;

namespace Yunfan.Game;

/// <summary>What an effect consists of: its time, what it follows, its sound and its templates.</summary>
public sealed class ZOEffectConfigVo
{
    /// <summary>Seconds on the effect's own clock. The flag says that somebody wrote both down.</summary>
    public record struct MainInfo(int pID, string pName, float pStartTime, float pEndTime, bool pIsConfigureTime);

    public record struct BindPointInfo(E_EffectBindType pBindType, string pBindName, bool pLockPosition, bool pLockRotation,
        bool pLockScale, bool pRotateToTarget, bool pDontDestroyAfterBindDestroy);

    public record struct RotInfo(Vector3 pEulerAngleOffset);
    public record struct SoundInfo(int pID);

    /// <summary>Ranges (from, to) on each axis.</summary>
    public record struct BornOffsetInfo(Vector2 pOffsetX, Vector2 pOffsetY, Vector2 pOffsetZ);

    public record struct TimeInfo(float pStartTime, float pEndTime, bool pIsConfigureTime);
    public record struct SortingOrderInfo(int pOffset);

    /// <summary>One template of the effect.</summary>
    public record struct MouldInfo(int pResID, BornOffsetInfo pBornOffset, TimeInfo pTimeinfo, SortingOrderInfo pSortingOrderInfo);

    public int pDirectResID { get; private set; }
    public E_CreateType pCreateType { get; private set; }
    public MainInfo pMainInfo = new(0, "", 0, 0, false);
    public BindPointInfo pBindPointInfo = new() { pBindName = "" };
    public RotInfo pRotInfo;
    public SoundInfo pSoundInfo;
    public List<MouldInfo> pMouldInfoList { get; } = [];

    /// <summary>Everything but the templates.</summary>
    public ZOEffectConfigVo CopyFrom(ZOEffectConfigVo other)
    {
        (pMainInfo, pBindPointInfo, pRotInfo, pSoundInfo) = (other.pMainInfo, other.pBindPointInfo, other.pRotInfo, other.pSoundInfo);
        return this;
    }

    /// <summary>Reads what the element says; the rest keeps its values.</summary>
    public ZOEffectConfigVo FromXml(XElement node)
    {
        var m = pMainInfo;
        pMainInfo = new(node.Read("id", m.pID), node.Read("name", m.pName),
            node.Read("startTime", m.pStartTime), node.Read("endTime", m.pEndTime), HasTimes(node));
        var (b, from) = (pBindPointInfo, node?.Element("BindPoint"));
        pBindPointInfo = new((E_EffectBindType)from.Read("bindType", (int)b.pBindType), from.Read("bindName", b.pBindName),
            from.Read("lockPosition", b.pLockPosition), from.Read("lockRotation", b.pLockRotation), from.Read("lockScale", b.pLockScale),
            from.Read("rotateToTarget", b.pRotateToTarget), from.Read("dontDestroyAfterBindDestroy", b.pDontDestroyAfterBindDestroy));
        pRotInfo = new(node?.Element("Rot").Read("offset", pRotInfo.pEulerAngleOffset) ?? default);
        pSoundInfo = new(node?.Element("Sound").Read("id", pSoundInfo.pID) ?? 0);
        foreach (var mould in node?.Elements("Mould") ?? []) pMouldInfoList.Add(ReadMould(mould));
        return this;
    }

    MouldInfo ReadMould(XElement node)
    {
        XElement born = node.Element("BornOffset"), time = node.Element("Time");
        return new(node.Read("resID", 0), new(Range("X"), Range("Y"), Range("Z")),
            new(time.Read("startTime", pMainInfo.pStartTime), time.Read("endTime", pMainInfo.pEndTime), HasTimes(time)),
            new(node.Element("SortingOrder").Read("offset", 0)));

        Vector2 Range(string axis) => new(born.Read("min" + axis, 0f), born.Read("max" + axis, 0f));
    }

    static bool HasTimes(XElement node) => node.IsHasAttr("startTime") && node.IsHasAttr("endTime");

    /// <summary>Makes it the effect of a single template that follows the node of its request.</summary>
    public ZOEffectConfigVo SetDirectResID(int resID, float endTime)
    {
        if (endTime <= 0) endTime = pMainInfo.pEndTime;
        (pDirectResID, pCreateType) = (resID, E_CreateType.directResID);
        pMouldInfoList.Clear();
        pMouldInfoList.Add(new(resID, default, new(pMainInfo.pStartTime, endTime, false), default));
        pMainInfo = pMainInfo with { pID = 0, pStartTime = 0, pEndTime = endTime };
        pBindPointInfo = pBindPointInfo with
        {
            pBindType = E_EffectBindType.self,
            pBindName = "",
            pLockPosition = true,
            pLockRotation = true,
            pLockScale = true,
            pRotateToTarget = true,
        };
        return this;
    }
}
