namespace Yunfan.Game;

public class CampMemberUIView : UIViewBase
{
    public ButtonScaler btnReturn, btnRank, btnDetails;
    public Node headBg1, headBg2, headBg3, headBg4, headBg5, grades;
}

/// <summary>The members by grade: portraits of the leader and his deputies, then a group for each lower grade.</summary>
public class CampMemberUI : UIPageRelateView<CampMemberUIView>
{
    const int LowerGrades = AllianceRules.ViceGrade - 1;

    static CampModel Model => CampModel.Instance;

    protected override void BindView()
    {
        base.BindView();
        CloseBy(view.btnReturn);
        view.btnRank.onClick = static () => UIManager.Instance.OpenPage(nameof(CampRankListUI));
        view.btnDetails.onClick = static () => UIManager.Instance.OpenPage(nameof(CampOfficalUI));
        Listen(EventName.EVENT_CAMP_HISTORY_CONTRILIST_UPDATE, OnCampMemberUpdate);
        Listen(EventName.EVENT_CAMP_OFFCIAL_UPDATE, OnCampOffialUpdate);
        Listen(EventName.EVENT_CAMP_LOG_UPDATE, OnCampOffialUpdate);      // somebody may have joined
    }

    public override void OnShow(object[] args)
    {
        OnCampMemberUpdate();
        OnCampOffialUpdate();
    }

    static void OnCampOffialUpdate()
    {
        CampSystem.Instance.SendCampContriList();
        CampSystem.Instance.SendCampHistoryContriList();
    }

    void OnCampMemberUpdate()
    {
        var everybody = Model.CampHistoryRankInfoVo?.member_list ?? [];
        var heads = everybody.Where(static member => AllianceRules.GradeOf(member.offcial_id) >= AllianceRules.ViceGrade).ToList();
        Node[] portraits = [view.headBg1, view.headBg2, view.headBg3, view.headBg4, view.headBg5];
        foreach (var (index, portrait) in portraits.Index()) portrait.View<CampMemberUI_Head>().SetData(heads.ElementAtOrDefault(index));
        view.grades.ShowCopies<CampMemberUI_GradeItem>(LowerGrades, static (group, index) => group.SetData(LowerGrades - index));
    }
}

/// <summary>Keeps its label at the time that is left until the offices are given anew.</summary>
public sealed class ElectionTimer : Component
{
    protected override void OnFrame() => Get<Label>().Text = Utils.GetSecondText(CampModel.Instance.CampInfo.next_chooce_master_time.Seconds, true);
}

public class CampMemberUI_Head : CampMemberFace
{
    const int VacantWord = 31100020;

    public Label office;

    /// <summary>Null shows a vacant seat.</summary>
    public void SetData(CampMemberInfoVo member)
    {
        HeadFrame.Node.Active = CampOfficalIcon.Node.Active = vipInfo.Node.Active = member != null;
        office.Text = member == null ? "" : TableDataManager.GetById<TableCampOffical>(member.offcial_id).name;
        if (member != null) ShowFace(member);
        else name.Text = WordConfig.GetText(VacantWord);
    }
}

public class CampMemberUI_GradeItemView : UIViewBase
{
    public ButtonScaler title;
    public Label gradeName, num, maxNum;
    public Image open;
    public CampOfficalIcon CampOfficalIcon;
    public Node members;
}

/// <summary>The members of one grade, two in a row, below a heading that folds them away.</summary>
public sealed class CampMemberUI_GradeItem : PageWidget<CampMemberUI_GradeItemView>
{
    const float HeadingHeight = 70, RowHeight = 120;

    bool _opened = true;
    int count;

    public void SetData(int grade)
    {
        var everybody = CampModel.Instance.CampContriRankInfoVo?.member_list ?? [];
        var members = everybody.Where(member => AllianceRules.GradeOf(member.offcial_id) == grade).ToList();
        var seats = AllianceRules.Seats(grade);
        count = members.Count;
        view.CampOfficalIcon.SetData(grade);
        view.gradeName.Text = seats is [var seat, ..] ? seat.name : "盟友";
        view.num.Text = $"{count}";
        view.maxNum.Text = grade == AllianceRules.PlainGrade ? "--" : $"{seats.Count}";
        view.members.ShowCopies<UIBinder>(count, (cell, index) => cell.Node.View<CampMemberUI_Item>().SetData(members[index]));
        view.title.onClick = () => Open(!_opened);
        Open(_opened);
    }

    void Open(bool isOpen)
    {
        view.members.Active = _opened = isOpen;
        view.open.Sprite = SpriteManager.GetCommonSprite(isOpen ? "arrow_up" : "arrow_down");
        Box.Height = HeadingHeight + (isOpen ? (count + 1) / 2 * RowHeight : 0);
    }
}

public class CampMemberUI_Item : CampMemberFace
{
    public Label level, fight;

    public void SetData(CampMemberInfoVo member)
    {
        ShowFace(member);
        level.Text = member.level + WordConfig.GetText(WordIds.Level);
        fight.Text = $"{member.power}";
    }
}

public class CampOfficalUIView : UIViewBase
{
    public ButtonScaler bg_return, btn_Close;
}

/// <summary>What the grades are. Its layout says it all.</summary>
public class CampOfficalUI : UIPageRelateView<CampOfficalUIView>
{
    public override void OnShow(object[] args) => CloseBy(view.bg_return, view.btn_Close);
}
