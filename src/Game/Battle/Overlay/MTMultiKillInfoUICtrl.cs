using static Yunfan.Game.AnimationDelegate;

namespace Yunfan.Game;

/// <summary>The banner of a hero whose skill has beaten monsters. A further kill renews it; one that comes while it leaves waits for that.</summary>
public sealed class MTMultiKillInfoUICtrl : Component
{
    enum E_Stage { none, animIn, loop, animOut }

    public Node _tsfRoleParent, _tsfFront;
    public Animator _animatorLongTime, _animatorFlash;
    public AnimationDelegate _animationDelegateLongTime, _animationDelegateFlash;
    public Label _textDesc1, _textDesc2;

    (MTMonsterConfigVo Killer, int Kills) _waiting;
    MTRoleItem _roleItem;
    E_Stage _stage;
    bool _flashAnimIn;
    int _runningSoundID;

    public bool IsRunning() => _stage != E_Stage.none;

    protected override void OnCreated()
    {
        _animationDelegateLongTime.animationDelegateEnum = OnLongTimeAnimationEnd;
        _animationDelegateFlash.animationDelegateEnum = OnFlashAnimationEnd;
    }

    protected override void OnDeactivated() => Clear();

    public void Clear()
    {
        (_waiting, _stage, _runningSoundID) = (default, E_Stage.none, 0);
        _animatorLongTime.Node.Active = false;
        UIModelManager.Instance.RemoveRoleModel(_roleItem);
        _roleItem = null;
    }

    /// <param name="monsterID">Whose figure and name it shows. Heroes have a monster row under their own id.</param>
    public void AppendMultiKillInfo(int monsterID, int killCount)
    {
        if (MTConfig.Instance.FindMonsterConfig(monsterID) is { } killer) _waiting = (killer, killCount);
        else BattleLog.Error($"[三消] 未找到怪物【{monsterID}】");
        TryPopInfo();
    }

    void TryPopInfo()
    {
        if (_waiting.Killer == null || _stage == E_Stage.animOut) return;
        if (_stage == E_Stage.none) Enter(E_Stage.animIn, "mtMultiKillLongTimeIn");
        SetInfo(_waiting.Killer, _waiting.Kills);
        (_waiting, _flashAnimIn) = (default, true);
        _animatorFlash.Play("mtMultiKillFlashIn");
    }

    void SetInfo(MTMonsterConfigVo killer, int kills)
    {
        var orders = MTConfig.Instance.pBasicConfig.pSortingOrderInfo;
        int basicOrder = MTMgr.Instance.pBasicSortingOrder;
        _tsfFront.SortAt(basicOrder + orders.pMultiKillBasic);
        UIModelManager.Instance.RemoveRoleModel(_roleItem);
        _roleItem = UIModelManager.Instance.CreateRoleModel(killer.pRoleResID, _tsfRoleParent, basicOrder + orders.pMultiKillRole);
        if (_roleItem) _roleItem.Node.LocalScale = killer.pRoleMultiKillTimeScale;

        var row = MTConfig.Instance.GetMultiKill(kills);
        _textDesc1.Text = string.Format(row.hintDesc1, killer.pMonsterName, kills);
        _textDesc2.Text = string.Format(row.hintDesc2, killer.pMonsterName, kills);
        // Stopping a sound takes effect in the next frame, and would end the same sound that starts now.
        if (_runningSoundID > 0 && _runningSoundID != row.soundResID) AudioManager.Instance.StopSound(_runningSoundID);
        BattleSounds.Play(_runningSoundID = row.soundResID);
    }

    void Enter(E_Stage stage, string clip)
    {
        _stage = stage;
        _animatorLongTime.Node.Active = true;
        _animatorLongTime.Play(clip);
    }

    /// <summary>Another banner needs its place.</summary>
    public void MakeWay()
    {
        if (_stage is E_Stage.animIn or E_Stage.loop) Leave();
    }

    void Leave() => Enter(E_Stage.animOut, "mtMultiKillLongTimeOut");

    void OnLongTimeAnimationEnd(AnimationType type)
    {
        if (type == AnimationType.PageIn)
        {
            if (_flashAnimIn) Enter(E_Stage.loop, "mtMultiKillLongTimeLoop");
            else Leave();
        }
        else if (type == AnimationType.PageOut)
        {
            (_stage, _animatorLongTime.Node.Active) = (E_Stage.none, false);
            TryPopInfo();
        }
    }

    void OnFlashAnimationEnd(AnimationType type)
    {
        _flashAnimIn = false;
        if (_stage == E_Stage.loop) Leave();
    }
}
