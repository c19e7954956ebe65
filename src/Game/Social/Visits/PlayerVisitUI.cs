namespace Yunfan.Game;

public class PlayerVisitUIView : UIViewBase
{
    public ButtonScaler btn_Close, bg_return, btn_AllGet;
    public Label ByVisitNum, RemainNum, ProgressValue1, ProgressValue2, ProgressValue3;
    public ProgressStageCtrl ProgressStageCtrl1, ProgressStageCtrl2, ProgressStageCtrl3;
    public ProgressBar progressBar;
    public ExpandTipsCircularScrollView ItemScrollList;
    public Node img_empty;
}

/// <summary>The gifts that visitors have left, and the chests for the player's own visits.</summary>
public class PlayerVisitUI : UIPageRelateView<PlayerVisitUIView>
{
    List<VisitDataVo> _voLis = [];

    static PlayerVisitModel Model => PlayerVisitModel.Instance;
    static int CollectsLeft => VisitRules.CollectsADay - Model.GetGiftNum;

    public override void OnShow(object[] args)
    {
        CloseBy(view.btn_Close, view.bg_return);
        view.btn_AllGet.onClick = CollectAll;
        view.ItemScrollList.Init((cell, index) => cell.View<PlayerVisitItem>().SetData(_voLis[index - 1]));
        Draw();
        Listen(EventName.EVENT_UPDATE_VISIT_NEWDATA, Draw);
        Listen(EventName.EVENT_FRIEND_REDPOINT_UPDATE, Draw);
    }

    void Draw()
    {
        var chests = TableDataManager.GetAll<TablePlayerVisitProgress>();
        ProgressStageCtrl[] boxes = [view.ProgressStageCtrl1, view.ProgressStageCtrl2, view.ProgressStageCtrl3];
        foreach (var (chest, box, need) in chests.Zip(boxes, [view.ProgressValue1, view.ProgressValue2, view.ProgressValue3]))
        {
            need.Text = $"{chest.NeedNum}";
            box.SetData(Model.StageOf(chest));
            box._btnGet.onClick = () => PlayerVisitSystem.Instance.GetGiveNumGift(chest.id);
        }
        view.ByVisitNum.Text = $"{Model.GiveGiftNum}";
        view.progressBar.SetPercentage((float)Model.GiveGiftNum / chests[boxes.Length - 1].NeedNum);
        view.RemainNum.Text = CollectsLeft > 0 ? $"<color=#37566E>{CollectsLeft}/{VisitRules.CollectsADay}</color>"
            : $"<color=#FF1515>0</color><color=#37566E>/{VisitRules.CollectsADay}</color>";

        _voLis = Model.GetgetGiftLis();
        view.ItemScrollList.ShowList(_voLis.ConvertAll(static gift => gift.id));
        view.img_empty.Active = _voLis.Count == 0;
        view.btn_AllGet.Available = CollectsLeft > 0 && Model.GetgetGiftNotRewardNum() > 0;
    }

    void CollectAll()
    {
        if (CollectsLeft < 1) TipsUIManager.Instance.Show("今日可领次数已达上限");
        else if (Model.GetgetGiftNotRewardNum() == 0) TipsUIManager.Instance.Show("没有能领取的礼物");
        else PlayerVisitSystem.Instance.GetGiveGift(_voLis.Where(gift => !gift.isGetReward).Take(CollectsLeft).Select(gift => gift.id));
    }
}

/// <summary>The row of one received gift.</summary>
public class PlayerVisitItem : UIViewBase
{
    public HeadCtrlNew headCtrl;
    public Label name, TaskTitle, TimeTip;
    public ButtonScaler HeadBtn, btnGet, btnAddFriend;
    public Node Tag_Friend, imgYlq, ApplyState;

    public void SetData(VisitDataVo gift)
    {
        headCtrl.SetData(gift.other.HeadBoxId, gift.other.HeadId);
        name.Text = gift.other.Name;
        TaskTitle.Text = TableDataManager.GetById<TableTaskTitleLevel>((int)gift.other.PlayerTitle)?.LevelName;
        TimeTip.Text = Utils.NormalizeTimpstamp0(gift.time, "yyyy/M/d H:mm:ss");
        HeadBtn.onClick = () => OtherPlayerInfoUI.Open(gift.char_id);
        btnGet.onClick = () => PlayerVisitSystem.Instance.GetGiveGift(gift.id);
        btnAddFriend.onClick = () => FriendSystem.Instance.TryInvite(gift.char_id);

        bool isFriend = FriendModel.Instance.IsHaveFriend(gift.char_id), isApplied = FriendModel.Instance.chardIdLis.Contains(gift.char_id);
        bool isStranger = !isFriend && !gift.isGetReward;
        (Tag_Friend.Active, imgYlq.Active, btnGet.Node.Active) = (isFriend, gift.isGetReward, !gift.isGetReward);
        (btnAddFriend.Node.Active, ApplyState.Active) = (isStranger && !isApplied, isStranger && isApplied);
    }
}
