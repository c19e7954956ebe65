using System.Numerics;

namespace Yunfan.Game;

/// <summary>Shows during a replay what comes next, and lets it come. It also keeps the recorder's writing going.</summary>
public sealed class ProtocolRecorderCtrl : Component
{
    public Node _objCtrl;
    public Box _tsfPanel;
    public Label _textTitle, _textNextProtocolInfo;
    public ButtonScaler _btnNextProtocol;

    Vector2 _panelDefaultPos;

    public static ProtocolRecorderCtrl Instance { get; private set; }

    protected override void OnCreated()
    {
        Instance = this;
        var recorder = ProtocolRecorderMgr.Instance;
        if (_btnNextProtocol) _btnNextProtocol.onClick = OnNextProtocolClick;
        if (_objCtrl) _objCtrl.Active = recorder.pReplayMode;
        if (_tsfPanel != null) _panelDefaultPos = _tsfPanel.AnchoredPosition;
        if (recorder.pReplayMode && _textTitle) _textTitle.Text = "协议回放：" + NameOf(recorder.pReplayProtocolName);
        SetInfo();
        App.Quitted += recorder.WriteRecords;
    }

    protected override void OnDisposed()
    {
        App.Quitted -= ProtocolRecorderMgr.Instance.WriteRecords;
        Instance = null;
    }

    static string NameOf(string path) => path[(path.LastIndexOf('/') + 1)..] is { Length: > 0 } name ? name : path;

    public void SetInfo()
    {
        if (!_textNextProtocolInfo) return;
        var recorder = ProtocolRecorderMgr.Instance;
        if (recorder.GetNextProtocolDataVo() is not { } next)
        {
            _textNextProtocolInfo.Text = "无";
            return;
        }
        int cmd = msg_rsp.Parser.ParseFrom(next.pBytes).Cmd;
        _textNextProtocolInfo.Text = $"({recorder.pCurReplayIndex}/{recorder.GetProtocolDataCount()}) next：{next.pUI}, {cmd} ( {(GAME)cmd} )";
    }

    void OnNextProtocolClick()
    {
        ProtocolRecorderMgr.Instance.NextProtocol();
        SetInfo();
    }

    public void ResetPos()
    {
        if (_tsfPanel != null) _tsfPanel.AnchoredPosition = _panelDefaultPos;
    }
}
