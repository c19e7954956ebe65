using System.Numerics;

namespace Yunfan.Game;

public class CollectFragementView : UIViewBase
{
    public ButtonScaler btn_close, btn_GetMore, btn_Get, btn_Put, btn_LeftArrow, btn_RightArrow;
    public ExpandTipsCircularScrollView ChipScrollist, ItemsScrollist;
    public Node RedPoint, UI_haidaopintu;
}

/// <summary>The jigsaw: the picture with the pieces that are in, and below it the chips in the bag.</summary>
public class CollectFragement : UIPageRelateView<CollectFragementView>
{
    const int FirstChip = 300001, ChipsInSight = 4;
    const float timer = .4f, Pulse = 1.08f;

    List<int> newPutChipLis = [];
    int index, asking;
    Tween _seq;

    static CollectChipModel Model => CollectChipModel.Instance;
    static List<TableCollectFragement> Chips => CollectChipModel.Chips;

    public override void OnShow(object[] args)
    {
        CloseBy(view.btn_close);
        view.btn_GetMore.onClick = () => AccessUI.Open(FirstChip);
        view.btn_Get.onClick = OnGetClick;
        view.btn_Put.onClick = OnPutClick;
        view.btn_LeftArrow.onClick = () => TurnTo(index - 1);
        view.btn_RightArrow.onClick = () => TurnTo(index + 1);
        view.ChipScrollist.Init((cell, position) =>
            cell.View<ChipItemBig>().SetData(position, Model.GetIsPutByIndex(position), newPutChipLis.IndexOf(position)));
        view.ItemsScrollist.Init((cell, position) => cell.View<ChipItemSmall>().SetData(Chips[position - 1], asking == position, () => Ask(0)),
            (_, position) => Ask(position));
        view.ItemsScrollist.onScrolled = StandAt;
        Draw();
        TurnTo(index);
        Listen(EventName.EVENT_UPDATE_CHIP_PUT, UpdateChipPut);
        Listen(EventName.EVENT_CHARACTER_BAG, _ => ShowBag());      // a neighbour takes the chip that he was offered
    }

    public override void OnClose() => _seq?.Kill();

    void Draw()
    {
        _seq?.Kill();
        view.ChipScrollist.ShowList(Chips.Count);
        ShowBag();
        view.UI_haidaopintu.Active = false;
        view.RedPoint.Active = view.btn_Get.Available = Model.isCanGetReward();
        var button = view.btn_Get.Node;
        button.KillTweens();
        button.LocalScale = Vector3.One;
        if (Model.isCanGetReward()) button.ScaleTo(Pulse, timer).SetLoops(-1, LoopKind.Yoyo);
    }

    void ShowBag()
    {
        view.ItemsScrollist.ShowList(Chips.Count, false);
        view.btn_Put.Available = HasChipToPut;
    }

    void UpdateChipPut()
    {
        newPutChipLis = Model.GetNewPutChipLis();
        Draw();
        if (newPutChipLis.Count > 0 && Model.isCanGetReward())
            _seq = Tween.Call(newPutChipLis.Count * ChipItemBig.timer, () => view.UI_haidaopintu.Active = true);
    }

    void TurnTo(int first)
    {
        StandAt(first);
        view.ItemsScrollist.JumpToIndex(index, timer);
    }

    void StandAt(int first)
    {
        index = Math.Clamp(first, 0, Chips.Count - ChipsInSight);
        (view.btn_LeftArrow.Node.Active, view.btn_RightArrow.Node.Active) = (index > 0, index < Chips.Count - ChipsInSight);
    }

    /// <summary>Offers to call for this chip, if the player has none of it; 0 for no chip.</summary>
    void Ask(int position)
    {
        asking = position;
        view.ItemsScrollist.UpdateList();
    }

    static void OnGetClick()
    {
        if (Model.isCanGetReward()) CollectChipSystem.Instance.GetPutReward();
        else TipsUIManager.Instance.Show("集齐所有碎片才可领取礼包");
    }

    static bool HasChipToPut => Chips.Exists(static chip => !Model.GetIsPutByIndex(chip.id) && BagConfig.Instance.GetItemNum(chip.ItemID) > 0);

    static void OnPutClick()
    {
        if (HasChipToPut) CollectChipSystem.Instance.SendOneKeyPut();
        else TipsUIManager.Instance.Show("当前没有可放入碎片");
    }
}

/// <summary>A piece of the picture. New ones drop into their places one after another.</summary>
public class ChipItemBig : UIViewBase
{
    public const float timer = .1f;
    const float MissingAlpha = .35f;

    public Image Icon;
    public Label indexTex;

    /// <summary>The turn is the piece's place among those just put in, -1 if it is none of them.</summary>
    public void SetData(int position, bool isPut, int turn)
    {
        indexTex.Text = isPut ? "" : $"{position}";
        Icon.Sprite = SpriteManager.GetCollectFragementIcon(position);
        UIGray.SetGray(Icon.Node, !isPut);
        Icon.KillTweens();
        Icon.Node.KillTweens();
        Icon.Node.LocalScale = new(turn < 0 ? 1 : 2);
        Icon.Color = Color.White.Alpha(turn >= 0 ? 0 : isPut ? 1 : MissingAlpha);
        if (turn < 0) return;
        Icon.Node.ScaleTo(1, timer).SetDelay(turn * timer);
        Icon.FadeTo(1, timer).SetDelay(turn * timer);
    }
}

/// <summary>A chip in the bag. A tap on one that is missing brings the button that calls for it.</summary>
public class ChipItemSmall : UIViewBase
{
    const int HelpInterval = 300;

    public Image Icon;
    public Label IndexTex, Num;
    public ButtonScaler HelpBar;

    public void SetData(TableCollectFragement chip, bool isAsking, Action asked)
    {
        long owned = BagConfig.Instance.GetItemNum(chip.ItemID);
        Icon.Sprite = SpriteManager.GetCollectFragementIcon(chip.id);
        UIGray.SetGray(Icon.Node, owned < 1);
        (IndexTex.Text, Num.Text) = ($"{chip.id}号", $"{owned}");
        HelpBar.Node.Active = isAsking && owned < 1;
        HelpBar.onClick = () =>
        {
            asked();
            if (GlobalModel.Instance.CurrentTimeSec - CollectChipModel.Instance._requestHelpTime < HelpInterval)
                TipsUIManager.Instance.Show("求助时间间隔不能小于五分钟");
            else CollectChipSystem.Instance.RequestHelp(chip.ItemID);
        };
    }
}
