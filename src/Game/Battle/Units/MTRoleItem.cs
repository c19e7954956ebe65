namespace Yunfan.Game;

/// <summary>
/// The moving figure of a hero or monster, in battles and on pages. It idles; short clips play on top of that, and death over
/// everything. <see cref="UIModelManager"/> lends it out and keeps it moving.
/// </summary>
public sealed class MTRoleItem : Component
{
    const int OrdinaryPriority = 0, ANIM_PRIORITY_DIE = 1, AtRest = -1;
    const string ANIM_NAME_IDLE = "idle", ANIM_NAME_HITTED = "hit", ANIM_NAME_DIE = "die", ANIM_NAME_ATTACK = "attack",
        ANIM_NAME_SHOWTIME = "chuchang";

    const float FlashTime = .18f, FlashStrength = .6f;

    readonly SeqPriorityHelper _seqHelper = new();
    readonly Material _flash = new();
    List<Graphic> pieces = [];
    Animator _animator;
    Node _tsfEffectParent;
    SortingGroup _sortingGroup;
    bool _willPause, _isGray;
    float _flashLeft;

    /// <summary>A death that was to end has ended.</summary>
    public Action onDead;

    public int pResID { get; private set; }
    public int pSortingOrder { get; private set; } = AtRest;
    public E_RoleAnimID pPlayingRoleAnimID { get; private set; } = E_RoleAnimID.idle;
    public bool pIsInPool { get; set; }

    public void Init(int resID)
    {
        pResID = resID;
        var body = Node.FindDeep("SceneNode");
        _animator = body?.Get<Animator>();
        _tsfEffectParent = body?.Find("effectParent") ?? Node;
        _sortingGroup = Node.GetOrAdd<SortingGroup>();
        pieces = Node.GetAllInChildren<Graphic>(inactive: true);
        ShowFlash(0);
    }

    /// <summary>Shows the figure idling, at this place in the order of drawing.</summary>
    public void SetData(int sortingOrder)
    {
        SetAnimEnable(true);
        _sortingGroup.SortingOrder = pSortingOrder = sortingOrder;
        _seqHelper.Clear();
        _seqHelper.AddSeq(OrdinaryPriority, 0, -1, on => Play(on, E_RoleAnimID.idle, ANIM_NAME_IDLE));
    }

    public void OnTick(float deltaTime, float time)
    {
        if (_flashLeft > 0) ShowFlash(_flashLeft - deltaTime);
        _seqHelper.OnTick(deltaTime, time);
    }

    /// <summary>Back to rest, before the figure is given back.</summary>
    public void Clear()
    {
        onDead = null;
        _seqHelper.Clear();
        (pSortingOrder, _willPause, _isGray) = (AtRest, false, false);
        ShowFlash(0);
        Play(true, E_RoleAnimID.idle, ANIM_NAME_IDLE);
        SetAnimEnable(false);
        SetColor(Color.White);
    }

    // ---- Clips ----

    void Play(bool on, E_RoleAnimID id, string clip)
    {
        if (!on || !_animator) return;
        pPlayingRoleAnimID = id;
        _animator.Speed = 1;
        _animator.Play(clip);
    }

    void Queue(E_RoleAnimID id, string clip) => _seqHelper.AddSeq(OrdinaryPriority, 0, LengthOf(clip), on => Play(on, id, clip));

    float LengthOf(string clip) => _animator ? _animator.LengthOf(clip) : 0;

    public void PlayHitted()
    {
        Queue(E_RoleAnimID.hit, ANIM_NAME_HITTED);
        Flash();
    }

    /// <summary>Jumps for joy until it gets new data.</summary>
    public void PlayCheer()
    {
        _seqHelper.Clear();
        _seqHelper.AddSeq(OrdinaryPriority, 0, -1, on => Play(on, E_RoleAnimID.idle, "cheer"));
    }

    public void PlayAttack() => Queue(E_RoleAnimID.attack, ANIM_NAME_ATTACK);
    public void PlayShowTime() => Queue(E_RoleAnimID.showTime, ANIM_NAME_SHOWTIME);

    /// <summary>Dies, and stays so when it is without end; paused it holds the first pose. Answers how long it takes.</summary>
    public float PlayDead(bool withoutEnd = false, bool pause = false)
    {
        _willPause = pause;
        float length = LengthOf(ANIM_NAME_DIE);
        _seqHelper.AddSeq(ANIM_PRIORITY_DIE, 0, withoutEnd ? -1 : length, on =>
        {
            Play(on, E_RoleAnimID.dead, ANIM_NAME_DIE);
            if (on && _animator && _willPause) _animator.Speed = 0;
            if (!on || !_animator) onDead?.Invoke();
        });
        return length;
    }

    public void SetAnimEnable(bool on)
    {
        if (_animator) _animator.Enabled = on;
    }

    // ---- Looks ----

    public void SetColor(Color color)
    {
        foreach (var piece in pieces)
            if (piece && piece.Node.Name != "shadow") piece.Color = color;
    }

    public void SetGrayMat(bool gray, int sortingOrder)
    {
        _isGray = gray;
        ShowFlash(0);
        SetData(sortingOrder);
    }

    /// <summary>Turns white for a moment.</summary>
    public void Flash() => ShowFlash(_isGray ? 0 : FlashTime);

    void ShowFlash(float secondsLeft)
    {
        _flashLeft = secondsLeft;
        _flash.Flash = Color.White.Alpha(secondsLeft / FlashTime * FlashStrength);
        var figures = UIModelManager.Instance;
        var material = secondsLeft > 0 ? _flash : _isGray ? figures.GetGrayMat() : figures.GetDefaultMat();
        foreach (var piece in pieces)
            if (piece && piece.Node.Name != "shadow") piece.Material = material;
    }

    /// <summary>Where an effect hangs on the figure: the first of these points that it has, or its middle.</summary>
    public Node GetValidEffectPoint(params ReadOnlySpan<string> names)
    {
        foreach (var name in names)
            if (_tsfEffectParent.Find(name) is { } point) return point;
        return _tsfEffectParent;
    }
}
