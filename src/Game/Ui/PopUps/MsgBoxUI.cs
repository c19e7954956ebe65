namespace Yunfan.Game;

public class MsgBoxUIView : UIViewBase
{
    public ButtonScaler btnYes, btnNo, btnOK;
    public Label textTitle, textDesc, textYes, textNo, textOk;
}

/// <summary>The one question or notice box. A new request while it is open takes the place of the old one.</summary>
public class MsgBoxUI : UIPageRelateView<MsgBoxUIView>
{
    const int Confirmation = 1, Notice = 2;

    Action m_yesOrOkActionCallBack, m_noActionCallBack;
    int requests;

    /// <summary>
    /// Asks yes or no. Actions may be left out; an empty title or label is the usual one. What the question names may change while it is
    /// open: <see cref="UIPage.Unless"/> says how <paramref name="whyGone"/> then closes it.
    /// </summary>
    public static void ShowConfirmation(string title, string info, string yesText = "", string noText = "", Action yesAction = null,
        Action noAction = null, Func<string> whyGone = null) =>
        UIManager.Instance.OpenPage(nameof(MsgBoxUI), Confirmation, title, info, yesText, noText, yesAction, noAction, whyGone);

    /// <summary>The same under the usual title and with the usual labels.</summary>
    public static void Ask(string question, Action yes, Func<string> whyGone = null) =>
        ShowConfirmation(WordConfig.GetText(WordIds.QuestionTitle), question, yesAction: yes, whyGone: whyGone);

    /// <summary>Tells something that has to be read.</summary>
    public static void ShowTooltip(string title, string info, string okText = "", Action okAction = null) =>
        UIManager.Instance.OpenPage(nameof(MsgBoxUI), Notice, title, info, okText, "", okAction, null);

    public override void OnShow(object[] args)
    {
        requests++;
        (m_yesOrOkActionCallBack, m_noActionCallBack) = (null, null);
        int mode = args.Arg<int>(0);
        (view.textTitle.Text, view.textDesc.Text) = (Word(1, WordIds.QuestionTitle), args.Arg(2, ""));
        if (mode == Notice)
        {
            view.textOk.Text = Word(3, WordIds.Understood);
            m_yesOrOkActionCallBack = m_noActionCallBack = args.Arg<Action>(5);
        }
        else if (mode == Confirmation)
        {
            (view.textYes.Text, view.textNo.Text) = (Word(3, WordIds.Yes), Word(4, WordIds.No));
            (m_yesOrOkActionCallBack, m_noActionCallBack) = (Unless(args.Arg<Func<string>>(7), args.Arg<Action>(5)), args.Arg<Action>(6));
        }
        if (mode is Notice or Confirmation)
        {
            view.btnOK.Node.Active = mode == Notice;
            view.btnYes.Node.Active = view.btnNo.Node.Active = mode == Confirmation;
        }
        view.btnYes.onClick = () => Answer(m_yesOrOkActionCallBack);
        view.btnNo.onClick = view.btnOK.onClick = () => Answer(m_noActionCallBack);

        string Word(int at, int id) => args.Arg(at, "") is { Length: > 0 } text ? text : WordConfig.GetText(id);
    }

    // The actions are taken out first: a second tap while the box closes must not buy a second time.
    void Answer(Action action)
    {
        (m_yesOrOkActionCallBack, m_noActionCallBack) = (null, null);
        int before = requests;
        if (action != null) Guard.Run(this, action);
        // The action may have asked the next question, which needs the box.
        if (requests == before) UIManager.Instance.ClosePage(ID);
    }

    public override GuideTargetInfo GetGuideTargetByGuideName(E_GuideEnum guideEnum) => guideEnum switch
    {
        E_GuideEnum.MsgBoxUI_confirm => new(view.btnYes.Node),
        E_GuideEnum.MsgBoxUI_cancel => new(view.btnNo.Node),
        _ => base.GetGuideTargetByGuideName(guideEnum),
    };
}
