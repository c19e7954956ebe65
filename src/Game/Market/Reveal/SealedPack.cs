namespace Yunfan.Game;

/// <summary>The pack of a draw. It floats until a finger comes in from its side; then the tear follows the finger.</summary>
public sealed class SealedPack : Component
{
    const int TearSound = 74, BurstSound = 69;

    /// <summary>What its clips' names begin with: "OneDraw" or "TenDraw".</summary>
    public string clips = "";

    public Animator animator;
    public TouchArea touchArea;
    public Image bigBag_full, bigBag_split_body, bigBag_split_side1, bigBag_split_side2;

    /// <summary>The area that the finger slides on, and the hand that shows how.</summary>
    public Node slideArea, hint;

    public Node effectStandard, effectBomb;

    /// <summary>Hears that the tear is complete.</summary>
    public Action Torn;

    bool isTearable;

    public bool IsTearing { get; private set; }

    /// <summary>Shows it whole and untouchable, in the wrapping with this number.</summary>
    public void Seal(int packId, int trailOrder)
    {
        bigBag_full.Sprite = SpriteManager.GetMarketTenCardIcon(packId, nameof(bigBag_full));
        bigBag_split_body.Sprite = SpriteManager.GetMarketTenCardIcon(packId, nameof(bigBag_split_body));
        bigBag_split_side1.Sprite = bigBag_split_side2.Sprite = SpriteManager.GetMarketTenCardIcon(packId, nameof(bigBag_split_side1));
        touchArea.Init(trailOrder);
        touchArea.SetCallback(OnTouchBegin, OnTouchSlippery);
        isTearable = IsTearing = hint.Active = effectBomb.Active = false;
        Node.Active = slideArea.Active = effectStandard.Active = true;
    }

    public void AllowTearing() => isTearable = hint.Active = true;

    public void Float()
    {
        IsTearing = false;
        AllowTearing();
        Play(clips + "ReadyLoop");
    }

    public void Play(string clip, float speed = 1, float from = 0)
    {
        animator.Speed = speed;
        animator.Play(clip, from);
    }

    /// <summary>Where a page has covered the pack in the middle of a tear, nobody has heard of the finger's end.</summary>
    protected override void OnActivated()
    {
        if (IsTearing) Float();
    }

    /// <summary>The pack is open: its light bursts, and it takes no more touches.</summary>
    public void Burst()
    {
        isTearable = IsTearing = hint.Active = slideArea.Active = effectStandard.Active = false;
        effectBomb.Active = false;
        effectBomb.Active = true;
        AudioManager.Instance.PlaySound(BurstSound);
    }

    void OnTouchBegin(bool begins)
    {
        if (begins && isTearable)
        {
            IsTearing = true;
            hint.Active = false;
            AudioManager.Instance.PlaySound(TearSound);
            Play(clips + "Tear", speed: 0);
        }
        else if (!begins && IsTearing) Float();
    }

    void OnTouchSlippery(float progress)
    {
        if (!IsTearing) return;
        if (progress < 1) Play(clips + "Tear", speed: 0, from: progress);
        else
        {
            Burst();
            Torn?.Invoke();
        }
    }
}
