using System.Numerics;

namespace Yunfan.Game;

public class Sea3DConfig : Proxy<Sea3DConfig>
{
    public Sea3DBasicConfigVo pBasicConfigVo { get; } = new();

    public override void OnInit() => XmlConfigHelper.LoadXml(RES_ID_SEA3D_BASIC_CONFIG, pBasicConfigVo);
}

/// <summary>How the islands of the prototype look, weigh, move and hop.</summary>
public class Sea3DBasicConfigVo : XmlBasicConfigVo
{
    [XmlValue("PlayerIsland")] public IslandInfo pPlayerIsland = new();
    [XmlValue("NPCIsland")] public IslandInfo pNPCIsland = new();

    public IslandInfo GetIslandInfo(SeaDefines.E_IslandType type) => type == SeaDefines.E_IslandType.Player ? pPlayerIsland : pNPCIsland;

    public class IslandInfo
    {
        [XmlValue("Prefab/islandResID")] public int pIslandResID;
        [XmlValue("Prefab/cellResID")] public int pCellResID;
        [XmlValue("Prefab/cellSize")] public Vector2 pCellSize;
        [XmlValue("Prefab/cellSpace")] public Vector2 pCellSpace;

        [XmlValue("RigidBody/mass")] public float pMass = 1;
        [XmlValue("RigidBody/drag")] public float pDrag;
        [XmlValue("RigidBody/angularDrag")] public float pAngularDrag;

        [XmlValue("Engine/maxAcc")] public float pMaxAcc;
        /// <summary>The camera's distance at rest, and while the island is steered.</summary>
        [XmlValue("Engine/zoomRange")] public Vector2 pZoomRange;
        [XmlValue("Engine/reboundStrength")] public float pReboundStrength;
        [XmlValue("Engine/reboundLoseCtrlTime")] public float pReboundLoseCtrlTime;

        [XmlValue("Bounce/transmitIntervalTime")] public float pTransmitIntervalTime;
        [XmlValue("Bounce/jumpHeight")] public float pJumpHeight;
        [XmlValue("Bounce/jumpUpTime")] public float pJumpUpTime;
        [XmlValue("Bounce/jumpDownTime")] public float pJumpDownTime;
    }
}
