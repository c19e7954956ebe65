namespace Yunfan.Game;

/// <summary>One recorded envelope, sent or received, with the page that was open then.</summary>
public class ProtocolRecordDataVo
{
    public string pUI { get; private set; } = "";
    public bool pRecvMsg { get; private set; }
    public byte[] pBytes { get; private set; } = [];

    public void SetData(string ui, bool recvMsg, byte[] bytes, bool copy) => (pUI, pRecvMsg, pBytes) = (ui, recvMsg, copy ? [.. bytes] : bytes);
}
