namespace Yunfan.Game;

public class ChatChipView : UIViewBase
{
    public Image icon;
    public Label Index, TipTop, TipBotttom;
    public ButtonScaler btnCancel, btnAgree, btnRefuse;
    public Node bg1, bg2;
}

/// <summary>The card of a chip trade in a private conversation. It asks for the trade's state and follows it.</summary>
public sealed class ChatChipCtrl : PageWidget<ChatChipView>
{
    const PUZZLE_STATE None = PUZZLE_STATE.SwapStateNone, Agree = PUZZLE_STATE.SwapStateAgree, NoAgree = PUZZLE_STATE.SwapStateNoAgree,
        Cancelled = PUZZLE_STATE.SwapStateCancle, Overtime = PUZZLE_STATE.SwapStateOvertime;
    const string Done = "交易成功", Failed = "交易失败", Waiting = "等待交易";

    ChatInfoVo vo;
    PuzzleTradeInfoVo _PuzzleData;

    protected override void OnCreated() => listeners.On(EventName.EVENT_UPDATE_CHIP_PUZZLE_DATA, UpdateData);

    public void SetData(ChatInfoVo line)
    {
        if (line == vo) return;
        (vo, _PuzzleData) = (line, null);
        view.icon.Sprite = SpriteManager.GetCollectFragementIcon(line.chip.id);
        view.Index.Text = $"{line.chip.id}号";
        view.btnCancel.onClick = () => Answer(CollectChipSystem.Instance.RequestCancelPuzzle);
        view.btnAgree.onClick = () => Answer(other => CollectChipSystem.Instance.RequestAgreeItem(true, other));
        view.btnRefuse.onClick = () => Answer(other => CollectChipSystem.Instance.RequestAgreeItem(false, other));
        Show(("", ""));
        CollectChipSystem.Instance.RequestTradenfo(line.puzzleObjId);
    }

    void UpdateData(PuzzleTradeInfoVo trade)
    {
        if (trade.puzzle_obj_id != vo?.puzzleObjId) return;
        _PuzzleData = trade;
        var speaker = trade._TradeDataLis.LastOrDefault(party => party.CharId == vo.charId);
        var other = trade._TradeDataLis.LastOrDefault(party => party.CharId != vo.charId);
        Show(Words(speaker?.State, other?.State, vo.IsSelf));
    }

    /// <summary>What the card says for the states of the line's speaker and of the other party; null while it offers its buttons.</summary>
    public static (string State, string Outcome)? Words(PUZZLE_STATE? speaker, PUZZLE_STATE? other, bool isOwn) => (speaker, other) switch
    {
        (Agree, Agree) => ("", Done),
        (null or Overtime, _) or (_, null or Overtime) => ("已超时", Failed),
        (None, Agree) when !isOwn => null,
        (_, Cancelled) when isOwn || speaker != Cancelled => ("对方已撤销", Failed),
        (Cancelled, _) => ("已撤销", Failed),
        (NoAgree, _) => (isOwn ? "对方已拒绝" : "已拒绝", Failed),
        (_, NoAgree) => (isOwn ? "已拒绝" : "对方已拒绝", Failed),
        (Agree, _) => (isOwn ? "对方已同意" : "已同意", Waiting),
        _ => null,
    };

    void Show((string State, string Outcome)? words)
    {
        view.btnCancel.Node.Active = words == null && vo.IsSelf;
        view.btnAgree.Node.Active = view.btnRefuse.Node.Active = words == null && !vo.IsSelf;
        (view.TipTop.Text, view.TipBotttom.Text) = words ?? ("", "");
        view.bg2.Active = words?.Outcome is Done or Waiting;
        view.bg1.Active = !view.bg2.Active;
    }

    void Answer(Action<long> send)
    {
        if (_PuzzleData?._TradeDataLis.FirstOrDefault(party => party.CharId != UserDataModel.Instance.UID) is not { } other) return;
        if (other.State is Cancelled or Overtime) TipsUIManager.Instance.Show("该笔交易失效");
        else send(other.CharId);
    }
}

/// <summary>A chip in the chat's panel, with the button that offers it to the partner.</summary>
public class ChatChipItem : UIViewBase
{
    public Image Icon;
    public Label Index, Num;
    public ButtonScaler btnSend;

    public void SetData(TableCollectFragement chip, FriendInfoVo partner, Action beforeSending)
    {
        long owned = BagConfig.Instance.GetItemNum(chip.ItemID);
        Icon.Sprite = SpriteManager.GetCollectFragementIcon(chip.id);
        UIGray.SetGray(Icon.Node, owned < 1);
        (Index.Text, Num.Text) = ($"{chip.id}号", $"{owned}");
        btnSend.Available = owned > 0;
        btnSend.onClick = () =>
        {
            if (partner == null) TipsUIManager.Instance.ShowWordsById("40400109");
            else if (owned < 1) TipsUIManager.Instance.Show("碎片不足,无法交换");
            else
            {
                beforeSending();
                CollectChipSystem.Instance.SendExChangeItem(chip.ItemID, partner.charId);
            }
        };
    }
}
