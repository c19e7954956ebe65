using System.Numerics;
using System.Text.RegularExpressions;

namespace Yunfan.Game;

/// <summary>Tells stories one after another, a line for a tap. A line may wait for an event instead, and leaves the game free meanwhile.</summary>
public sealed partial class PanelStoryDialog : Component
{
    const float ONE_TEXT_TIME = .05f, HurriedTime = .2f, TurnTime = .5f, LandingTime = .2f;
    const string Protagonist = "主角";
    const int SecondBossStory = 1028, SecondChapter = 2;
    static readonly Color usualTint = Color.Parse("#00000050");

    public ButtonScaler btnSkip, bg;
    public Node _uiCtrl, objNPC, objUser, pObjTri;
    public Label textNPCName, textUserName, textContent;
    public FigureStand tsfNPCRoleItemPoint;
    public HeadCtrlNew imgUser;

    /// <summary>Where a new speaker's figure slides in, and how long that takes.</summary>
    public Vector3 _roleItemBeginPos, _roleItemEndPos;
    public float _roleItemMoveTime = .25f;

    readonly Queue<StoryDialogVo> _dataQueue = [];
    readonly EventListeners listeners = new();
    StoryDialogVo _lastStory;
    Tween _seqDelayShow, typing;
    bool isHurried;
    int shownFigure, typed;

    /// <summary>The story that is told, or was cut short; null for none.</summary>
    public StoryDialogVo pData { get; private set; }
    public int pIndex { get; private set; }
    public bool pWillShow => _seqDelayShow is { Running: true };

    TableStoryDialog Line => pData?.tipList.ElementAtOrDefault(pIndex);

    protected override void OnCreated()
    {
        bg.onClick = OnClickNext;
        btnSkip.onClick = () => Step(to: -1);
    }

    protected override void OnActivated() => listeners.On(EventName.EVENT_EVENT_TRIGGER, OnEvent);
    protected override void OnDeactivated() => listeners.Clear();

    static void Note(string text)
    {
        if (GMVerboseLog.IsVerboseLog(E_SystemID.Guide)) ZOLogger.Log(E_ZOLogType.guide, "剧情Verbose " + text);
    }

    public void Show(StoryDialogVo dialogVo, float delayTime)
    {
        if (dialogVo == null || Node.Active && dialogVo == pData) return;
        Note($"Show id = {dialogVo.id}");
        if (!_dataQueue.Contains(dialogVo)) _dataQueue.Enqueue(dialogVo);
        MTMgr.Instance.SetPauseMTActionByStory(dialogVo.pPauseMTAction);
        GuideManager.Instance.PauseSkipTime(true);
        _seqDelayShow?.Kill();
        if (!Node.Active) ComeUp(delayTime);
        EventManager.TriggerEvent(EventName.EVENT_GUIDE_MySecretary_STATE, false);
        if (dialogVo.id == SecondBossStory && SeaModel.Instance.pCurChapter == SecondChapter) LCMgr.Instance.PlayBossWarningUI();
    }

    /// <summary>Tells all stories that wait in <see cref="StoryConfig.storyQueue"/>.</summary>
    public void Show()
    {
        while (StoryConfig.Instance.storyQueue.TryDequeue(out int id)) Show(StoryConfig.Instance.GetStoryDialogVo(id), 0);
    }

    /// <summary>The panel turns upright while it waits; after a short delay the end of that is seen.</summary>
    void ComeUp(float delayTime)
    {
        _uiCtrl.KillTweens();
        _uiCtrl.LocalRotation = 90;
        _uiCtrl.TurnTo(0, TurnTime);
        WaitToBegin(delayTime);
    }

    /// <summary>Rewards land first: their counters make way for the story.</summary>
    void WaitToBegin(float time) => _seqDelayShow = Tween.Call(time, () =>
    {
        if (UIItemFlyManager.IsRewardFlying) WaitToBegin(LandingTime);
        else Step(pIndex);
    }, unscaled: true).SetOwner(this);

    /// <summary>A story that is cut short goes on at the next showing; with force it is forgotten, with all that wait.</summary>
    public void Stop(bool fouce)
    {
        Note($"Stop fouce = {fouce},  _dataQueue = {_dataQueue.Count}");
        if (fouce) _lastStory = null;
        if (Node.Active || pWillShow) Close();
        if (!fouce) return;
        _dataQueue.Clear();
        pData = null;
    }

    /// <summary>The first tap hurries the line, the second goes on, however soon it comes.</summary>
    void OnClickNext()
    {
        Note($"OnClickNext data = {pData?.id}");
        if (!Node.Active) return;
        if (isHurried || typing is not { Running: true }) Step(pIndex + 1);
        else
        {
            isHurried = true;
            Type(HurriedTime);
        }
    }

    void OnEvent(string name)
    {
        if (Line?.listenEventGoNext == name) Step(pIndex + 1);
    }

    /// <summary>Goes to a line of the story; outside its lines, to the next story.</summary>
    void Step(int to)
    {
        pIndex = to;
        if (Line == null)
        {
            pData?.pFisished = true;
            if (_dataQueue.TryDequeue(out var next)) (pData, pIndex) = (next, 0);
        }
        if (Line == null) Close();
        else SetInfo(Line);
    }

    void SetInfo(TableStoryDialog line)
    {
        Note($"SetInfo id = {line.id}");
        (_lastStory, Node.Active) = (pData, true);
        bool isPlayer = line.npcName is null or "" or Protagonist;
        (objUser.Active, objNPC.Active, btnSkip.Node.Active) = (isPlayer, !isPlayer, line.canSkip);
        (textUserName.Text, textNPCName.Text) = (UserDataModel.Instance.userName, line.npcName ?? "");
        if (isPlayer) imgUser.SetData(HeadModel.Instance.useHeadFrame, HeadModel.Instance.useHead);
        else if (line.modelResID != shownFigure) BringFigure(line.modelResID);

        bg.Node.Active = string.IsNullOrEmpty(line.listenEventGoNext);
        bg.Get<Image>().Color = Color.TryParse(line.bgColor ?? "", out var tint) ? tint : usualTint;
        if (line.playSoundRes > 0) AudioManager.Instance.PlaySound(line.playSoundRes);
        (isHurried, typed) = (false, 0);
        Type(LengthOf(line.content) * ONE_TEXT_TIME);
    }

    void BringFigure(int resID)
    {
        tsfNPCRoleItemPoint.Show(shownFigure = resID);
        var point = tsfNPCRoleItemPoint.Node;
        point.KillTweens();
        point.LocalPosition = _roleItemBeginPos;
        point.MoveTo(_roleItemEndPos, _roleItemMoveTime);
    }

    // ---- Typing ----

    [GeneratedRegex("<[^>]*>|\\p{Cs}{2}|.", RegexOptions.Singleline)]
    private static partial Regex TagOrLetter();

    static bool IsTag(Match piece) => piece.Value is ['<', _, ..];

    static int LengthOf(string text) => TagOrLetter().Matches(text ?? "").Count(static piece => !IsTag(piece));

    /// <summary>So many letters of a text. The others have their places already, though unseen: what is read does not move.</summary>
    static string Beginning(string text, int letters) =>
        TagOrLetter().Replace(text, piece => IsTag(piece) || letters-- > 0 ? piece.Value : $"<color=#00000000>{piece.Value}</color>");

    /// <summary>Goes on after the letters that are typed already.</summary>
    void Type(float seconds)
    {
        string text = StrParser.Unescape(Line.content ?? "");
        typing?.Kill();
        pObjTri.Active = false;
        Reveal(typed);
        typing = Tween.To(() => (float)typed, Reveal, LengthOf(text), seconds, Ease.Linear).SetOwner(this).OnComplete(() => pObjTri.Active = true);

        void Reveal(float letters) => textContent.Text = Beginning(text, typed = (int)letters);
    }

    void Close()
    {
        this.KillTweens();
        tsfNPCRoleItemPoint.Show(shownFigure = 0);
        Node.Active = false;
        MTMgr.Instance.SetPauseMTActionByStory(false);
        GuideManager.Instance.PauseSkipTime(false);
        var (closed, last) = (pData, _lastStory);
        _lastStory = null;      // its ending runs once
        if (Line == null) pData = null;
        if (closed != null) EventManager.TriggerEvent(EventName.EVENT_STORY_CLOSE, closed.id);
        EventManager.TriggerEvent(EventName.EVENT_GUIDE_MySecretary_STATE, true);
        last?.RunEnding();
    }
}
