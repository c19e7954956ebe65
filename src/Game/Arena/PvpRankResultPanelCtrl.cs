namespace Yunfan.Game;

/// <summary>The player's standing on the ladder after a battle: his points roll, and then his new grade and stars show.</summary>
public sealed class PvpRankResultPanelCtrl : Component
{
    const float RollTime = 1;

    public Label _textGrade;
    public MiscStars _stars;
    public TextDance _textExp;

    public bool pIsPlaying { get; private set; }

    public void Init(int gradeLevel, int starLevel, int exp)
    {
        _textGrade.Text = $"段位 {gradeLevel}";
        _stars.SetStar(starLevel);
        _textExp.Init(exp);
    }

    public void PlayAnim(int gradeLevel, int starLevel, int exp, Action onEnd)
    {
        pIsPlaying = true;
        _textExp.SetNum(exp, RollTime);
        Tween.Call(RollTime, () =>
        {
            pIsPlaying = false;
            Init(gradeLevel, starLevel, exp);
            onEnd();
        }).SetOwner(this);
    }
}
