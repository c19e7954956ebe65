namespace Yunfan.Game;

public class Battle_BOSSWarningUIView : UIViewBase
{
    public AnimationDelegate animDelegate;
    public Animator anim;
    public Node tsfRoleItem, oldBossImg;
}

/// <param name="pDontAutoClose">The warning stays until the battle begins.</param>
public readonly record struct Battle_BOSSWarning_UIParam(int pMonsterID, bool pDontAutoClose);

/// <summary>The alarm before a chapter boss's battle.</summary>
public class Battle_BOSSWarning_UI : UIPageRelateView<Battle_BOSSWarningUIView>
{
    const int DEPTH_ROLE_ITEM = 2;
    const float MAX_ESCAPE_TIME = 10;

    Battle_BOSSWarning_UIParam _param;
    MTRoleItem _roleItem;
    Tween _escapeTimer;

    public override void OnShow(object[] args)
    {
        _param = args.Arg<Battle_BOSSWarning_UIParam>(0);
        UIModelManager.Instance.RemoveRoleModel(_roleItem);
        var monster = TableDataManager.GetById<TableMTMonster>(_param.pMonsterID, false);
        _roleItem = monster == null ? null : UIModelManager.Instance.CreateRoleModel(monster.roleResID, view.tsfRoleItem, depth + DEPTH_ROLE_ITEM);
        view.oldBossImg.Active = !_roleItem;

        view.animDelegate.animationDelegateEnum = OnAnimationEnd;
        view.anim.Play("mtBossWarning");
        _escapeTimer?.Kill();
        _escapeTimer = Tween.Call(MAX_ESCAPE_TIME, OnEscape, unscaled: true);
        BattleSounds.Play(BattleSounds.BossComes);
    }

    public override void OnClose()
    {
        _escapeTimer?.Kill();
        UIModelManager.Instance.RemoveRoleModel(_roleItem);
        EventManager.TriggerEvent(EventName.EVENT_BATTLE_BOSS_WARNING_UI_CLOSE);
    }

    void OnAnimationEnd(AnimationDelegate.AnimationType type)
    {
        if (type == AnimationDelegate.AnimationType.PageOut) OnEscape();
    }

    void OnEscape()
    {
        if (!_param.pDontAutoClose) UIManager.Instance.ClosePage(ID);
    }
}
