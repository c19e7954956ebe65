using System.Numerics;

namespace Yunfan.Game;

public class MTCellItemView : UIViewBase
{
    /// <summary>Answers the finger and the landing, whatever the clip below it does.</summary>
    public Node tsfLift;
    public Animator animator;
    public AnimationDelegate animationDelegate, animationDelegateDance;
    public Image imgIcon, imgSwitch, imgDance;
}

/// <summary>One gem on a board. This file holds its look; others its effects, its motion and its answers to the player.</summary>
public sealed partial class MTCellItem : Component
{
    const string IdleClip = "mtItem_idle";

    readonly ImageHelper _imgMainHelper = new();
    MTCellItemView view;
    MTMatchMgr board;
    MTGridItem _dstGrid;
    MTCellInfo _data;

    /// <summary>What the gem becomes when it has turned half way round.</summary>
    MTCellInfo? _willData;

    static MTMgr Mgr => MTMgr.Instance;
    static MTBasicConfigVo Basic => MTConfig.Instance.pBasicConfig;

    MTElementConfigVo Element => MTConfig.Instance.GetElementConfig(_data.pElementID, true);
    int Kind => (int)_data.pSpecialType;

    public static Sprite IconOf(MTCellInfo gem) => SpriteManager.GetMatchThreeIcon($"e_{(int)gem.pSpecialType}_{gem.pElementID}");

    public MTCellInfo GetData() => _data;
    public int GetElementID() => _data.pElementID;
    public E_Stone_Effect GetSpecialType() => _data.pSpecialType;

    /// <summary>The cell on which it lies or to which it moves; null for a gem that is leaving.</summary>
    public MTGridItem GetDstGrid() => _dstGrid;

    public void SetDstGrid(MTGridItem cell)
    {
        _dstGrid = cell;
        cell?.SetHasCellItem(this);
    }

    // ---- Life ----

    internal void Init(MTMatchMgr owner, MTCellInfo data, MTGridItem cell)
    {
        if (view == null) Bind();
        board = owner;
        view.imgSwitch.Node.Active = view.imgDance.Node.Active = false;
        ListenToPlayer(!board.pPlateSideEnemy);
        SetDstGrid(cell);
        PutOnCell();
        TestRefreshData(data);
    }

    void Bind()
    {
        view = Node.View<MTCellItemView>();
        _imgMainHelper.SetData(view.imgIcon);
        view.animationDelegate.animationDelegateEnum = OnAnimationEnd;
        view.animationDelegateDance.animationDelegateEnum = _ => view.imgDance.Node.Active = false;
    }

    /// <summary>Takes the gem off the board at once.</summary>
    public void Release()
    {
        (_dstGrid, _willData) = (null, null);
        StopMotion();
        RemoveEffects();
        board.pCellMgr.OnReleased(this);
    }

    // ---- Look ----

    /// <summary>Makes it another gem, at once or by turning round.</summary>
    public void TestRefreshData(MTCellInfo data, bool playSwitchAnim = false)
    {
        if (playSwitchAnim && Element != null)
        {
            _willData = data;
            view.animator.Play("mtItem_rotation");
            Node.SetLast();
            return;
        }
        (_data, _willData) = (data, null);
        if (Element == null)
        {
            BattleLog.Error("cellItem设置数据失败，未找到宝石颜色【{0}】的配置", data.pElementID);
            return;
        }
        PlayIdleAnim();
        UpdateUI(announceEnchantment: false);
    }

    void OnAnimationEnd(AnimationDelegate.AnimationType moment)
    {
        if (_willData is not { } next) return;
        if (moment == AnimationDelegate.AnimationType.PageMiddle)
        {
            _data = next;
            UpdateUI();
        }
        else if (moment == AnimationDelegate.AnimationType.PageOut) TestRefreshData(next);
    }

    /// <param name="announceEnchantment">An enchantment that is new on the gem comes with an effect of its own.</param>
    public void UpdateUI(bool announceEnchantment = true)
    {
        if (Element?.pTableData is not { } row) return;
        _imgMainHelper.SetSprite(IconOf(_data));
        _imgMainHelper.SetMatByResID(_data.pSpecialType == E_Stone_Effect.TypeVrille ? row.spVrilleFlipbookResID : 0);
        KeepEffect(ref _stickEffectUUID, row.GetEffectStickResID(Kind), Basic.pSortingOrderInfo.pElementStick);
        UpdateEnchantments(announceEnchantment);
    }

    /// <summary>Shows what a skill that is being aimed would do: take the gem, or give it another colour.</summary>
    public void SetSelect(E_CellSelectEffectType effect)
    {
        const int OutlineOrder = 2;
        // The table has one outline for plain gems and one for special gems.
        int outline = effect == E_CellSelectEffectType.selectOutline ? Element?.pTableData.GetEffectSelectResID(Math.Min(Kind, 1)) ?? 0 : 0;
        KeepEffect(ref _selectEffectUUID, outline, OutlineOrder);

        bool previews = effect is >= E_CellSelectEffectType.switchColor_BEGIN and < E_CellSelectEffectType.switchColor_END;
        if (previews) view.imgSwitch.Sprite = IconOf(_data with { pElementID = effect - E_CellSelectEffectType.selectOutline });
        if (previews == view.imgSwitch.Node.Active) return;
        view.imgSwitch.Node.Active = previews;
        if (previews) view.animator.Play("mtItem_alpha");
        else PlayIdleAnim();
    }

    public void PlayIdleAnim() => view.animator.Play(StrParser.ParseStr(Element?.pTableData.GetAnimIdle(Kind), IdleClip));

    /// <summary>A special gem is about to go off.</summary>
    public void PlayUseAnim()
    {
        Node.SetLast();
        if (Element?.pTableData.GetAnimUse(Kind) is { Length: > 0 } clip) view.animator.Play(clip);
    }

    public void DoUseEffect()
    {
        int resID = Element?.GetEffectUseResID(_data.pSpecialType) ?? 0;
        board.PlayEffect(resID, _dstGrid.GetPos(), board.BasicOrder + Basic.pSortingOrderInfo.pBombBasic);
    }

    /// <summary>A bright copy of the gem swells and fades.</summary>
    public void PlaySPDance()
    {
        view.imgDance.Sprite = IconOf(_data);
        view.imgDance.Node.Active = false;
        view.imgDance.Node.Active = true;
    }

    // ---- Places ----

    Vector3 PlaceOf(MTGridItem cell) => board.pArea.GetGemPlace(cell.GetPos());

    internal bool IsOnCell() => Vector3.DistanceSquared(Node.LocalPosition, PlaceOf(_dstGrid)) < 1;

    internal void PutOnCell()
    {
        _seqMove?.Kill();
        Node.LocalPosition = PlaceOf(_dstGrid);
    }
}
