using System.Numerics;
using System.Xml.Linq;

namespace Yunfan.Game;

/// <summary>The city as a place to look at: zooms, walkers, roads. Times in seconds, lengths in world units.</summary>
public class CityBasicConfigVo : XmlBasicConfigVo
{
    [XmlValue("Basic")] public BasicInfo pBasicInfo = new();
    [XmlValue("BuildAction")] public BuildActionInfo pBuildActionInfo = new();
    [XmlValue("Zoom")] public ZoomInfo pZoomInfo = new();
    [XmlValue("Refugee/Tiny")] public RefugeeTinyInfo pRefugeeTinyInfo = new();
    [XmlValue("Refugee/SortingOrder")] public RefugeeSortingOrderInfo pRefugeeSortingOrderInfo = new();
    [XmlValue("CityNPC/Anim")] public CityNPCAnimInfo pCityNPCAnimInfo = new();

    /// <summary>How many refugees are shown for how many there are, by the real number.</summary>
    public List<(int RealNum, int AnimNum)> pNumList { get; private set; } = [];
    /// <summary>The walkers from which a carnival draws its guests.</summary>
    public List<int> pNPCList { get; private set; } = [];

    public override void FromXml(XElement node_)
    {
        base.FromXml(node_);
        var refugee = node_.Element("Refugee");
        // An entry that leaves a value out has that of the one before.
        (int Real, int Anim) num = default;
        pNumList = [];
        foreach (var e in refugee?.Element("StayNum")?.Elements("Num") ?? [])
            pNumList.Add(num = (e.Read("realNum", num.Real), e.Read("animNum", num.Anim)));
        pNumList.Sort(static (a, b) => a.RealNum.CompareTo(b.RealNum));
        int id = 0;
        pNPCList = [];
        foreach (var e in refugee?.Element("NPCList")?.Elements("Npc") ?? []) pNPCList.Add(id = e.Read("id", id));
    }

    public class BasicInfo
    {
        [XmlValue("enableRoadLane")] public bool pEnableRoadLane;
        /// <summary>Where a ruin stands as long as there is no city hall; below 0 there is none.</summary>
        [XmlValue("oldGovGridID")] public int pOldGovGridID;
        [XmlValue("roadNeedGov")] public bool pRoadNeedGov;
    }

    public class BuildActionInfo
    {
        [XmlValue("animFramePerSec")] public int pAnimFramePerSec;
    }

    public class ZoomInfo
    {
        [XmlValue("City/cameraMinZoom")] public float pCityMinZoom;
        [XmlValue("City/cameraMaxZoom")] public float pCityMaxZoom;
        [XmlValue("City/zoomStrength")] public float pCityZoomStrength;
        /// <summary>From the zoom, as a part of its range, to the size of all cities.</summary>
        [XmlValue("City/cityZoomScaleCurve")] public int pCityZoomScaleCurve;
        [XmlValue("City/minZoomSpriteSizeToScreen")] public float pCityMinZoomSpriteSizeToScreen;
        [XmlValue("Sea/minZoom")] public float pSeaMinZoom;
        /// <summary>How many times the island's width the sea view shows, near and far.</summary>
        [XmlValue("Sea/expectNearWidthRatio")] public float pSeaExpectNearWidthRatio;
        [XmlValue("Sea/expectFarWidthRatio")] public float pSeaExpectFarWidthRatio;
        [XmlValue("Sea/nearToFarTime")] public float pSeaNearToFarTime;
        [XmlValue("Sea/farToNearTime")] public float pSeaFarToNearTime;
        [XmlValue("SeaMainUI/entryTime")] public float pSeaMainUIEntryTime;
        [XmlValue("SeaMainUI/outTime")] public float pSeaMainUIOutTime;
        [XmlValue("Bomb/bombZoomUp")] public float pBombZoomUp;
        [XmlValue("Bomb/bombZoomTime")] public float pBombZoomTime;
    }

    public class RefugeeTinyInfo
    {
        [XmlValue("resID")] public int pResID;
        [XmlValue("timePerGrid")] public float pTimePerGrid;
        [XmlValue("worldPosTimeMulti")] public float pWorldPosTimeMulti;
        [XmlValue("sendInterval")] public float pSendInterval;
        [XmlValue("pathOffset")] public Vector2 pPathOffset;
    }

    /// <summary>Where walkers are drawn, at first and once they are on the road.</summary>
    public class RefugeeSortingOrderInfo
    {
        [XmlValue("born")] public int pBorn;
        [XmlValue("onRoad")] public int pOnRoad;
    }

    /// <summary>How walkers bob: their height shrinks by a factor and grows back.</summary>
    public class CityNPCAnimInfo
    {
        [XmlValue("scale")] public float pScale;
        [XmlValue("time")] public float pTime;
        /// <summary>Of all cars and walkers: a factor of their own.</summary>
        [XmlValue("moveSpeed")] public float pMoveSpeed;

        /// <summary>Lets somebody bob until he is gone.</summary>
        public Tween Bob(Node node)
        {
            var size = node.LocalScale;
            return Tween.Sequence().Append(node.ScaleTo(size with { Y = size.Y * pScale }, pTime / 2, Ease.Linear))
                .Append(node.ScaleTo(size, pTime / 2, Ease.Linear)).SetLoops(-1).SetUnscaled().SetOwner(node);
        }
    }
}
