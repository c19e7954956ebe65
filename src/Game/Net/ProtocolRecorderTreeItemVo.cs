namespace Yunfan.Game;

/// <summary>One recorded message as a line of a tree.</summary>
public class ProtocolRecorderTreeItemVo
{
    public long pIndex { get; private set; }
    public int pCmdInt { get; private set; }
    public bool pRecvMsg { get; private set; }
    public string pTitle { get; private set; }
    public string pContent { get; private set; }

    public ProtocolRecorderTreeItemVo(long index, int cmd, bool recvMsg, string title, string content) =>
        SetData(index, cmd, recvMsg, title, content);

    public void SetData(long index, int cmd, bool recvMsg, string title, string content) =>
        (pIndex, pCmdInt, pRecvMsg, pTitle, pContent) = (index, cmd, recvMsg, title, content);
}
