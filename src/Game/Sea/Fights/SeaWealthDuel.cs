namespace Yunfan.Game;

/// <summary>Both sides pay against each other until one has nothing left; the other fights the stronger for it. Hidden when both are poor.</summary>
public sealed class SeaWealthDuel : Component
{
    const float DuelTime = 2;

    public SeaWealthSide hero, enemy;
    public Node objVSMoneyTitle, objVMInfoPanel;
    public Label textVMOutcome;

    public void SetData(long selfMoney, long enemyMoney)
    {
        this.KillTweens();
        (Node.Active, objVMInfoPanel.Active) = (selfMoney > 0 || enemyMoney > 0, false);
        if (!Node.Active) return;
        hero.SetData(selfMoney, enemyMoney);
        enemy.SetData(enemyMoney, selfMoney);
        textVMOutcome.Text = selfMoney == enemyMoney ? "势均力敌"
            : selfMoney > enemyMoney ? "财大气粗，<color=gainLight>我方伤害提升</color>" : "财力不济，<color=lossLight>敌方伤害提升</color>";
    }

    public void Play(Action decided) => Tween.To(static () => 0f, Pay, 1, DuelTime, Ease.OutSine).SetOwner(this).OnComplete(() =>
    {
        hero.End();
        enemy.End();
        decided();
    });

    void Pay(float part)
    {
        hero.Pay(part);
        enemy.Pay(part);
    }

    public void ShowOutcome() => objVMInfoPanel.Active = true;
}

/// <summary>One side's wealth: a number and a bar.</summary>
public sealed class SeaWealthSide : Component
{
    const float VICTORY_MIN_PROGRESS = .3f, LOSER_FADE_TIME = .33f, LoserAlpha = .4f;

    public ProgressBar progress;
    public PicTextCtrl remainMoney;
    public CanvasGroup canvasGroup;
    /// <summary>The crown and its shine.</summary>
    public Node objVictory;

    long _money, _kept;

    public float pDstProgress => _kept == 0 ? 0 : Math.Clamp((float)_kept / _money, VICTORY_MIN_PROGRESS, 1);

    public void SetData(long money, long otherMoney)
    {
        (_money, _kept) = (money, Math.Max(0, money - otherMoney));
        canvasGroup.KillTweens();
        (canvasGroup.Alpha, objVictory.Active) = (1, false);
        Pay(0);
    }

    public void Pay(float part)
    {
        remainMoney.SetData(_kept + (long)((_money - _kept) * (1.0 - part)));
        progress.SetPercentage(float.Lerp(1, pDstProgress, part));
    }

    public void End()
    {
        objVictory.Active = _kept > 0;
        if (_kept == 0) canvasGroup.FadeTo(LoserAlpha, LOSER_FADE_TIME);
    }
}
