using System.Text.RegularExpressions;

namespace Yunfan.Game;

/// <summary>A line that somebody wrote.</summary>
public partial class ChatInfoVo
{
    const string HelpMark = "#PUZZLEHELP#";

    public readonly CHANNEL channel;
    /// <summary>The speaker, 0 for none; and whom a private line is for.</summary>
    public readonly long charId, senderid;
    public readonly string name, text, sendTime;
    public readonly int headId, headFrameId, vipLevel, campid, campOfficialid;
    public readonly long timeChuo;
    public bool IsRead;

    /// <summary>The speaker asks the world for a chip of the jigsaw.</summary>
    public readonly bool isShowHelp;

    /// <summary>The line is the card of a trade, with the trade's id and its chip.</summary>
    public readonly bool isChipInfo;
    public readonly long puzzleObjId;
    public readonly TableCollectFragement chip;

    public ChatInfoVo(sm_chat_info line)
    {
        channel = line.ChannelType;
        charId = line.CharId;
        senderid = line.SendTo;
        name = line.Name;
        text = line.Text;
        headId = line.HeadId;
        headFrameId = line.HeadBoxId;
        vipLevel = line.Vip;
        campid = line.CampId;
        campOfficialid = line.OffcialId;
        timeChuo = line.SpeakTime / 1000;
        sendTime = Utils.NormalizeTimpstamp0(timeChuo, "HH:mm");
        if (channel == CHANNEL.Country) text = RollInfoFormat(text);
        else if (channel == CHANNEL.World) (isShowHelp, text) = (text.Contains(HelpMark), text.Replace(HelpMark, ""));
        else if (channel == CHANNEL.Priva && TradeMark().Match(text) is { Success: true } mark)
        {
            puzzleObjId = long.Parse(mark.Groups[1].Value);
            chip = TableDataManager.GetAll<TableCollectFragement>().Find(row => row.ItemID == int.Parse(mark.Groups[2].Value));
            isChipInfo = chip != null;
        }
    }

    [GeneratedRegex("#PUZZLE\\{([0-9]{1,18})\\}\\{([0-9]{1,9})\\}")]
    private static partial Regex TradeMark();

    public bool IsSelf => charId == UserDataModel.Instance.UID;

    /// <summary>The other one in a private conversation.</summary>
    public long PartnerId => IsSelf ? senderid : charId;

    public FriendInfoVo Speaker => new() { charId = charId, name = name, headId = headId, headBorder = headFrameId };

    /// <summary>Announcements mark a name as #NAME{Ann}COLOR{FFE631}#; it is shown in brackets and in gold.</summary>
    public static string RollInfoFormat(string text) =>
        text.Replace("#NAME", "<color=#FFE631>").Replace("COLOR{FFE631}#", "</color>").Replace('{', '[').Replace('}', ']');
}
