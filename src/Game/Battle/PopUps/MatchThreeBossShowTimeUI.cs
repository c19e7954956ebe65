using System.Numerics;
using static Yunfan.Game.AnimationDelegate;

namespace Yunfan.Game;

public class MatchThreeBossShowTimeUIView : UIViewBase
{
    public Animator animatorCtrl;
    public AnimationDelegate animationDelegate;
    public CanvasGroup canvasGroupBg;
    public ButtonScaler btnBg;
    public Image imgElement;
    public Label textBossName;
    public Node tsfTitleTop, tsfTitleDown, tsfRoleRoot, tsfRolePoint, tsfFeetHalo, title_down;
    public MTSkillTipList skillInfoList;
}

/// <summary>Presents the bosses of a wave with their skills, one after another. The battle waits until it has closed.</summary>
public class MatchThreeBossShowTimeUI : UIPageRelateView<MatchThreeBossShowTimeUIView>
{
    /// <param name="pMonsterID">A monster, or a hero who fights on the other side.</param>
    public readonly record struct ShowTimeInfo(int pMonsterID, int pElementID, int pSkillID, int pStar, int pLevel, E_EntityType pEntityType);

    enum E_State { none, playIn, playWaiting, playOut }

    const int DEPTH_BOSS_ROLE_ITEM = 2;
    const float _outTime = .5f, SkillListMargin = 36;

    static readonly Queue<ShowTimeInfo> _dataQueue = [];

    E_State _state;
    MTRoleItem _roleItem;
    long _effectFeetHaloUUID;

    public static void ClearQueue() => _dataQueue.Clear();

    public override void OnShow(object[] args)
    {
        view.btnBg.onClick = SlideOut;
        view.animationDelegate.animationDelegateEnum = OnAnimationEnd;
        if (args is [ShowTimeInfo boss]) _dataQueue.Enqueue(boss);
        EventManager.TriggerEvent(EventName.EVENT_MT_AUTO_BATTLE_PAUSE, E_SystemID.MatchThree_BossShowTime);
        TryShowTime();
    }

    /// <summary>A page cannot close while it opens.</summary>
    public override void OnFrame()
    {
        if (_state == E_State.none) UIManager.Instance.ClosePage(ID);
    }

    public override void OnClose()
    {
        RemoveFigure();
        EventManager.TriggerEvent(EventName.EVENT_MT_AUTO_BATTLE_PAUSE_REVERT, E_SystemID.MatchThree_BossShowTime);
        if (MTMgr.Instance.pIsAuto) EventManager.TriggerEvent(EventName.EVENT_MT_AUTO_MOVE);
    }

    void TryShowTime()
    {
        while (_state == E_State.none && _dataQueue.TryDequeue(out var boss))
        {
            if (MTConfig.Instance.FindMonsterConfig(boss.pMonsterID) is { } config) Present(boss, config);
            else BattleLog.Error($"[三消] 未找到怪物【{boss.pMonsterID}】");
        }
    }

    void Present(ShowTimeInfo boss, MTMonsterConfigVo config)
    {
        _state = E_State.playIn;
        view.imgElement.Sprite = SpriteManager.GetPersonType(boss.pElementID);
        view.textBossName.Text = config.pMonsterName;
        float skillsHeight = view.skillInfoList.Show(boss.pMonsterID, boss.pStar, boss.pLevel, boss.pSkillID, boss.pEntityType);
        view.title_down.Box.Height = skillsHeight + SkillListMargin;

        RemoveFigure();
        _roleItem = UIModelManager.Instance.CreateRoleModel(config.pRoleResID, view.tsfRolePoint, depth + DEPTH_BOSS_ROLE_ITEM);
        if (_roleItem) (_roleItem.Node.LocalScale, _roleItem.Node.LocalPosition) = (config.pRoleBossShowTimeScale, config.pRoleBossShowTimeOffset);
        var type = config.pMonsterTypeConfigVo;
        int haloResID = type.GetBossShowTimeFeetHaloResID(boss.pElementID);
        _effectFeetHaloUUID = BattleEffects.PlayResource(haloResID, view.tsfFeetHalo, depth + 1, type.pBossShowTimeFeetHaloScale);

        view.tsfRoleRoot.Box.AnchoredPosition = view.tsfTitleTop.Box.AnchoredPosition = view.tsfTitleDown.Box.AnchoredPosition = default;
        view.canvasGroupBg.Alpha = 1;
        view.animatorCtrl.Play("mtBossShowUIIn");
        BattleSounds.Play(BattleSounds.BossComes);
    }

    void RemoveFigure()
    {
        UIModelManager.Instance.RemoveRoleModel(_roleItem);
        _roleItem = null;
        BattleEffects.Stop(ref _effectFeetHaloUUID);
    }

    void OnAnimationEnd(AnimationType type)
    {
        if (type == AnimationType.PageOut) SlideOut();
        else if (type == AnimationType.PageIn && _state == E_State.playIn)
        {
            _state = E_State.playWaiting;
            if (_roleItem) _roleItem.PlayAttack();
        }
    }

    void SlideOut()
    {
        if (_state != E_State.playWaiting) return;
        _state = E_State.playOut;
        MTSystem.Instance.BossShowTimeDone();
        Tween.Sequence()
            .Append(view.tsfRoleRoot.Box.SlideTo(new Vector2(720, 0), _outTime, Ease.InCubic))
            .Join(view.tsfTitleTop.Box.SlideTo(new Vector2(0, 400), _outTime, Ease.InCubic))
            .Join(view.tsfTitleDown.Box.SlideTo(new Vector2(0, -400), _outTime, Ease.InCubic))
            .Join(view.canvasGroupBg.FadeTo(0, _outTime))
            .SetUnscaled().SetOwner(sceneNode).OnComplete(() =>
            {
                _state = E_State.none;
                TryShowTime();
            });
    }
}
