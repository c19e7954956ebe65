/*
 * Turns a bullet context into a running bullet and keeps it until it is over. A caller builds the
 * context, sets its launcher and has it performed; CreateBullet then either fires a bullet at the
 * bundle's first target or delivers the damage on the spot. Tick advances the bullets and
 * afterwards removes the finished ones, whose nodes return to the resource controller. GameCreate
 * must come first, because that controller supplies the nodes.
 */
namespace Yunfan.Game;

/// <summary>Shows a bundle as a bullet that flies to its first target. The launcher says where it starts.</summary>
public sealed class MTBulletContext(int bulletID, bool isHeroBullet, MTDamageBundleVo dmgBundle, int sortingOrder) : MTSkillPerformanceContext
{
    public int pBulletID => bulletID;
    public bool pIsHeroBullet => isHeroBullet;
    public MTDamageBundleVo pDmgBundle => dmgBundle;
    public int pSortingOrder => sortingOrder;

    public E_BulletLauncherMode pLauncherMode { get; private set; }
    /// <summary>By the mode: a unit's server id, a damage uuid or a board buff's id.</summary>
    public long pLauncherID { get; private set; }
    public CellPos pLauncherPos { get; private set; }

    /// <summary>
    /// Sets mode, id and cell together, so nothing of an earlier launcher stays behind; without a
    /// cell the position falls back to its default.
    /// </summary>
    public MTBulletContext SetLauncher_AnyMode(E_BulletLauncherMode mode, long id, CellPos? cell = null)
    {
        (pLauncherMode, pLauncherID, pLauncherPos) = (mode, id, cell ?? default);
        return this;
    }

    public MTBulletContext SetLauncher_NormalMode(int smID) => SetLauncher_AnyMode(E_BulletLauncherMode.normal, smID);
    public MTBulletContext SetLauncher_DmgPosMode(long dmgUUID) => SetLauncher_AnyMode(E_BulletLauncherMode.dmgPosMode, dmgUUID);
    public MTBulletContext SetLauncher_BoardBuffMode(int buffID) => SetLauncher_AnyMode(E_BulletLauncherMode.boardBuff, buffID);

    /// <summary>
    /// A grid launcher is found by its cell and side alone, hence the id 0.
    /// </summary>
    public MTBulletContext SetLauncher_GridMode(bool selfTurn, CellPos cell) =>
        SetLauncher_AnyMode(selfTurn ? E_BulletLauncherMode.selfGrid : E_BulletLauncherMode.enemyGrid, 0, cell);

    /// <summary>
    /// The bullet carries the bundle from the constructor; the argument is not read.
    /// </summary>
    internal override void Perform(MTDamageBundleVo bundle) => MTMgr.Instance.pBulletMgr.CreateBullet(this);
}

/// <summary>The bullets in the air.</summary>
public sealed class MTBulletMgr
{
    const int TEMP_BULLET_RES_ID = 101002;

    readonly List<MTBulletItem> _bulletList = [];
    MTAssetResourceCtrl _assetResourceCtrl;

    /// <summary>
    /// Includes bullets that still wait out their delay or wait for the magic of their hit.
    /// </summary>
    public int pActiveCount => _bulletList.Count;

    public void GameCreate(MTAssetResourceCtrl assetResourceCtrl) => _assetResourceCtrl = assetResourceCtrl;
    public void GameEnd() => Clear();

    /// <summary>Fires the bullet. Without a config or a target there is none, and its damage lands at once.</summary>
    public MTBulletItem CreateBullet(MTBulletContext context)
    {
        if (BattleLog.IsOn(E_SystemID.MatchThree_AboutCreate)) Trace(context);
        // Done ahead of both exits, so the bundle has no performance context left whether it is
        // delivered here or by the bullet.
        context.pDmgBundle?.SetSkillPerformanceContext(null);
        var config = MTBulletConfig.Instance.GetBulletConfig(context.pBulletID);
        var target = FindTarget(context);
        if (config == null || !target)
        {
            MTDamageMgr.Instance.DoDamageSkillPerformance(context.pDmgBundle);
            return null;
        }
        var bullet = new MTBulletItem(config, context, _assetResourceCtrl.GetObject(TEMP_BULLET_RES_ID));
        _bulletList.Add(bullet);
        bullet.Play(target);
        return bullet;
    }

    static MTBasicFightItem FindTarget(MTBulletContext bullet)
    {
        // A missing bundle is looked up as id 0.
        int smID = bullet.pDmgBundle?.GetFirstTargetSMID() ?? 0;
        var target = MTMgr.Instance.GetEntityBySMID(smID);
        if (!target)
            BattleLog.Warn($"子弹id: {bullet.pBulletID}, 发射类型: {bullet.pLauncherMode}, 发射ID: {bullet.pLauncherID}, "
                + $"发射位置: {bullet.pLauncherPos} 未找到目标 smid: {smID}");
        return target;
    }

    /// <summary>A bullet that is fired meanwhile gets its first tick in the next frame.</summary>
    public void Tick(float deltaTime)
    {
        // The count is taken beforehand: with 2 bullets, a third added by the first one's hit sits
        // at index 2 and is not reached. The second condition covers a list that shrinks during
        // the loop.
        for (int i = 0, count = _bulletList.Count; i < count && i < _bulletList.Count; i++) _bulletList[i].Tick(deltaTime);
        // Runs backwards, so a removal shifts only entries already visited.
        for (int i = _bulletList.Count - 1; i >= 0; i--)
            if (!_bulletList[i].pActive) RemoveAt(i);
    }

    /// <summary>Bullets that have not arrived deliver their damage at once.</summary>
    public void Clear()
    {
        while (_bulletList.Count > 0) RemoveAt(0);
    }

    /// <summary>
    /// The bullet leaves the list before its Clear delivers damage, and its node goes back to the
    /// pool last, after its effect has been stopped.
    /// </summary>
    void RemoveAt(int index)
    {
        var bullet = _bulletList[index];
        _bulletList.RemoveAt(index);
        bullet.Clear();
        _assetResourceCtrl.SaveObjToPool(bullet.pNode);
    }

    static void Trace(MTBulletContext bullet)
    {
        string name = MTBulletConfig.Instance.GetBulletName(bullet.pBulletID);
        string launcher = MTMgr.Instance.GetEntityNameBySMID((int)bullet.pLauncherID, "");
        BattleEffects.TraceCreated("ED09FF", "创建子弹",
            $"子弹ID：{bullet.pBulletID} ( {name} ), 发射模式：{bullet.pLauncherMode}, 发射者smID: {bullet.pLauncherID} ( {launcher} ), ");
    }
}
