using System.Numerics;

namespace Yunfan.Game;

/// <summary>The player's experience bar, filling through every level that he gained. The chain waits for a new level's page.</summary>
public sealed class MTRetUIExpCtrl : MTRetUIBasicCtrl
{
    const float LAST_LEVEL_ANIM_TIME = 1, MIDDLE_LEVEL_ANIM_TIME = .5f;

    public Label _textLevel;
    public ProgressBarAnimation _progressExp;
    public TextDance _textAddExp;

    int _curLevel, _toLevel;
    float _toProgress;
    bool _isUpLevel;

    protected override void OnPrepare()
    {
        var player = UserDataModel.Instance;
        int gained = (int)Math.Min(pResult.pExp, int.MaxValue), exp = player.Exp;
        _toLevel = player.Level;
        player.GetLevelExpByOffset(_toLevel, exp, -gained, out int expMax, out _curLevel, out int formerExp, out int formerExpMax);
        // Experience piles up beyond a full bar until the player asks for his next level. That must not look like a level gained.
        if (exp >= gained) (_curLevel, formerExp, formerExpMax) = (_toLevel, exp - gained, expMax);
        (_toProgress, _isUpLevel) = (Share(exp, expMax), false);
        _textLevel.Text = $"{_curLevel}";
        _textAddExp.Init(0);
        _progressExp.SetPercentage(Share(formerExp, formerExpMax));

        static float Share(int part, int whole) => whole < 1 ? 0 : (float)part / whole;
    }

    protected override void OnBegin()
    {
        _textAddExp.SetNum(pResult.pExp, (_toLevel - _curLevel) * MIDDLE_LEVEL_ANIM_TIME + LAST_LEVEL_ANIM_TIME);
        TryDoExpProgress();
    }

    void TryDoExpProgress()
    {
        bool isLastLevel = _curLevel >= _toLevel;
        _progressExp.endCallback = isLastLevel ? OnFilled : PlayLevelUp;
        _progressExp.SetPercentage(isLastLevel ? _toProgress : 1, isLastLevel ? LAST_LEVEL_ANIM_TIME : MIDDLE_LEVEL_ANIM_TIME);
    }

    void PlayLevelUp()
    {
        var level = _textLevel.Node;
        _textLevel.Text = $"{++_curLevel}";
        level.KillTweens();
        Tween.Sequence().Append(level.ScaleTo(2, .1f)).Append(level.ScaleTo(Vector3.One, .3f)).SetOwner(level);
        _progressExp.SetPercentage(0);
        TryDoExpProgress();
    }

    void OnFilled()
    {
        _isUpLevel = UserDataModel.Instance.isOpenCityUpLevelPage;
        if (_isUpLevel) EventManager.TriggerEvent(EventName.EVENT_CITY_EXP_GET_COMPLETE);
        else OnAnimEnd();
    }

    protected override void OnFrame()
    {
        if (!_isUpLevel || UIManager.Instance.isOpenPage(nameof(CityLevelUpUINew))) return;
        _isUpLevel = false;
        OnAnimEnd();
    }
}
